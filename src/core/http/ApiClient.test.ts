import axios from 'axios';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { sentryService } from '#services/sentry/sentryService.ts';
import { startAnsweringServer } from '#testing/answeringServer.ts';

const server = await startAnsweringServer();
vi.stubEnv('VITE_API_ORIGIN', server.origin);
const { ApiClient } = await import('./ApiClient.ts');
const { cancelAllRequests } = await import('./requestSteps.ts');

const client = new ApiClient(`${server.origin}/mobile`);
const replacePage = vi.fn();

beforeEach(() => {
  server.received.length = 0;
  replacePage.mockReset();
  vi.stubGlobal('location', { replace: replacePage });
  localStorage.setItem('accessToken', '"the token"');
});
afterAll(() => server.stop());

test('a request tells who asks, and joins its address with one slash', async () => {
  localStorage.setItem('multiDeviceToken', 'this device');
  await client.get('/devices/list', { ids: ['a b', 'c'], lastId: '', offset: undefined, note: null });
  await client.post('delete-contact-pic', { contactId: '7' });
  await new ApiClient(`${server.origin}/web-site`, { useAuthorizationToken: false }).get('x');

  const [list, post, anonymous] = server.received;
  expect(list?.url).toBe('/mobile/devices/list?ids=a+b&ids=c&lastId=&note=null');
  expect(list?.headers).toMatchObject({
    'x-user-agent': 'b2b-web/4.87.42',
    'x-instance-id': 'this device',
    authorization: 'Basic the token',
  });
  expect(post).toMatchObject({ url: '/mobile/delete-contact-pic', body: '{"contactId":"7"}' });
  expect(anonymous?.headers.authorization).toBeUndefined();
});

const OOPS = 'Something went wrong, please try again or contact customer support';

test.each([
  { answer: { status: 201 }, failure: { code: 'unknown_error', status: 201 } },
  { answer: { body: '\n<!doctype html><h1>Welcome</h1>' }, failure: { code: 'unknown_error' } },
  { answer: { status: 401, body: '<html>Log in to the proxy</html>' }, failure: { code: 'unknown_error' } },
  { answer: { status: 403, body: '<html>Blocked by the proxy</html>' }, failure: { code: 'unknown_error' } },
  { answer: 'cut off' as const, failure: { code: 'unknown_error' } },
  { answer: { status: 403 }, failure: { code: 'request_forbidden', status: 403 } },
  { answer: { status: 423, body: 'user-blocked' }, failure: { code: 'user-blocked', status: 423 } },
  { answer: { status: 423, body: { code: 'user-blocked' } }, failure: { code: 'unknown_error', status: 423 } },
  {
    answer: { status: 209, body: { code: 'email.invalid' } },
    failure: { code: 'email.invalid', status: 209, description: 'Email is invalid' },
  },
  {
    answer: { status: 209, body: 'b2b.out-of-usage' },
    failure: { code: 'b2b.out-of-usage', status: 209, description: "You've run out of credits." },
  },
  {
    answer: { status: 400, body: { code: 'payment-declined', additionalInfo: { paymentResponseCode: '05' } } },
    failure: {
      code: 'payment-declined',
      status: 400,
      description: OOPS,
      additionalInfo: { paymentResponseCode: '05' },
    },
  },
])('$answer fails as $failure', async ({ answer, failure }) => {
  server.willAnswer(answer);
  await expect(client.get('x')).rejects.toEqual(failure);
  expect(replacePage).not.toHaveBeenCalled();
});

test.each(['', 'OK'])('a request that needs no data succeeds with the answer "%s"', async (body) => {
  server.willAnswer({ body });
  await expect(client.post('x')).resolves.toBe(body);
});

test('a refused token ends the session, and leaves what belongs to the device', async () => {
  localStorage.setItem('authKey', 'key');
  localStorage.setItem('multiDeviceToken', 'this device');
  sessionStorage.setItem('callNotes', '{}');
  server.willAnswer({ status: 401 });
  await expect(client.get('x')).rejects.toEqual({ code: 'unknown_error', status: 401 });
  expect(sessionStorage.length).toBe(0);
  expect([localStorage.getItem('accessToken'), localStorage.getItem('authKey')]).toEqual([null, null]);
  expect(localStorage.getItem('multiDeviceToken')).toBe('this device');
  expect(replacePage).toHaveBeenCalledWith('/');
});

test('a 401 from a host that got no token leaves the user signed in', async () => {
  server.willAnswer({ status: 401 });
  await expect(client.request({ url: `${server.origin}/files/1.mp3` })).rejects.toMatchObject({ status: 401 });
  expect(localStorage.getItem('accessToken')).not.toBeNull();
});

test('a handled failure that we know nothing of is reported, and no other', async () => {
  const captureMessage = vi.spyOn(sentryService, 'captureMessage');
  server.willAnswer(
    { status: 209, body: { code: 'new.code', description: 'Told to the user' } },
    { status: 209, body: { code: 'email.taken' } },
    { status: 209, body: { code: 'new.code' }, headers: { 'zelvo-sequence': '42' } },
  );
  for (const _ of [1, 2, 3]) await client.get('/x').catch(() => {});
  expect(captureMessage.mock.calls).toEqual([
    [
      {
        message: 'Unhandled API 209: new.code',
        level: 'warning',
        tags: { responseStatus: 209, errorCode: 'new.code', endpoint: '/x', sequenceNumber: '42' },
        fingerprint: ['unhandled-api-209', 'new.code'],
      },
    ],
  ]);
});

test('the access token goes with a recording to the recording host alone', async () => {
  const foreign = await startAnsweringServer();
  const port = new URL(foreign.origin).port;
  await client.request({ url: `${server.origin}/call-recordings/1.mp3` });
  await client.request({ url: `${server.origin}/voicemails/1.mp3` });
  await client.request({ url: `${foreign.origin}/call-recordings/1.mp3?from=${server.origin}` });
  await client.request({ url: `http://127.0.0.1:${new URL(server.origin).port}@127.0.0.1:${port}/call-recordings/1` });
  foreign.stop();
  expect(server.received.map(({ headers }) => headers.authorization)).toEqual(['Basic the token', undefined]);
  expect(foreign.received.map(({ headers }) => headers.authorization)).not.toContain('Basic the token');
  expect(foreign.received).toHaveLength(2);
});

test('cancelling all requests stops those under way, plain ones too, and none that follow', async () => {
  server.willAnswer('never', 'never');
  const underWay = client.get('slow');
  const plain = axios.get(`${server.origin}/slow`);
  cancelAllRequests();
  await expect(underWay).rejects.toEqual({ code: 'request-aborted' });
  await expect(plain).rejects.toSatisfy(axios.isCancel);
  server.willAnswer({ body: { status: 'ok' } });
  expect(await client.get('next')).toEqual({ status: 'ok' });
});
