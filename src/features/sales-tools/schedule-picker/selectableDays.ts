import { dayjs } from '#core/dates.ts';

const YEARS_AHEAD = 10;

export function getSelectableDays(): { minDate: Date; maxDate: Date } {
  const today = dayjs().startOf('day');
  return { minDate: today.toDate(), maxDate: today.add(YEARS_AHEAD, 'year').toDate() };
}

/** Reads `DD/MM/YYYY`. Gives null for a text that is incomplete, and for a day that does not exist or cannot be chosen. */
export function readTypedDate(text: string): Date | null {
  const [, day, month, year] = (/^(\d\d?)\/(\d\d?)\/(\d{4})$/.exec(text.trim()) ?? []).map(Number);
  if (!day || !month || !year) return null;
  const date = new Date(year, month - 1, day);
  const { minDate, maxDate } = getSelectableDays();
  return date.getMonth() === month - 1 && date >= minDate && date <= maxDate ? date : null;
}
