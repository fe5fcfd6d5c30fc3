import infoOutlined from '@material-design-icons/svg/outlined/info.svg?raw';
import close from '@material-design-icons/svg/round/close.svg?raw';
import expandMore from '@material-design-icons/svg/round/expand_more.svg?raw';
import info from '@material-design-icons/svg/round/info.svg?raw';
import moreVert from '@material-design-icons/svg/round/more_vert.svg?raw';
import search from '@material-design-icons/svg/round/search.svg?raw';
import visibility from '@material-design-icons/svg/round/visibility.svg?raw';
import visibilityOff from '@material-design-icons/svg/round/visibility_off.svg?raw';
import { createGlyph } from './createGlyph.tsx';

export const ChevronDownGlyph = createGlyph(expandMore);
export const CloseGlyph = createGlyph(close);
export const SearchGlyph = createGlyph(search);
export const InfoFilledGlyph = createGlyph(info);
export const InfoOutlinedGlyph = createGlyph(infoOutlined);
export const TextShownGlyph = createGlyph(visibility);
export const TextHiddenGlyph = createGlyph(visibilityOff);
export const MoreGlyph = createGlyph(moreVert);
