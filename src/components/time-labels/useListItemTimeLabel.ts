import { useIntl } from 'react-intl';
import { dayjs } from '#core/dates.ts';
import { useRecentDayId } from './useRecentDayId.ts';

/** Gives the short time or date that a row of a list shows. */
export function useListItemTimeLabel(timestamp?: string): string {
  const { formatMessage } = useIntl();
  const date = dayjs(timestamp ?? null);
  const dayId = useRecentDayId(date);
  if (!date.isValid()) return '';
  if (dayId === 'DateTime.today') return date.format('HH:mm');
  return dayId ? formatMessage({ id: dayId }) : date.format('DD/MM/YY');
}
