export const TaskType = { CALL: 'CALL', SMS: 'SMS' } as const;
export type TaskType = (typeof TaskType)[keyof typeof TaskType];

export const TaskStatus = { PLANNED: 'PLANNED', OVERDUE: 'OVERDUE', DONE: 'DONE' } as const;
export type TaskStatus = (typeof TaskStatus)[keyof typeof TaskStatus];

/** When a task is due, by the user's wall clock. */
export type TaskSchedule = {
  /** `YYYY-MM-DD` */
  date: string;
  /** `HH:mm`; the service adds seconds. */
  time: string;
  /** The IANA name of the machine's zone when the task was last scheduled. */
  timeZone: string;
};

export type NewTask = TaskSchedule & { taskType: TaskType; targetNumber: string };

/** A follow-up that the user has planned: call or message a number. */
export type Task = Partial<NewTask> & { id: string; taskStatus?: TaskStatus };

export type TaskListRequest = {
  taskStatuses?: TaskStatus[];
  taskTypes?: TaskType[];
  sort: 'dueAt';
  sortDir: 'ASC' | 'DESC';
  /** The last task of the previous page. */
  offsetId?: string;
  limit: number;
};

/** `totalCount` counts the matching tasks of all pages. */
export type TaskList = { content: Task[]; totalCount: number };

/** With a schedule, the task is also moved. */
export type TaskUpdate = Partial<TaskSchedule> & { id: string; taskStatus: TaskStatus };
