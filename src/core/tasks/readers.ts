/*
 * Turns an untyped answer about tasks into a `TaskList`, reading the list first and each entry
 * with `readTask`.
 */
import { asId, asNumber, asText, listOf, oneOf, recordOf, required, withDefault } from '../readers.ts';
import { type Task, type TaskList, TaskStatus, TaskType } from './types.ts';

/**
 * Only `id` is required, since a `Task` may lack all else.
 */
const readTask = recordOf<Task>({
  id: required(asId),
  date: asText,
  time: asText,
  timeZone: asText,
  taskType: oneOf(TaskType),
  taskStatus: oneOf(TaskStatus),
  targetNumber: asText,
});

/**
 * With these defaults, callers can go through `content` without checking that it is there.
 */
export const readTaskList = recordOf<TaskList>({
  content: withDefault(listOf(readTask), []),
  totalCount: withDefault(asNumber, 0),
});
