import type { Weekday } from '#ui/scheduling/scheduling.ts';
import type { TimetableRange } from '../modals/modalIds.ts';
import {
  type CategorySchedule,
  type ScheduleDay,
  SchedulingType,
  type TimeRange,
  WEEK_DAYS,
  WORK_DAYS,
} from './schedule.ts';

/** A schedule as the user reads it: seven days from Monday on, each with its ranges in order. A range may end at "24:00". */
export type WeeklyRanges = { day: Weekday; ranges: TimeRange[] }[];

const END_OF_DAY_SHOWN = '24:00';
const END_OF_DAY_STORED = '23:59';
/** How the service stores a day off. */
const EMPTY_DAY_RANGES = [{ from: '00:00', until: '00:00', enabled: false }];

/** The minutes since midnight of a time written as "HH:mm". */
export function timeToMinutes(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

const byStart = (first: TimeRange, second: TimeRange) => timeToMinutes(first.from) - timeToMinutes(second.from);

/** A range that does not end after its start runs to midnight. */
const getEnd = ({ from, until }: TimeRange) => (until > from ? until : END_OF_DAY_SHOWN);

export function toWeeklyRanges({ type, schedule = [] }: Partial<CategorySchedule>): WeeklyRanges {
  const daysOfUndatedEntries = type === SchedulingType.WORKDAY ? WORK_DAYS : WEEK_DAYS;
  return WEEK_DAYS.map((day) => ({
    day,
    ranges: schedule
      .filter((entry) => (entry.day ? entry.day === day : daysOfUndatedEntries.includes(day)))
      .flatMap(({ timeRanges }) => timeRanges)
      .filter(({ enabled }) => enabled !== false)
      .map(({ from, until }) => ({ from, until: until === END_OF_DAY_STORED ? END_OF_DAY_SHOWN : until }))
      .sort(byStart),
  }));
}

export const toTimetableRanges = (week: WeeklyRanges, groupId: string): TimetableRange[] =>
  week.flatMap(({ day, ranges }) => ranges.map((range) => ({ groupId, day, start: range.from, end: getEnd(range) })));

/** The seven days to send with the type `CUSTOM`. */
export const toScheduleDays = (ranges: TimetableRange[]): ScheduleDay[] =>
  WEEK_DAYS.map((day) => {
    const timeRanges = ranges
      .filter((range) => range.day === day)
      .map(({ start, end }) => ({
        from: start,
        until: end === END_OF_DAY_SHOWN ? END_OF_DAY_STORED : end,
        enabled: true,
      }))
      .sort(byStart);
    return { day, timeRanges: timeRanges.length > 0 ? timeRanges : EMPTY_DAY_RANGES };
  });

export const sumRangeMinutes = (ranges: TimeRange[]): number =>
  ranges.reduce((sum, range) => sum + timeToMinutes(getEnd(range)) - timeToMinutes(range.from), 0);

/** "Mon" to "Sun" in English, "Lun" to "Dim" in French. */
export function getLocalizedWeekdayNames(locale: string): Record<Weekday, string> {
  const { format } = new Intl.DateTimeFormat(locale, { weekday: 'short', timeZone: 'UTC' });
  const names = WEEK_DAYS.map((day, index) => {
    // 1 January 2024 was a Monday.
    const name = format(Date.UTC(2024, 0, 1 + index)).replace(/\.$/, '');
    return [day, name.charAt(0).toLocaleUpperCase(locale) + name.slice(1)];
  });
  return Object.fromEntries(names);
}
