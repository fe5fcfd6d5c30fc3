import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { DesktopBridge, PowerEvent } from '#host/bridge.ts';
import { Refusal } from '#standin/service/requests.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { isLoggedIn } from '../session/isLoggedIn.ts';
import { loginUser } from '../session/login.ts';
import { selectUserData } from '../user/selectors.ts';
import { updateUserData } from '../user/state.ts';
import { passOverOldPushes } from './history.ts';
import { PushClient } from './PushClient.ts';

const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

type Account = ReturnType<typeof service.addAccount>;

let stop = () => {};

// The program loads it with the first channel. That takes its time on a busy machine.
beforeAll(() => import('./messagingClient.ts'));
beforeEach(() => {
  service.received.length = 0;
  vi.stubGlobal('window', { innerWidth: 1280 });
});
afterEach(() => {
  stop();
  vi.useRealTimers();
});

function startProgram() {
  const store = createTestStore();
  stop = new PushClient(store).start();
  const readName = () => selectUserData(store.getState()).firstName;
  return {
    ...store,
    async signIn({ user: { email, userId }, password }: Account) {
      await store.dispatch(loginUser({ email, password }));
      store.dispatch(updateUserData({ userId }));
      await store.dispatch(passOverOldPushes());
      await vi.waitFor(() => expect(subscriptions(userId)).not.toHaveLength(0));
    },
    expectName: (name: string) => vi.waitFor(() => expect(readName()).toBe(name)),
    readName,
  };
}

const subscriptions = (userId: string) =>
  service.received.filter(({ name }) => name.startsWith(`GET /v2/subscribe/local/zelvo${userId}-mc.`));
const countRequests = (path: string) => service.received.filter(({ name }) => name.endsWith(path)).length;

const rename = ({ pushes }: Account, firstName: string) => pushes.add('USER_CHANGE', { firstName });

test('what changes on another device shows here, one push after the other', async () => {
  const account = service.addAccount();
  rename(account, 'Old news');
  const { expectName, readName, signIn } = startProgram();
  await signIn(account);
  expect(readName()).toBe('');

  rename(account, 'Zoé');
  await expectName('Zoé');
  rename(account, 'Chloé');
  await expectName('Chloé');
});

test('a push that came just before the channel was open is not missed', async () => {
  const { user, password, pushes } = service.addAccount();
  const { dispatch, expectName } = startProgram();
  await dispatch(loginUser({ email: user.email, password }));
  await dispatch(passOverOldPushes());
  pushes.add('USER_CHANGE', { firstName: 'Zoé' });

  dispatch(updateUserData({ userId: user.userId }));

  await expectName('Zoé');
});

test('a channel that is denied gets a new key, and nothing pushed meanwhile is lost', async () => {
  const account = service.addAccount();
  const { expectName, signIn } = startProgram();
  await signIn(account);
  for (const session of service.state.sessions.values()) session.authKey = 'another one';

  rename(account, 'Ann');
  await expectName('Ann');
  await vi.waitFor(() => expect(countRequests('/renew-auth-key')).toBe(2));

  rename(account, 'Anna');
  await expectName('Anna');
  expect(isLoggedIn()).toBe(true);
});

/** Lets the fake clock run on by a second at a time, until the check holds. */
const waitOnFakeClock = (check: () => void) =>
  vi.waitFor(
    () => {
      vi.advanceTimersByTime(1000);
      check();
    },
    { interval: 5, timeout: 4000 },
  );

const useFakeClock = () => vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] });

function answerSubscriptions(count: number, createAnswer: () => Response) {
  for (let index = 0; index < count; index += 1)
    service.interruptions.answerNext('GET /v2/subscribe/*', createAnswer());
}

test('a push whose history cannot be read at first is not left until the next one', async () => {
  const account = service.addAccount();
  const { expectName, readName, signIn } = startProgram();
  await signIn(account);
  rename(account, 'Ann');
  await expectName('Ann');
  useFakeClock();
  service.interruptions.failNext('GET /mobile/push/get-pushes', new Refusal(500));
  rename(account, 'Anna');
  await waitOnFakeClock(() => expect(readName()).toBe('Anna'));
});

test('a broken channel opens again, with what was pushed meanwhile, before the network is found to be back', async () => {
  const account = service.addAccount();
  const { expectName, readName, signIn } = startProgram();
  await signIn(account);
  rename(account, 'Ann');
  await expectName('Ann');
  useFakeClock();
  service.server.closeAllConnections();
  rename(account, 'Anna');
  await waitOnFakeClock(() => expect(readName()).toBe('Anna'));
  // This is how the messaging client finds that out.
  expect(countRequests('/time/0')).toBe(0);
});

test('while the channel is blocked, the history brings what is pushed', async () => {
  const account = service.addAccount();
  const { expectName, readName, signIn } = startProgram();
  await signIn(account);
  useFakeClock();
  const { length } = subscriptions(account.user.userId);
  answerSubscriptions(3, () => new Response('Blocked', { status: 502 }));
  rename(account, 'Ann');
  await expectName('Ann');
  rename(account, 'Anna');
  await waitOnFakeClock(() => expect(readName()).toBe('Anna'));
  expect(subscriptions(account.user.userId).length).toBeLessThan(length + 4);
  await waitOnFakeClock(() => expect(subscriptions(account.user.userId).length).toBeGreaterThan(length + 3));
});

const RENEWAL = 'POST /mobile/renew-auth-key';

test.each([
  { trouble: 'a bad network', interrupt: () => service.interruptions.cutNext(RENEWAL) },
  { trouble: 'a failure of the service', interrupt: () => service.interruptions.failNext(RENEWAL, new Refusal(500)) },
])('a key that could not be renewed in $trouble is asked for again', async ({ interrupt }) => {
  const account = service.addAccount();
  const { expectName, signIn } = startProgram();
  await signIn(account);
  useFakeClock();
  for (const session of service.state.sessions.values()) session.authKey = 'another one';
  interrupt();

  rename(account, 'Ann');
  await waitOnFakeClock(() => expect(countRequests('/renew-auth-key')).toBe(3));

  rename(account, 'Anna');
  await expectName('Anna');
  expect(isLoggedIn()).toBe(true);
});

test('a channel that denies the fresh key too gets the next one only after a pause', async () => {
  const account = service.addAccount();
  const { readName, signIn } = startProgram();
  await signIn(account);
  useFakeClock();
  const startedAt = performance.now();
  answerSubscriptions(7, () => Response.json({ error: true, status: 403, message: 'Forbidden' }, { status: 403 }));

  rename(account, 'Ann');
  await vi.waitFor(() => expect(countRequests('/renew-auth-key')).toBeGreaterThan(1));
  await waitOnFakeClock(() => expect(countRequests('/renew-auth-key')).toBeGreaterThan(2));
  expect(performance.now() - startedAt).toBeGreaterThanOrEqual(30_000);
  // Meanwhile the history is read, or calls would ring half a minute late.
  expect(countRequests('/get-pushes')).toBeGreaterThan(5);

  rename(account, 'Anna');
  await waitOnFakeClock(() => expect(readName()).toBe('Anna'));
});

const html = { 'content-type': 'text/html' };

test.each([
  { answer: '502', createAnswer: () => new Response('Bad Gateway', { status: 502 }) },
  { answer: '429', createAnswer: () => Response.json({ error: true, status: 429 }, { status: 429 }) },
  { answer: '400', createAnswer: () => Response.json({ error: true, message: 'Invalid' }, { status: 400 }) },
  { answer: 'a sign-in page', createAnswer: () => new Response('<html>Welcome</html>', { headers: html }) },
  { answer: 'an empty record', createAnswer: () => Response.json({}) },
])('a channel that is answered with $answer opens again, with what was pushed meanwhile', async ({ createAnswer }) => {
  const account = service.addAccount();
  const { expectName, readName, signIn } = startProgram();
  await signIn(account);
  rename(account, 'Before');
  await expectName('Before');
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  answerSubscriptions(1, createAnswer);
  rename(account, 'Ann');
  await waitOnFakeClock(() => expect(readName()).toBe('Ann'));

  rename(account, 'Meanwhile');
  await waitOnFakeClock(() => expect(readName()).toBe('Meanwhile'));
  rename(account, 'Afterwards');
  await waitOnFakeClock(() => expect(readName()).toBe('Afterwards'));
});

test('the pauses after failures of the channel double up to a limit, and start anew once it was open', async () => {
  const account = service.addAccount();
  await startProgram().signIn(account);
  await vi.waitFor(() => expect(subscriptions(account.user.userId)).toHaveLength(2));
  useFakeClock();
  const startTimer = vi.spyOn(globalThis, 'setTimeout');
  const doublingPauses = [1000, 2000, 4000, 8000, 16_000];

  for (const { failures, pauses } of [
    { failures: 5, pauses: [1000, 2000, 4000, 8000] },
    { failures: 1, pauses: [1000] },
  ]) {
    startTimer.mockClear();
    service.received.length = 0;
    answerSubscriptions(failures, () => new Response('Bad Gateway', { status: 502 }));
    rename(account, 'Ann');
    // An open channel takes two requests: one for its position, and one that waits.
    await waitOnFakeClock(() => expect(subscriptions(account.user.userId).length).toBeGreaterThan(failures + 1));
    expect(startTimer.mock.calls.map(([, ms = 0]) => ms).filter((ms) => doublingPauses.includes(ms))).toEqual(pauses);
  }
  startTimer.mockRestore();
});

test('after a sleep of the machine the program catches up', async () => {
  const account = service.addAccount();
  let tell: (event: PowerEvent) => void = () => {};
  const onPowerEvent: DesktopBridge['onPowerEvent'] = (listener) => {
    tell = listener;
    return () => {};
  };
  vi.stubGlobal('desktopBridge', { onPowerEvent });
  const { expectName, signIn } = startProgram();
  await signIn(account);
  const asleep = service.interruptions.holdNext('GET /v2/subscribe/*');
  rename(account, 'Ann');
  await expectName('Ann');

  tell('suspend');
  rename(account, 'Anna');
  await asleep.arrived;
  tell('resume');

  await expectName('Anna');
});

test('a lost connection comes back by itself, with what was pushed meanwhile', async () => {
  const account = service.addAccount();
  const { expectName, signIn } = startProgram();
  await signIn(account);
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });

  service.interruptions.cutNext('GET /time/0');
  service.server.closeAllConnections();
  rename(account, 'Ann');
  await vi.waitFor(() => {
    vi.advanceTimersByTime(3000);
    expect(countRequests('/time/0')).toBeGreaterThan(1);
  });
  await expectName('Ann');

  const startTimer = vi.spyOn(globalThis, 'setTimeout');
  answerSubscriptions(1, () => new Response('Bad Gateway', { status: 502 }));
  rename(account, 'Anna');
  await expectName('Anna');
  // The pause is that of a first failure.
  await vi.waitFor(() => expect(startTimer).toHaveBeenCalledWith(expect.any(Function), 1000));
  startTimer.mockRestore();
});

test('a forced log-out ends the session, and the next user hears nothing of the last one', async () => {
  const first = service.addAccount();
  const second = service.addAccount();
  const { expectName, readName, signIn } = startProgram();
  await signIn(first);
  rename(first, 'First');
  await expectName('First');

  first.pushes.add('FORCE_LOG_OUT', {});
  await expectName('');
  expect(isLoggedIn()).toBe(false);
  expect(countRequests('/logout')).toBe(0);

  await signIn(second);
  const heard = subscriptions(first.user.userId).length;
  rename(first, 'First again');
  rename(second, 'Second');
  await expectName('Second');
  expect(subscriptions(first.user.userId)).toHaveLength(heard);
  expect(readName()).toBe('Second');
});
