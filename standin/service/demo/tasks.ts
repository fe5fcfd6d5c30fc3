/*
 * Builds the demo's tasks from a fixed plan whose days are relative to today, so past and coming
 * ones stay so whenever it runs.
 */
import type { SimpleContact } from '#core/contacts/types.ts';
import type { Task, TaskStatus, TaskType } from '#core/tasks/types.ts';

/** Without the index of a contact, the task is for a number that is nobody's. */
type Plan = [daysFromToday: number, time: string, type: TaskType, status: TaskStatus, contactIndex?: number];

const PLANS: Plan[] = [
  [-12, '09:30', 'CALL', 'DONE', 1],
  [-6, '16:00', 'SMS', 'DONE', 2],
  [-3, '11:15', 'CALL', 'OVERDUE', 7],
  [-1, '17:45', 'SMS', 'OVERDUE'],
  [1, '09:00', 'CALL', 'PLANNED', 0],
  [1, '15:30', 'SMS', 'PLANNED', 6],
  [2, '10:00', 'CALL', 'PLANNED'],
  [4, '14:00', 'CALL', 'DONE', 3],
  [7, '08:45', 'CALL', 'PLANNED', 14],
  [15, '11:00', 'SMS', 'PLANNED', 10],
  [40, '16:30', 'CALL', 'PLANNED', 5],
];

function formatLocalDay(daysFromToday: number): string {
  const today = new Date();
  // Reads the local date as UTC, so that toISOString cannot shift it to a neighbouring day.
  // Date.UTC also carries over: 30 January plus 4 becomes 3 February.
  const day = Date.UTC(today.getFullYear(), today.getMonth(), today.getDate() + daysFromToday);
  return new Date(day).toISOString().slice(0, 10);
}

export function createTasks(contacts: SimpleContact[]): Task[] {
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
  // Without a contact the index is -1, which finds nobody and leads to the fixed number; so does
  // an index beyond the list.
  const tasks = PLANS.map(([days, time, taskType, taskStatus, contactIndex = -1], index) => ({
    id: `task-${index + 1}`,
    date: formatLocalDay(days),
    time: `${time}:00`,
    timeZone,
    taskType,
    taskStatus,
    targetNumber: `+${contacts[contactIndex]?.phones?.[0]?.normalNumber ?? '33639980002'}`,
  }));
  // Covers a task of which nothing but the id is known.
  return [...tasks, { id: 'task-without-fields' }];
}
