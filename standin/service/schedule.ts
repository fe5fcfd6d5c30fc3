import { type CategorySchedule, SchedulingType, WEEK_DAYS, WORK_DAYS } from '#core/categories/schedule.ts';
import type { ScheduledSwitch } from '#core/categories/types.ts';
import { memoizeByText } from '#core/phone/memoizeByText.ts';

/** A schedule keeps the time zone of the device that saved its week. */
export type StoredSchedule = Omit<CategorySchedule, 'next'> & { timeZone: string };

const DAY_MS = 24 * 60 * 60_000;

// A format takes far more time and memory to make than to use.
const getDayFormat = memoizeByText((timeZone) => new Intl.DateTimeFormat('sv', { timeZone }));
const getOffsetFormat = memoizeByText(
  (timeZone) => new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' }),
);

/** Such as "+01:00". */
function getOffset(timeZone: string, time: number): string {
  const text = getOffsetFormat(timeZone).format(time);
  return /[+-]\d\d:\d\d$/.exec(text)?.[0] ?? '+00:00';
}

/** The day that comes so many days after the zone's today. */
export function getDayInZone(timeZone: string, daysAhead = 0) {
  const today = getDayFormat(timeZone).format(Date.now());
  const day = new Date(Date.parse(today) + daysAhead * DAY_MS);
  return { date: day.toISOString().slice(0, 10), weekday: WEEK_DAYS[(day.getUTCDay() + 6) % 7] };
}

function writeWithOffset(timeZone: string, date: string, clockTime: string): string {
  const wallClock = `${date}T${clockTime}:00`;
  // Near a change of daylight saving time, this first offset may be the one from the other side of the change.
  const roughOffset = getOffset(timeZone, Date.parse(`${wallClock}Z`));
  return wallClock + getOffset(timeZone, Date.parse(wallClock + roughOffset));
}

/** When a schedule switches its number next. */
export function findNextSwitch({ enabled, type, schedule, timeZone }: StoredSchedule): ScheduledSwitch | undefined {
  if (!enabled) return undefined;
  const daysOfUndatedEntries = type === SchedulingType.WORKDAY ? WORK_DAYS : WEEK_DAYS;
  const switches = [0, 1, 2, 3, 4, 5, 6, 7].flatMap((daysAhead) => {
    const { date, weekday } = getDayInZone(timeZone, daysAhead);
    return schedule
      .filter(({ day }) => (day ? [day] : daysOfUndatedEntries).some((other) => other === weekday))
      .flatMap(({ timeRanges }) => timeRanges.filter((range) => range.enabled))
      .flatMap(({ from, until }): ScheduledSwitch[] => [
        { at: writeWithOffset(timeZone, date, from), action: 'ON' },
        { at: writeWithOffset(timeZone, date, until), action: 'OFF' },
      ]);
  });
  return switches
    .sort((first, second) => Date.parse(first.at) - Date.parse(second.at))
    .find(({ at }) => Date.parse(at) > Date.now());
}
