import { Weekday } from '#ui/scheduling/scheduling.ts';
import type { ScheduledSwitch } from './types.ts';

export const WEEK_DAYS = Object.values(Weekday);
export const WORK_DAYS = WEEK_DAYS.slice(0, 5);

/** To which days an entry without a day applies: the work days, or else all of them. */
export const SchedulingType = { EVERYDAY: 'EVERYDAY', WORKDAY: 'WORKDAY', CUSTOM: 'CUSTOM' } as const;
export type SchedulingType = (typeof SchedulingType)[keyof typeof SchedulingType];

/** Times as "HH:mm". */
export type TimeRange = { from: string; until: string };

export type ScheduleDay = {
  day?: Weekday;
  /** An `until` of "23:59" means the end of the day. */
  timeRanges: (TimeRange & { enabled: boolean })[];
};

/** When a number switches itself on and off, as the service keeps it. */
export type CategorySchedule = {
  enabled: boolean;
  next?: ScheduledSwitch;
  type: SchedulingType;
  schedule: ScheduleDay[];
};

const OFFICE_HOURS: TimeRange[] = [
  { from: '09:00', until: '13:00' },
  { from: '14:00', until: '18:00' },
];

/** The week with which the editor starts. */
export const DEFAULT_CATEGORY_SCHEDULE = WEEK_DAYS.map((day) => ({
  day,
  ranges: WORK_DAYS.includes(day) ? OFFICE_HOURS : [],
}));
