import { randomUUID } from 'node:crypto';
import type { NewTask, Task, TaskList, TaskListRequest, TaskSchedule, TaskUpdate } from '#core/tasks/types.ts';
import { findRecord, pageAfter } from './records.ts';
import { Refusal, type Requests } from './requests.ts';

const MINUTE_MS = 60_000;

/** Reads the moment in this machine's zone, which is also the user's. A task without one is due last. */
const getDueTime = ({ date, time }: Task) => Date.parse(`${date}T${time}`) || Number.MAX_SAFE_INTEGER;

const withCurrentStatus = (task: Task): Task =>
  task.taskStatus === 'PLANNED' && getDueTime(task) + MINUTE_MS <= Date.now()
    ? { ...task, taskStatus: 'OVERDUE' }
    : task;

/** Refuses a day or a time that does not exist. The stored time has seconds. */
function readSchedule({ date = '', time = '', timeZone = '' }: Partial<TaskSchedule>): TaskSchedule {
  if (new Date(`${date}T${time}Z`).toJSON() !== `${date}T${time}:00.000Z` || !timeZone) {
    throw new Refusal(400, { code: 'request.invalid', description: 'The date, time or time zone is not valid' });
  }
  return { date, time: `${time}:00`, timeZone };
}

export const taskRequests: Requests = {
  'POST /mobile/task/create': ({ targetNumber, taskType, ...schedule }: NewTask, { account }) => {
    account.tasks.push({ id: randomUUID(), targetNumber, taskType, taskStatus: 'PLANNED', ...readSchedule(schedule) });
  },

  'POST /mobile/task/list': (request: TaskListRequest, { account }): TaskList => {
    const { taskStatuses, taskTypes, sortDir, offsetId, limit } = request;
    const direction = sortDir === 'ASC' ? 1 : -1;
    const matches = account.tasks
      .map(withCurrentStatus)
      .filter(({ taskStatus }) => taskStatuses?.some((status) => status === taskStatus) ?? true)
      .filter(({ taskType }) => taskTypes?.some((type) => type === taskType) ?? true)
      .sort((first, second) => direction * (getDueTime(first) - getDueTime(second)));
    return { content: pageAfter(matches, offsetId, limit), totalCount: matches.length };
  },

  'POST /mobile/task/update': ({ tasks }: { tasks: TaskUpdate[] }, { account }) => {
    // All entries are checked before the first task changes.
    const updates = tasks.map(({ id, taskStatus, ...schedule }) => ({
      task: findRecord(account.tasks, id),
      changes: { taskStatus, ...(Object.keys(schedule).length > 0 && readSchedule(schedule)) },
    }));
    for (const { task, changes } of updates) Object.assign(task, changes);
  },

  'POST /mobile/task/delete': ({ ids }: { ids: string[] }, { account }) => {
    account.tasks = account.tasks.filter(({ id }) => !ids.includes(id));
  },
};
