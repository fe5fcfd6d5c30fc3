import { api } from '../http/api.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { unlessRefused } from '../http/lostAnswer.ts';
import { schemaOf } from '../http/readAnswer.ts';
import { readTaskList } from './readers.ts';
import type { NewTask, TaskList, TaskListRequest, TaskUpdate } from './types.ts';

const listAgain = (_answer: unknown, error: unknown) => unlessRefused(error, ['Tasks' as const]);

/** A failed change reaches the caller, who tells the user. A failed list shows its own toast. */
export const tasksApi = api.injectEndpoints({
  endpoints: (build) => ({
    /** It is never sent again by itself: after a lost answer the service would have the task twice. */
    createTask: build.mutation<unknown, NewTask>({
      query: (data) => ({ url: 'mobile/task/create', method: 'POST', data }),
      invalidatesTags: listAgain,
    }),

    getTasksList: build.query<TaskList, TaskListRequest>({
      query: (data) => ({ url: 'mobile/task/list', method: 'POST', data }),
      responseSchema: schemaOf(readTaskList),
      providesTags: ['Tasks'],
      onQueryStarted: (_request, { queryFulfilled }) => void queryFulfilled.catch((error) => handleApiError({ error })),
    }),

    updateTasks: build.mutation<unknown, { tasks: TaskUpdate[] }>({
      query: (data) => ({ url: 'mobile/task/update', method: 'POST', data }),
      invalidatesTags: listAgain,
    }),

    deleteTasks: build.mutation<unknown, { ids: string[] }>({
      query: (data) => ({ url: 'mobile/task/delete', method: 'POST', data }),
      invalidatesTags: listAgain,
    }),
  }),
});

export const { useCreateTaskMutation, useGetTasksListQuery, useUpdateTasksMutation, useDeleteTasksMutation } = tasksApi;
