import { expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { loginUser } from '../session/login.ts';
import { tasksApi } from './api.ts';

const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

test('a new task whose answer is lost is made once, and the list shows it', async () => {
  const { createTask, getTasksList } = tasksApi.endpoints;
  const account = service.addAccount();
  const { dispatch, getState } = createTestStore();
  await dispatch(loginUser({ email: account.user.email, password: account.password }));
  const page = { sort: 'dueAt', sortDir: 'ASC', limit: 5 } as const;
  const { totalCount } = await dispatch(getTasksList.initiate(page)).unwrap();
  service.interruptions.cutNext('POST /mobile/task/create');

  const task = { targetNumber: '+33639980002', date: '2031-03-14', time: '09:05', timeZone: 'Europe/Paris' };
  expect((await dispatch(createTask.initiate({ ...task, taskType: 'CALL' }))).error).toBeDefined();

  await expect.poll(() => getTasksList.select(page)(getState()).data?.totalCount).toBe(totalCount + 1);
  expect(account.tasks).toHaveLength(totalCount + 1);
});
