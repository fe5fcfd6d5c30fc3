import { useReducer, useState } from 'react';
import { dayjs } from '#core/dates.ts';
import { formatTaskDate, isScheduleInPast, parseTaskDate } from '#core/tasks/schedule.ts';
import type { Task, TaskSchedule } from '#core/tasks/types.ts';
import { getSystemTimeZone } from '#core/user/user-geo-info/operations.ts';

/** The date and time that a dialog works on. */
export function useScheduleDraft(task?: Task) {
  const [date, setDate] = useState(() => (task?.date && dayjs(task.date).isValid() ? parseTaskDate(task.date) : null));
  const [time, setTime] = useState(task?.time?.slice(0, 5) ?? '');
  const [, renderAgain] = useReducer((count: number) => count + 1, 0);

  /** Returns `undefined` while date or time are missing, or once the moment has passed. */
  const readSchedule = (): TaskSchedule | undefined =>
    date && time && !isScheduleInPast(date, time)
      ? { date: formatTaskDate(date), time, timeZone: getSystemTimeZone() }
      : undefined;

  /** The moment may have passed since the last render. The picker then says so, and nothing is saved. */
  const confirmSchedule = () => {
    renderAgain();
    return readSchedule();
  };

  return {
    pickerProps: { date, time, onDateChange: setDate, onTimeChange: setTime },
    schedule: readSchedule(),
    confirmSchedule,
  };
}
