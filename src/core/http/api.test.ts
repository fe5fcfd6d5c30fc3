import { configureStore } from '@reduxjs/toolkit';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startAnsweringServer } from '#testing/answeringServer.ts';

const server = await startAnsweringServer();
vi.stubEnv('VITE_API_ORIGIN', server.origin);
const { api } = await import('./api.ts');
const { cancelAllRequests } = await import('./requestSteps.ts');

const testApi = api.injectEndpoints({
  endpoints: (build) => ({
    getOnce: build.query<unknown, void>({ query: () => ({ url: 'mobile/once', params: { id: 7 } }) }),
    getAgain: build.query<unknown, void>({ query: () => ({ url: 'mobile/again' }), extraOptions: { maxRetries: 1 } }),
  }),
});

const { dispatch } = configureStore({
  reducer: { api: api.reducer },
  middleware: (getDefaultMiddleware) => getDefaultMiddleware().concat(api.middleware),
});
const ask = async (endpoint: 'getOnce' | 'getAgain') => {
  const { data, error } = await dispatch(testApi.endpoints[endpoint].initiate(undefined, { forceRefetch: true }));
  return error ?? data;
};

beforeEach(() => {
  server.received.length = 0;
});
afterAll(() => server.stop());

test.each([
  { endpoint: 'getOnce', answers: [{ status: 502 }], attempts: 1, outcome: { status: 502 } },
  {
    endpoint: 'getAgain',
    answers: [{ status: 502 }, { body: { name: 'Ann' } }],
    attempts: 2,
    outcome: { name: 'Ann' },
  },
  { endpoint: 'getAgain', answers: [{ status: 502 }, { status: 503 }], attempts: 2, outcome: { status: 503 } },
  { endpoint: 'getAgain', answers: [{ status: 209, body: { code: 'x' } }], attempts: 1, outcome: { code: 'x' } },
  { endpoint: 'getAgain', answers: [{ status: 404 }], attempts: 1, outcome: { status: 404 } },
  { endpoint: 'getAgain', answers: [{ status: 429 }], attempts: 1, outcome: { status: 429 } },
] as const)('$endpoint after $answers: $attempts attempts', async ({ endpoint, answers, attempts, outcome }) => {
  server.willAnswer(...answers);
  expect(await ask(endpoint)).toMatchObject(outcome);
  expect(server.received).toHaveLength(attempts);
});

test('a request that waits for its next attempt ends with the session', async () => {
  server.willAnswer({ status: 502 });
  const outcome = ask('getAgain');
  await vi.waitFor(() => expect(server.received).toHaveLength(1));
  cancelAllRequests();
  expect(await outcome).toEqual({ code: 'request-aborted' });
  expect(server.received).toHaveLength(1);
});

test('null in an answer is absent, also where no reader follows', async () => {
  server.willAnswer({ body: { name: null, tags: [null, 'new'] } });
  expect(await ask('getOnce')).toStrictEqual({ name: undefined, tags: ['new'] });
});
