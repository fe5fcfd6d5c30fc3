import { useIntl } from 'react-intl';
import { dayjs } from '#core/dates.ts';
import { getRecentDayId } from './recentDay.ts';

/** When a call or a recording began, with its time. */
export function useAudioDateLabel(dateTime?: string): string {
  const { formatMessage } = useIntl();
  const date = dayjs(dateTime ?? null);
  if (!date.isValid()) return '';
  const dayId = getRecentDayId(date);
  return `${dayId ? formatMessage({ id: dayId }) : date.format('DD/MM/YY')}, ${date.format('HH:mm')}`;
}
