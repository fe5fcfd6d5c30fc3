import { dayjs } from '../dates.ts';
import { type Task, TaskStatus } from './types.ts';

/** Gives the local day. `toISOString` would give the day in UTC, which can be another one. */
export const formatTaskDate = (date: Date): string => dayjs(date).format('YYYY-MM-DD');

/** Reads `YYYY-MM-DD` as a local day. `new Date` would read it as midnight in UTC. */
export const parseTaskDate = (date: string): Date => dayjs(date).toDate();

export const formatTimeOfDay = (moment: Date): string => dayjs(moment).format('HH:mm');

const TIME_OF_DAY = /^([01]\d|2[0-3]):([0-5]\d)/;

/** Gives the current time for an empty or malformed text. */
export function parseTimeOfDay(time: string): { hour: number; minute: number } {
  const [, hour = dayjs().hour(), minute = dayjs().minute()] = TIME_OF_DAY.exec(time) ?? [];
  return { hour: Number(hour), minute: Number(minute) };
}

/** Reads the moment in the machine's zone. The current minute is not past, and neither is an incomplete schedule. */
export function isScheduleInPast(date: Date | null, time: string | null): boolean {
  if (!date || !time || !TIME_OF_DAY.test(time)) return false;
  const { hour, minute } = parseTimeOfDay(time);
  return dayjs(date).hour(hour).minute(minute).isBefore(dayjs(), 'minute');
}

export const isTaskOverdue = ({ date, time }: Pick<Task, 'date' | 'time'>): boolean =>
  isScheduleInPast(date ? parseTaskDate(date) : null, time ?? null);

/** A planned task shows as overdue once its time has passed, before the service says so. */
export const getTaskDisplayStatus = (task: Pick<Task, 'taskStatus' | 'date' | 'time'>): TaskStatus | undefined =>
  task.taskStatus === TaskStatus.PLANNED && isTaskOverdue(task) ? TaskStatus.OVERDUE : task.taskStatus;
