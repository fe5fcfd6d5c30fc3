import type { Dayjs } from 'dayjs';
import { dayjs } from '#core/dates.ts';
import type { MessageId } from '#core/intl.ts';

/** The name of the day, if it has one. */
export function getRecentDayId(date: Dayjs): MessageId | undefined {
  const now = dayjs();
  if (date.isSame(now, 'day')) return 'DateTime.today';
  if (date.isSame(now.subtract(1, 'day'), 'day')) return 'DateTime.yesterday';
  return undefined;
}
