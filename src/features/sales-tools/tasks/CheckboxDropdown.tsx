/*
 * Offers a set of values as checkboxes in a popover, with one more box that toggles the whole set.
 * The selection belongs to the caller: the trigger and the list both read it from the props, and a
 * change goes out through onChange and comes back as new props. The trigger shows the chosen texts
 * while they narrow the set, and the placeholder otherwise.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { useSelection } from '#ui/configurable-list/useSelection.ts';
import { DropdownParts } from '#ui/dropdown/DropdownParts.tsx';
import { useEscape } from '#ui/escape/useEscape.ts';
import { ChevronDownGlyph } from '#ui/glyphs/glyphs.ts';
import { Popover } from '#ui/popover/Popover.tsx';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import { RectangleButton } from '#ui/rectangle-button/RectangleButton.tsx';
import { isNarrowing } from './taskFilters.ts';

type Props<Value extends string> = {
  /** The values in their order, each with its text. */
  labels: Record<Value, MessageId>;
  /**
   * Also names the popover for screen readers, whatever the trigger shows.
   */
  placeholderId: MessageId;
  /**
   * Goes on the trigger as it is and is the stem for the boxes: "x" gives "x-select-all" and
   * "x-item-DONE".
   */
  testId: string;
  selected: Value[];
  onChange: (selected: Value[]) => void;
};

export function CheckboxDropdown<Value extends string>(props: Props<Value>) {
  const { labels, placeholderId, testId, selected } = props;
  const { formatMessage } = useIntl();
  const placeholder = formatMessage({ id: placeholderId });
  // The texts follow the order of the selected array, not that of the labels.
  const chosen = selected.map((value) => formatMessage({ id: labels[value] })).join(', ');

  return (
    <Popover placement="bottom-start" gutter={4} returnFocusOnClose>
      <Popover.Trigger aria-haspopup="dialog">
        <RectangleButton active={selected.length > 0} iconRight={<ChevronDownGlyph />} testId={testId}>
          {isNarrowing(selected, labels) ? chosen : placeholder}
        </RectangleButton>
      </Popover.Trigger>
      <Popover.Content aria-label={placeholder}>
        <DropdownItemsList {...props} />
      </Popover.Content>
    </Popover>
  );
}

/**
 * Stands apart from the dropdown because usePopoverContext has to be called below the Popover that
 * it reads.
 */
function DropdownItemsList<Value extends string>({ labels, testId, selected, onChange }: Props<Value>) {
  // Object.keys keeps the order in which the labels were written, except for names that look like
  // integers, which would come first.
  const values = Object.keys(labels) as Value[];
  const selection = useSelection({ values, selected, onChange });
  const { isOpen, togglePopover } = usePopoverContext();
  useEscape(isOpen, togglePopover);

  return (
    <DropdownParts.Content>
      <DropdownParts.List>
        <DropdownParts.CheckboxItem
          isChecked={selection.isAllSelected}
          isIndeterminate={selection.isSomeSelected}
          data-testid={`${testId}-select-all`}
          onChange={selection.toggleAll}
        >
          <FormattedMessage id="Features.Tasks.Filters.CheckboxDropdown.select_all" />
        </DropdownParts.CheckboxItem>
        {values.map((value) => (
          <DropdownParts.CheckboxItem
            key={value}
            isChecked={selection.isSelected(value)}
            data-testid={`${testId}-item-${value}`}
            onChange={() => selection.toggle(value)}
          >
            <FormattedMessage id={labels[value]} />
          </DropdownParts.CheckboxItem>
        ))}
      </DropdownParts.List>
    </DropdownParts.Content>
  );
}
