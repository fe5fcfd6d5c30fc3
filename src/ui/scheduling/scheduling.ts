/** The days in the order of the timetable. */
export const Weekday = {
  MONDAY: 'MONDAY',
  TUESDAY: 'TUESDAY',
  WEDNESDAY: 'WEDNESDAY',
  THURSDAY: 'THURSDAY',
  FRIDAY: 'FRIDAY',
  SATURDAY: 'SATURDAY',
  SUNDAY: 'SUNDAY',
} as const;
export type Weekday = (typeof Weekday)[keyof typeof Weekday];

/** What the pointer is doing on the timetable. */
export const SchedulerDragMode = {
  NONE: 'NONE',
  CREATION: 'CREATION',
  RESIZING: 'RESIZING',
} as const;
export type SchedulerDragMode = (typeof SchedulerDragMode)[keyof typeof SchedulerDragMode];
