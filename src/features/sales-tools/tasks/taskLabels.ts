/*
 * Maps task statuses and types to the message ids of their labels; the Record types turn a missing
 * label into a compile error.
 */
import type { MessageId } from '#core/intl.ts';
import type { TaskStatus, TaskType } from '#core/tasks/types.ts';

/** In the order of the filter. */
export const TASK_STATUS_LABELS: Record<TaskStatus, MessageId> = {
  OVERDUE: 'Features.Tasks.TaskStatus.overdue',
  PLANNED: 'Features.Tasks.TaskStatus.planned',
  DONE: 'Features.Tasks.TaskStatus.done',
};

export const TASK_TYPE_LABELS: Record<TaskType, MessageId> = {
  CALL: 'Features.Tasks.TaskType.call',
  SMS: 'Features.Tasks.TaskType.sms',
};
