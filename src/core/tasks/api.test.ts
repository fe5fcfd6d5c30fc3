/*
 * Runs the task endpoints against a local service that can be told to lose an answer or refuse a
 * request. The tests expect that a lost answer neither creates a task twice nor makes a finished
 * change look failed. An account is added for each case, and the interruptions are set only after
 * the login.
 */
import { expect, test, vi } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { loginUser } from '../session/login.ts';
import { tasksApi } from './api.ts';

/**
 * `vi.hoisted` runs before the static imports, so the service is up by the time the modules under
 * test load.
 */
const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

// `succeeds` has one entry for each try: `[false, true]` means that the first must report an error
// and the second must not.
test.each([
  { when: 'at once', isListDown: false, succeeds: [true] },
  { when: 'at the next try if the list fails too', isListDown: true, succeeds: [false, true] },
])('a new task whose answer is lost is made once, and found $when', async ({ isListDown, succeeds }) => {
  const { createTask, getTasksList } = tasksApi.endpoints;
  const account = service.addAccount();
  const { dispatch, getState } = createTestStore();
  await dispatch(loginUser({ email: account.user.email, password: account.password }));
  const page = { sort: 'dueAt', sortDir: 'ASC', limit: 5 } as const;
  // Has to come before `failNext`, or this request would use up the refusal. It gives the count to
  // compare with, and its subscription keeps the page in the cache for the check at the end.
  const { totalCount } = await dispatch(getTasksList.initiate(page)).unwrap();
  service.interruptions.cutNext('POST /mobile/task/create');
  if (isListDown) service.interruptions.failNext('POST /mobile/task/list', new Refusal(500));

  const schedule = { date: '2031-03-14', time: '09:05', timeZone: 'Europe/Paris' };
  const entry = { task: { targetNumber: '+33639980002', taskType: 'CALL' as const, ...schedule }, form: {} };
  // The same entry is sent again at the second try, which must find the task already made instead
  // of adding another.
  for (const isSuccess of succeeds) {
    const { error } = await dispatch(createTask.initiate(entry));
    expect(error === undefined).toBe(isSuccess);
  }

  // The cached page is brought up to date by a request of its own, hence the poll. Both counts
  // must have grown by one, even after two tries.
  await expect.poll(() => getTasksList.select(page)(getState()).data?.totalCount).toBe(totalCount + 1);
  expect(account.tasks).toHaveLength(totalCount + 1);
});

// The case without an `update` takes the delete route; the other two go through `updateTasks`.
test.each([
  { change: 'moved', update: { taskStatus: 'PLANNED', date: '2031-03-14', time: '09:05', timeZone: 'Europe/Paris' } },
  { change: 'done', update: { taskStatus: 'DONE' } },
  { change: 'deleted' },
] as const)('a task that is $change counts as such when only the answer is lost', async ({ update }) => {
  const { updateTasks, deleteTasks } = tasksApi.endpoints;
  const account = service.addAccount();
  const { dispatch } = createTestStore();
  await dispatch(loginUser({ email: account.user.email, password: account.password }));
  service.interruptions.cutNext(update ? 'POST /mobile/task/update' : 'POST /mobile/task/delete');

  const { error } = update
    ? await dispatch(updateTasks.initiate({ tasks: [{ id: 'task-3', ...update }] }))
    : await dispatch(deleteTasks.initiate({ ids: ['task-3'] }));
  expect(error).toBeUndefined();
});
