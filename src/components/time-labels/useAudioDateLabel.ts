import { useIntl } from 'react-intl';
import { dayjs } from '#core/dates.ts';
import { useRecentDayId } from './useRecentDayId.ts';

/** When a call or a recording began, with its time. */
export function useAudioDateLabel(dateTime?: string): string {
  const { formatMessage } = useIntl();
  const date = dayjs(dateTime ?? null);
  const dayId = useRecentDayId(date);
  if (!date.isValid()) return '';
  return `${dayId ? formatMessage({ id: dayId }) : date.format('DD/MM/YY')}, ${date.format('HH:mm')}`;
}
