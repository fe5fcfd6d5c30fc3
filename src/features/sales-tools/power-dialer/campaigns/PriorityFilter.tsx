import { useIntl } from 'react-intl';
import { CAMPAIGN_PRIORITIES, CAMPAIGN_PRIORITY_LABELS } from '#core/power-dialer/campaignList.ts';
import type { CampaignPriority } from '#core/power-dialer/types.ts';
import { useSelection } from '#ui/configurable-list/useSelection.ts';
import { DropdownParts } from '#ui/dropdown/DropdownParts.tsx';
import { useEscape } from '#ui/escape/useEscape.ts';
import { ChevronDownGlyph } from '#ui/glyphs/glyphs.ts';
import { Popover } from '#ui/popover/Popover.tsx';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import { RectangleButton } from '#ui/rectangle-button/RectangleButton.tsx';
import { PriorityFilterIcon } from '../icons.ts';
import { PriorityIcon } from './PriorityIcon.tsx';

type Props = { selected: CampaignPriority[]; onChange: (priorities: CampaignPriority[]) => void };

export function PriorityFilter({ selected, onChange }: Props) {
  const { formatMessage } = useIntl();
  const allPriorities = formatMessage({ id: 'Features.PowerDialer.Filters.placeholder_all_priorities' });
  const isNarrowed = selected.length > 0 && selected.length < CAMPAIGN_PRIORITIES.length;
  const labels = selected.map((priority) => formatMessage({ id: CAMPAIGN_PRIORITY_LABELS[priority] }));

  return (
    <Popover placement="bottom-start" gutter={4} returnFocusOnClose>
      <Popover.Trigger aria-haspopup="dialog">
        <RectangleButton
          active={isNarrowed}
          iconLeft={<PriorityFilterIcon />}
          iconRight={<ChevronDownGlyph />}
          testId="power-dialer-filter-priority-trigger"
        >
          {isNarrowed ? labels.join(', ') : allPriorities}
        </RectangleButton>
      </Popover.Trigger>
      <Popover.Content aria-label={allPriorities}>
        <PriorityOptions selected={selected} onChange={onChange} />
      </Popover.Content>
    </Popover>
  );
}

function PriorityOptions({ selected, onChange }: Props) {
  const { formatMessage } = useIntl();
  const selection = useSelection({ values: CAMPAIGN_PRIORITIES, selected, onChange });
  const { isOpen, togglePopover } = usePopoverContext();
  useEscape(isOpen, togglePopover);

  return (
    <DropdownParts.Content>
      <DropdownParts.List>
        <DropdownParts.CheckboxItem
          isChecked={selection.isAllSelected}
          isIndeterminate={selection.isSomeSelected}
          data-testid="power-dialer-filter-priority-select-all"
          onChange={selection.toggleAll}
        >
          {formatMessage({ id: 'Features.PowerDialer.Filters.select_all' })}
        </DropdownParts.CheckboxItem>
        {CAMPAIGN_PRIORITIES.map((priority) => (
          <DropdownParts.CheckboxItem
            key={priority}
            isChecked={selection.isSelected(priority)}
            icon={<PriorityIcon priority={priority} />}
            data-testid={`power-dialer-filter-priority-option-${priority}`}
            onChange={() => selection.toggle(priority)}
          >
            {formatMessage({ id: CAMPAIGN_PRIORITY_LABELS[priority] })}
          </DropdownParts.CheckboxItem>
        ))}
      </DropdownParts.List>
    </DropdownParts.Content>
  );
}
