import type { ReactNode } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { useSelection } from '#ui/configurable-list/useSelection.ts';
import { DropdownParts } from '#ui/dropdown/DropdownParts.tsx';
import { useEscape } from '#ui/escape/useEscape.ts';
import { Popover } from '#ui/popover/Popover.tsx';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import type { RectangleButtonProps } from '#ui/rectangle-button/RectangleButton.tsx';
import { SelectButtonTrigger } from '#ui/select/SelectButtonTrigger.tsx';
import { isNarrowing } from './isNarrowing.ts';

type Props<Value extends string> = {
  /** The values in their order, each with its text. */
  labels: Record<Value, MessageId>;
  placeholderId: MessageId;
  selectAllId: MessageId;
  icon?: ReactNode;
  renderItemIcon?: (value: Value) => ReactNode;
  testIds: { trigger: string; selectAll: string; itemPrefix: string };
  selected: Value[];
  onChange: (selected: Value[]) => void;
};

/** A filter that lets the user tick any number of its values. */
export function CheckboxDropdown<Value extends string>(props: Props<Value>) {
  const { labels, placeholderId, icon, testIds, selected } = props;
  const { formatMessage } = useIntl();
  const placeholder = formatMessage({ id: placeholderId });
  const chosen = selected.map((value) => formatMessage({ id: labels[value] })).join(', ');

  return (
    <Popover placement="bottom-start" gutter={4} returnFocusOnClose>
      <DropdownSelectTrigger active={selected.length > 0} iconLeft={icon} testId={testIds.trigger}>
        {isNarrowing(selected, labels) ? chosen : placeholder}
      </DropdownSelectTrigger>
      <Popover.Content aria-label={placeholder}>
        <DropdownItemsList {...props} />
      </Popover.Content>
    </Popover>
  );
}

function DropdownSelectTrigger(props: RectangleButtonProps) {
  const { isOpen } = usePopoverContext();
  return (
    <div>
      <Popover.Trigger aria-haspopup="dialog">
        <SelectButtonTrigger {...props} isOpen={isOpen} />
      </Popover.Trigger>
    </div>
  );
}

function DropdownItemsList<Value extends string>(props: Props<Value>) {
  const { labels, selectAllId, renderItemIcon, testIds, selected, onChange } = props;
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
          data-testid={testIds.selectAll}
          onChange={selection.toggleAll}
        >
          <FormattedMessage id={selectAllId} />
        </DropdownParts.CheckboxItem>
        {values.map((value) => (
          <DropdownParts.CheckboxItem
            key={value}
            isChecked={selection.isSelected(value)}
            icon={renderItemIcon?.(value)}
            data-testid={testIds.itemPrefix + value}
            onChange={() => selection.toggle(value)}
          >
            <FormattedMessage id={labels[value]} />
          </DropdownParts.CheckboxItem>
        ))}
      </DropdownParts.List>
    </DropdownParts.Content>
  );
}
