/*
 * Defines the filters of the task list and the query parameters behind each sort choice.
 */
import type { TaskStatus, TaskType } from '#core/tasks/types.ts';

export const TASK_SORT_PARAMS = {
  'date-asc': { sort: 'dueAt', sortDir: 'ASC' },
  'date-desc': { sort: 'dueAt', sortDir: 'DESC' },
} as const;
export type TaskDueDateSort = keyof typeof TASK_SORT_PARAMS;

export type TaskFilters = { taskStatuses: TaskStatus[]; taskTypes: TaskType[]; dueDateSort: TaskDueDateSort };

/**
 * An empty list means no restriction, since the list query leaves it out.
 */
export const DEFAULT_TASK_FILTERS: TaskFilters = { taskStatuses: [], taskTypes: [], dueDateSort: 'date-asc' };
