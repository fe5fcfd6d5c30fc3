import { useIntl } from 'react-intl';
import { CAMPAIGN_SORT_ORDER_LABELS, CAMPAIGN_SORT_ORDER_PARAMS } from '#core/power-dialer/campaignList.ts';
import { isProspectSortOrder } from '#core/power-dialer/prospects.ts';
import { ProspectSortOrder } from '#core/power-dialer/types.ts';
import { Select } from '#ui/select/Select.tsx';
import { SortIcon } from '../../list-layout/SortIcon.tsx';

const LIST_PROPS = { style: { minWidth: 'max-content' } };

type Props = { selected: ProspectSortOrder; onChange: (sort: ProspectSortOrder) => void };

export function SortBy({ selected, onChange }: Props) {
  const { formatMessage } = useIntl();
  const isAscending = CAMPAIGN_SORT_ORDER_PARAMS[selected].sortDirection === 'ASC';

  return (
    <div>
      <Select
        triggerVariant="button"
        placement="bottom-start"
        gutter={4}
        usePortal
        selected={selected}
        dropdownElementProps={LIST_PROPS}
        buttonTriggerElementProps={{
          'aria-label': formatMessage({ id: 'Features.PowerDialer.Sort.aria_label' }),
          iconLeft: <SortIcon isAscending={isAscending} />,
          testId: 'power-dialer-filter-sort-trigger',
        }}
        onChange={(sort) => isProspectSortOrder(sort) && onChange(sort)}
      >
        {Object.values(ProspectSortOrder).map((sort) => (
          <Select.Item key={sort} id={sort} data-testid={`power-dialer-filter-sort-option-${sort}`}>
            {formatMessage({ id: CAMPAIGN_SORT_ORDER_LABELS[sort] })}
          </Select.Item>
        ))}
      </Select>
    </div>
  );
}
