import { api, queryFnOf } from '../http/api.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { awaitChange, createOnce, repeatIfLost, unlessRefused } from '../http/lostAnswer.ts';
import { readAnswer, schemaOf } from '../http/readAnswer.ts';
import { normalizePhoneNumber } from '../phone/phoneNumbers.ts';
import { hasValues } from '../values.ts';
import { readTaskList } from './readers.ts';
import { type NewTask, type Task, type TaskList, type TaskListRequest, TaskStatus, type TaskUpdate } from './types.ts';

const listAgain = (_answer: unknown, error: unknown) => unlessRefused(error, ['Tasks' as const]);

const post = (path: string, data: object) => ({ url: `mobile/task/${path}`, method: 'POST', data });

/** Nobody plans the same call twice for one minute, so this is enough to know a new task again. */
const describeTask = ({ taskType, targetNumber, date, time }: Partial<NewTask>) =>
  [taskType, normalizePhoneNumber(targetNumber), date, time?.slice(0, 5)].join();

/** More tasks than a user plans ahead. */
const PLANNED_TASKS_LIMIT = 100;
const listPlanned = ({ taskType }: NewTask): TaskListRequest => ({
  taskStatuses: [TaskStatus.PLANNED],
  taskTypes: [taskType],
  sort: 'dueAt',
  sortDir: 'ASC',
  limit: PLANNED_TASKS_LIMIT,
});

/** Asks for the tasks in the statuses that the updates set. Of more than the limit, those due last are given. */
const listLike = (updates: TaskUpdate[]): TaskListRequest => ({
  taskStatuses: [...new Set(updates.map(({ taskStatus }) => taskStatus))],
  sort: 'dueAt',
  sortDir: 'DESC',
  limit: PLANNED_TASKS_LIMIT,
});

const readTasks = async (request: Promise<unknown>) => (await readAnswer(readTaskList, request)).content;

const isUpdated = ({ time, ...task }: Task, update: TaskUpdate) =>
  hasValues({ ...task, time: time?.slice(0, 5) }, update);

/** A failed change reaches the caller, who tells the user. A failed list shows its own toast. */
export const tasksApi = api.injectEndpoints({
  endpoints: (build) => ({
    /** After a lost answer the service may have the task already. `form` is the same object at each try. */
    createTask: build.mutation<unknown, { task: NewTask; form: object }>({
      queryFn: queryFnOf(({ task, form }, send) => {
        const isIt = (planned: Task) => describeTask(planned) === describeTask(task);
        const findMade = async () => (await readTasks(send(post('list', listPlanned(task))))).find(isIt);
        return createOnce<unknown>({ source: form, content: task, create: () => send(post('create', task)), findMade });
      }),
      invalidatesTags: listAgain,
    }),

    getTasksList: build.query<TaskList, TaskListRequest>({
      query: (data) => post('list', data),
      responseSchema: schemaOf(readTaskList),
      providesTags: ['Tasks'],
      onQueryStarted: (_request, { queryFulfilled }) => void queryFulfilled.catch((error) => handleApiError({ error })),
    }),

    updateTasks: build.mutation<unknown, { tasks: TaskUpdate[] }>({
      queryFn: queryFnOf(({ tasks }, send) =>
        awaitChange(send(post('update', { tasks })), async () => {
          const stored = await readTasks(send(post('list', listLike(tasks)))).catch(() => []);
          return tasks.every((update) => stored.some((task) => isUpdated(task, update)));
        }),
      ),
      invalidatesTags: listAgain,
    }),

    deleteTasks: build.mutation<unknown, { ids: string[] }>({
      queryFn: queryFnOf((data, send) => repeatIfLost(() => send(post('delete', data)))),
      invalidatesTags: listAgain,
    }),
  }),
});

export const { useCreateTaskMutation, useGetTasksListQuery, useUpdateTasksMutation, useDeleteTasksMutation } = tasksApi;
