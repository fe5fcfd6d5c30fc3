import arrowDownward from '@material-design-icons/svg/round/arrow_downward.svg?raw';
import arrowUpward from '@material-design-icons/svg/round/arrow_upward.svg?raw';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';

const AscendingIcon = createGlyph(arrowUpward);
const DescendingIcon = createGlyph(arrowDownward);

export const SortIcon = ({ isAscending }: { isAscending: boolean }) =>
  isAscending ? <AscendingIcon /> : <DescendingIcon />;
