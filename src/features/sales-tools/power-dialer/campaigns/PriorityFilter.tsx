/*
 * Fits the shared checkbox dropdown to campaign priorities by giving it their labels, icons and
 * texts. The selection stays with the caller: `selected` and `onChange` go straight through.
 */
import { CAMPAIGN_PRIORITY_LABELS } from '#core/power-dialer/campaignList.ts';
import type { CampaignPriority } from '#core/power-dialer/types.ts';
import { CheckboxDropdown } from '../../list-layout/CheckboxDropdown.tsx';
import { PriorityFilterIcon } from '../icons.ts';
import { PriorityIcon } from './PriorityIcon.tsx';

const TEST_IDS = {
  trigger: 'power-dialer-filter-priority-trigger',
  selectAll: 'power-dialer-filter-priority-select-all',
  itemPrefix: 'power-dialer-filter-priority-option-',
};

type Props = { selected: CampaignPriority[]; onChange: (priorities: CampaignPriority[]) => void };

/**
 * The props are spread first, so the fixed ones below would win over any of the same name.
 */
export const PriorityFilter = (props: Props) => (
  <CheckboxDropdown
    {...props}
    labels={CAMPAIGN_PRIORITY_LABELS}
    placeholderId="Features.PowerDialer.Filters.placeholder_all_priorities"
    selectAllId="Features.PowerDialer.Filters.select_all"
    icon={<PriorityFilterIcon />}
    renderItemIcon={(priority) => <PriorityIcon priority={priority} />}
    testIds={TEST_IDS}
  />
);
