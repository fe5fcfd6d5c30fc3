import { api } from '../http/api.ts';
import type { ApiTransportError } from '../http/errors.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { createOnce, isAnswerLost, unlessRefused } from '../http/lostAnswer.ts';
import { schemaOf } from '../http/readAnswer.ts';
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

/** The latest tasks that have a status which these shall have. */
const listLike = (updates: TaskUpdate[]): TaskListRequest => ({
  taskStatuses: [...new Set(updates.map(({ taskStatus }) => taskStatus))],
  sort: 'dueAt',
  sortDir: 'DESC',
  limit: PLANNED_TASKS_LIMIT,
});

const isUpdated = ({ time, ...task }: Task, update: TaskUpdate) =>
  hasValues({ ...task, time: time?.slice(0, 5) }, update);

/** A failed change reaches the caller, who tells the user. A failed list shows its own toast. */
export const tasksApi = api.injectEndpoints({
  endpoints: (build) => ({
    /** After a lost answer the service may have the task already. `form` is the same object at each try. */
    createTask: build.mutation<unknown, { task: NewTask; form: object }>({
      async queryFn({ task, form }, _api, _options, request) {
        const isIt = (planned: Task) => describeTask(planned) === describeTask(task);
        const create = async () => {
          const { data = null, error } = await request(post('create', task));
          if (error) throw error;
          return data;
        };
        const findMade = async () =>
          readTaskList((await request(post('list', listPlanned(task)))).data)?.content.find(isIt);
        try {
          return { data: await createOnce<unknown>({ source: form, content: task, create, findMade }) };
        } catch (error) {
          return { error: error as ApiTransportError };
        }
      },
      invalidatesTags: listAgain,
    }),

    getTasksList: build.query<TaskList, TaskListRequest>({
      query: (data) => post('list', data),
      responseSchema: schemaOf(readTaskList),
      providesTags: ['Tasks'],
      onQueryStarted: (_request, { queryFulfilled }) => void queryFulfilled.catch((error) => handleApiError({ error })),
    }),

    updateTasks: build.mutation<unknown, { tasks: TaskUpdate[] }>({
      async queryFn({ tasks }, _api, _options, request) {
        const answer = await request(post('update', { tasks }));
        if (!isAnswerLost(answer.error)) return answer;
        const stored = readTaskList((await request(post('list', listLike(tasks)))).data)?.content ?? [];
        const isDone = tasks.every((update) => stored.some((task) => isUpdated(task, update)));
        return isDone ? { data: null } : answer;
      },
      invalidatesTags: listAgain,
    }),

    deleteTasks: build.mutation<unknown, { ids: string[] }>({
      async queryFn(data, _api, _options, request) {
        const answer = await request(post('delete', data));
        // Deleting twice does no harm.
        return isAnswerLost(answer.error) ? request(post('delete', data)) : answer;
      },
      invalidatesTags: listAgain,
    }),
  }),
});

export const { useCreateTaskMutation, useGetTasksListQuery, useUpdateTasksMutation, useDeleteTasksMutation } = tasksApi;
