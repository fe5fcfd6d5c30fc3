import type { Dayjs } from 'dayjs';
import { useSyncExternalStore } from 'react';
import { dayjs } from '#core/dates.ts';
import type { MessageId } from '#core/intl.ts';

const CHECK_INTERVAL_MS = 30_000;

/** A timer for midnight would come late after the machine has slept. */
function watchDay(onCheck: () => void): () => void {
  const timer = setInterval(onCheck, CHECK_INTERVAL_MS);
  return () => clearInterval(timer);
}

const getStartOfToday = () => new Date().setHours(0, 0, 0, 0);

/** Gives the name of the day, if it has one. It changes at midnight. */
export function useRecentDayId(date: Dayjs): MessageId | undefined {
  const today = dayjs(useSyncExternalStore(watchDay, getStartOfToday));
  if (date.isSame(today, 'day')) return 'DateTime.today';
  if (date.isSame(today.subtract(1, 'day'), 'day')) return 'DateTime.yesterday';
  return undefined;
}
