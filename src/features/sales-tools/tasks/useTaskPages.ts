import { useState } from 'react';
import { useGetTasksListQuery } from '#core/tasks/api.ts';
import { DEFAULT_TASK_FILTERS, TASK_SORT_PARAMS, type TaskFilters } from './taskFilters.ts';

const TASKS_PAGE_SIZE = 5;

/** Loads the tasks that match the filters, one page at a time. */
export function useTaskPages() {
  const [filters, setFilters] = useState(DEFAULT_TASK_FILTERS);
  // Holds the id of the last task of each page before the shown one, so its length is the page's index.
  const [cursors, setCursors] = useState<string[]>([]);
  // The pager keeps its numbers while another page loads.
  const [lastTotal, setLastTotal] = useState(0);

  const { taskStatuses, taskTypes, dueDateSort } = filters;
  const { currentData, isFetching, isError } = useGetTasksListQuery(
    {
      ...(taskStatuses.length > 0 && { taskStatuses }),
      ...(taskTypes.length > 0 && { taskTypes }),
      ...TASK_SORT_PARAMS[dueDateSort],
      offsetId: cursors.at(-1),
      limit: TASKS_PAGE_SIZE,
    },
    { refetchOnReconnect: cursors.length === 0 },
  );
  const tasks = currentData?.content ?? [];
  const total = isError ? 0 : (currentData?.totalCount ?? lastTotal);
  if (currentData && currentData.totalCount !== lastTotal) setLastTotal(currentData.totalCount);
  const lastPage = Math.max(0, Math.ceil(total / TASKS_PAGE_SIZE) - 1);
  if (cursors.length > lastPage) setCursors(cursors.slice(0, lastPage));

  const first = cursors.length * TASKS_PAGE_SIZE;
  return {
    filters,
    tasks,
    isFetching,
    goToFirstPage: () => setCursors([]),
    changeFilters(changes: Partial<TaskFilters>) {
      setFilters({ ...filters, ...changes });
      setCursors([]);
      setLastTotal(0);
    },
    pager: {
      totalItemCount: total,
      currentRangeFloor: first,
      currentRangeCeiling: Math.min(first + TASKS_PAGE_SIZE, total) - 1,
      hasPreviousPage: !isFetching && cursors.length > 0,
      hasNextPage: !isFetching && first + TASKS_PAGE_SIZE < total,
      goToPreviousPage: () => setCursors(cursors.slice(0, -1)),
      goToNextPage: () => setCursors([...cursors, ...tasks.slice(-1).map(({ id }) => id)]),
    },
  };
}

export type TaskPages = ReturnType<typeof useTaskPages>;
