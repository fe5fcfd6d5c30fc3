/*
 * Runs arriving calls through `createSessions` with a real store and fake sessions, and checks
 * which calls ring and which are refused. `startSessions` announces two calls; `receive` then
 * plays the part of the SIP agent, and the other helpers read the outcome from the store.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { selectBrowserNotificationItems } from '#core/interface/notifications-browser/selectors.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import { CallOriginator } from '#core/sip/types.ts';
import { createCallingUser } from '#testing/callingUser.ts';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { type CallMedia, createCallingContext } from '../callingContext.ts';
import type { SipSession } from '../sip/types.ts';
import { createSessions } from './createSessions.ts';

/** Ann and Bob are announced. */
function startSessions() {
  const user = createCallingUser();
  const store = createTestStore({
    services: user.services,
    state: { sip: { dataCalls: ['ann', 'bob'].map((id) => callFromAnn(id, { ids: { webRTC: '' } })) } },
  });
  user.signIn(store);
  const sessions = createSessions(store.dispatch(createCallingContext({} as CallMedia)), () => {});
  return {
    /** Gives what the caller is answered, if anything. */
    receive(caller: string, id = caller) {
      const terminate = vi.fn<SipSession['terminate']>();
      // `listen` drops its handlers, so no session event can set the status: the ringing seen here
      // comes from `onNewSession` itself.
      const session = { id, originator: CallOriginator.REMOTE, listen: () => {}, terminate } as unknown as SipSession;
      // Every header reads as the caller's transaction. Thus `receive('ann', 'ann again')` is a
      // new session with its own id, but with the transaction `ann-transaction` once more.
      sessions.onNewSession({ session, getHeader: () => `${caller}-transaction` });
      // A function, so that a test can read the answers again after time has passed.
      return () => terminate.mock.calls.map(([{ statusCode }]) => statusCode);
    },
    readRinging: () =>
      selectSipCalls(store.getState())
        .dataSIPCalls.filter(({ statuses }) => statuses.webRTC === 'ringing_180')
        .map(({ ids }) => ids.webRTC),
    countNotifications: () => selectBrowserNotificationItems(store.getState()).length,
  };
}

beforeEach(() => {
  vi.useFakeTimers();
  // Vitest runs the returned function after each test, which brings the real timers back.
  return () => void vi.useRealTimers();
});

test('a call that no push has announced takes nobody’s place, and is refused in the end', () => {
  const { receive, readRinging, countNotifications } = startSessions();
  const readAnswers = receive('stranger');
  receive('ann');
  receive('bob');
  expect(readRinging()).toEqual(['ann', 'bob']);
  expect(countNotifications()).toBe(2);

  // 9999 ms and 1 ms more make 10 seconds: no answer before that moment, and 486 (Busy Here)
  // exactly then.
  vi.advanceTimersByTime(9999);
  expect(readAnswers()).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(readAnswers()).toEqual([486]);
});

test('a call that comes twice rings once, and its second session is refused unheard', () => {
  const { receive, readRinging } = startSessions();
  const readFirstAnswers = receive('ann');
  expect(receive('ann', 'ann again')()).toEqual([486]);
  expect(readFirstAnswers()).toEqual([]);
  expect(readRinging()).toEqual(['ann']);
});
