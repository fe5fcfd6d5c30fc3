/*
 * Puts the priority filter and the sort order side by side in one bar and reports changes of
 * either through a single callback.
 */
import { useIntl } from 'react-intl';
import type { CampaignListFilters } from '#core/power-dialer/campaignList.ts';
import { FilterBar } from '#ui/configurable-list/FilterBar.tsx';
import { PriorityFilter } from './PriorityFilter.tsx';
import { SortBy } from './SortBy.tsx';

/**
 * Each change carries just the field that was touched, so the owner has to merge it into the
 * filters it holds.
 */
type Props = Pick<CampaignListFilters, 'priorities' | 'sort'> & {
  onChange: (changes: Partial<CampaignListFilters>) => void;
};

export function CampaignFilters({ priorities, sort, onChange }: Props) {
  const { formatMessage } = useIntl();
  return (
    <FilterBar aria-label={formatMessage({ id: 'Features.PowerDialer.Filters.aria_label' })}>
      <PriorityFilter selected={priorities} onChange={(priorities) => onChange({ priorities })} />
      <FilterBar.Separator />
      <SortBy selected={sort} onChange={(sort) => onChange({ sort })} />
    </FilterBar>
  );
}
