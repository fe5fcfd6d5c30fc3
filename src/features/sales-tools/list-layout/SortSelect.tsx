import arrowDownward from '@material-design-icons/svg/round/arrow_downward.svg?raw';
import arrowUpward from '@material-design-icons/svg/round/arrow_upward.svg?raw';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { Select, type SelectProps } from '#ui/select/Select.tsx';

const AscendingIcon = createGlyph(arrowUpward);
const DescendingIcon = createGlyph(arrowDownward);

const LIST_PROPS = { style: { minWidth: 'max-content' } };

type Props = Pick<SelectProps, 'children' | 'selected' | 'onChange' | 'placement'> & {
  label: string;
  isAscending: boolean;
  /** Highlights the button. */
  isActive?: boolean;
  testId: string;
};

/** Chooses the order of a list. Its children are the orders, each a `Select.Item`. */
export const SortSelect = ({ label, isAscending, isActive, testId, ...selectProps }: Props) => (
  <div>
    <Select
      {...selectProps}
      triggerVariant="button"
      gutter={4}
      usePortal
      dropdownElementProps={LIST_PROPS}
      buttonTriggerElementProps={{
        'aria-label': label,
        iconLeft: isAscending ? <AscendingIcon /> : <DescendingIcon />,
        active: isActive,
        testId,
      }}
    />
  </div>
);
