import { useIntl } from 'react-intl';
import type { TimeRange } from '#core/categories/schedule.ts';
import { sumRangeMinutes } from '#core/categories/weeklyRanges.ts';

/** The length of the ranges together, such as "40 h", "1 h 30 min" or "45 min". */
export function Duration({ ranges }: { ranges: TimeRange[] }) {
  const { formatMessage } = useIntl();
  const total = sumRangeMinutes(ranges);
  const hours = Math.floor(total / 60);
  const minutes = total % 60;
  return [
    hours > 0 && formatMessage({ id: 'Category.Scheduling.Summary.duration_hours' }, { hours }),
    minutes > 0 && formatMessage({ id: 'Category.Scheduling.Summary.duration_minutes' }, { minutes }),
  ]
    .filter(Boolean)
    .join(' ');
}
