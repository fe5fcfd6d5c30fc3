/*
 * Offers the sort orders of the campaign list in the shared sort dropdown. The selection is held
 * by the caller, and the labels and the direction come from tables keyed by the sort order.
 */
import { useIntl } from 'react-intl';
import { CAMPAIGN_SORT_ORDER_LABELS, CAMPAIGN_SORT_ORDER_PARAMS } from '#core/power-dialer/campaignList.ts';
import { isProspectSortOrder } from '#core/power-dialer/prospects.ts';
import { ProspectSortOrder } from '#core/power-dialer/types.ts';
import { Select } from '#ui/select/Select.tsx';
import { SortSelect } from '../../list-layout/SortSelect.tsx';

type Props = { selected: ProspectSortOrder; onChange: (sort: ProspectSortOrder) => void };

export function SortBy({ selected, onChange }: Props) {
  const { formatMessage } = useIntl();
  // The direction is not a choice of its own: each sort order has one in the table, and it is
  // looked up for the selected order.
  const isAscending = CAMPAIGN_SORT_ORDER_PARAMS[selected].sortDirection === 'ASC';

  // The check narrows what the dropdown reports to a known sort order; anything else is dropped
  // without calling `onChange`. The options follow the order of the enum.
  return (
    <SortSelect
      label={formatMessage({ id: 'Features.PowerDialer.Sort.aria_label' })}
      testId="power-dialer-filter-sort-trigger"
      placement="bottom-start"
      selected={selected}
      isAscending={isAscending}
      onChange={(sort) => isProspectSortOrder(sort) && onChange(sort)}
    >
      {Object.values(ProspectSortOrder).map((sort) => (
        <Select.Item key={sort} id={sort} data-testid={`power-dialer-filter-sort-option-${sort}`}>
          {formatMessage({ id: CAMPAIGN_SORT_ORDER_LABELS[sort] })}
        </Select.Item>
      ))}
    </SortSelect>
  );
}
