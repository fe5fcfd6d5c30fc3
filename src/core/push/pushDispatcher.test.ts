import { expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { ownNumber } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { selectCreditsAmount } from '../billing/credits/selectors.ts';
import { setAllCategories } from '../categories/state.ts';
import { cancelAllRequests } from '../http/requestSteps.ts';
import { selectSipCalls } from '../sip/selectors.ts';
import { selectUserData } from '../user/selectors.ts';
import { updateUserData } from '../user/state.ts';
import { passOverOldPushes } from './history.ts';
import { createPushDispatcher } from './pushDispatcher.ts';
import { setLastPushId } from './state.ts';

type Answer = { pushRecords?: { payload: unknown }[]; lastId?: string };

const encodePush = (type: string, payload: unknown, uniqueId?: string) =>
  Buffer.from(JSON.stringify({ type, payload, uniqueId })).toString('base64');

const renamed = (firstName: string, uniqueId = firstName) => encodePush('USER_CHANGE', { firstName }, uniqueId);
const answerWith = (...pushes: string[]): Answer => ({
  pushRecords: pushes.map((payload) => ({ payload })),
  lastId: String(pushes.length),
});

/** A program whose start-up has passed over the old pushes, unless the test says otherwise. */
function startDispatcher({ isStarted = true } = {}) {
  const getPushes = vi.fn<(query: { lastId: string }) => Promise<Answer>>(async () => ({}));
  const captureException = vi.fn();
  const store = createTestStore({
    services: {
      pushService: { getPushes },
      sentryService: { captureException },
      callStateReportingService: { reportIncomingCallState: async () => ({}) },
      userService: { fetchUserGeoLocation: async () => ({ ip: '192.0.2.1' }) },
    },
  });
  if (isStarted) store.dispatch(setLastPushId('0'));

  const names: string[] = [];
  store.subscribe(() => {
    const { firstName } = selectUserData(store.getState());
    if (firstName && firstName !== names.at(-1)) names.push(firstName);
  });
  return { ...createPushDispatcher(store), ...store, getPushes, names, readReports: () => captureException.mock.calls };
}

test('a live push acts when the history brings it, once, also when two loads do', async () => {
  const { getPushes, handlePubNubMessage, names } = startDispatcher();
  const [first, second] = [answerLater<Answer>(), answerLater<Answer>()];
  getPushes.mockImplementationOnce(first.request).mockImplementationOnce(second.request);

  const handled = [handlePubNubMessage(renamed('Ann')), handlePubNubMessage(renamed('Bea'))];
  expect(names).toEqual([]);
  second.answer(answerWith(renamed('Ann'), renamed('Bea')));
  first.answer(answerWith(renamed('Ann')));
  await Promise.all(handled);

  expect(names).toEqual(['Ann', 'Bea']);
});

test('a push that comes again does not act again', async () => {
  const { getPushes, getState, syncPushHistory } = startDispatcher();
  getPushes
    .mockResolvedValueOnce(answerWith(renamed('Ann'), renamed('Bea')))
    .mockResolvedValueOnce(answerWith(renamed('Ann')));
  await syncPushHistory();
  await syncPushHistory();
  expect(selectUserData(getState()).firstName).toBe('Bea');
});

test('pushes without an id are not taken for one another', async () => {
  const { getPushes, getState, syncPushHistory } = startDispatcher();
  getPushes.mockResolvedValueOnce(
    answerWith(
      encodePush('USER_CHANGE', { firstName: 'Ann' }),
      encodePush('CREDITS_APPLIED', { totalCredits: '12.75' }),
    ),
  );
  await syncPushHistory();
  expect([selectUserData(getState()).firstName, selectCreditsAmount(getState())]).toEqual(['Ann', 12.75]);
});

test('a push named after an inherited property is reported, and its payload is no action', async () => {
  const { getPushes, names, readReports, syncPushHistory } = startDispatcher();
  getPushes.mockResolvedValueOnce(
    answerWith(encodePush('constructor', { type: 'USER_UPDATE', user: { firstName: 'Eve' } }, '1')),
  );
  await syncPushHistory();
  expect(names).toEqual([]);
  expect(readReports()).toMatchObject([[{ error: { message: 'Unhandled Push Type: "constructor"' } }]]);
});

const announce = (id: string) =>
  encodePush(
    'VOIP_CALLING',
    {
      incomingCallId: id,
      transactionId: id,
      callId: `call ${id}`,
      calleeId: '+33170000000',
      callerId: '+33612345678',
      sipConfig: {
        domain: 'sip.example',
        techDomain: 'sip.example',
        wss: [{ name: 'wss.example', port: 443 }],
        iceServers: [{ urls: ['turn:turn.example'] }],
      },
      sipCredentials: { sipUsername: 'user', sipSecret: 'secret', instanceId: 'instance' },
    },
    `announcement ${id}`,
  );
const endings = {
  'it is in the call history': encodePush('CALLLOG', { id: 'log', callId: 'call old' }, 'end'),
  'another device took it': encodePush('CALLING_PICKEDUP', { transactionId: 'old' }, 'end'),
  'its caller gave up': encodePush('CALLING_CANCELLED', { transactionId: 'old' }, 'end'),
};

test.each(
  Object.entries(endings).flatMap(([end, push]) => [
    { end, way: 'live, in order', live: [announce('old'), push, announce('new')], history: [] },
    { end, way: 'live, the end last', live: [announce('old'), announce('new'), push], history: [] },
    { end, way: 'only with the history', live: [], history: [announce('old'), announce('new'), push] },
    {
      end,
      way: 'both ways',
      live: [announce('old'), announce('new')],
      history: [announce('old'), push, announce('new')],
    },
  ]),
)('an old call leaves the line to the next one, because $end: $way', async ({ live, history }) => {
  for (const key of ['accessToken', 'authKey', 'userDeviceId']) localStorage.setItem(key, 'x');
  const { dispatch, getPushes, getState, handlePubNubMessage, syncPushHistory } = startDispatcher();
  dispatch(updateUserData({ userId: 'user' }));
  dispatch(setAllCategories([ownNumber]));
  getPushes.mockResolvedValue(answerWith(...history));

  await Promise.all([...live.map(handlePubNubMessage), syncPushHistory()]);

  await vi.waitFor(() =>
    expect(selectSipCalls(getState()).dataSIPCalls).toMatchObject([{ ids: { transaction: 'new' } }]),
  );
});

test('the screens follow once, however much the history brings', async () => {
  const { getPushes, names, syncPushHistory } = startDispatcher();
  getPushes.mockResolvedValueOnce(answerWith(renamed('Ann'), renamed('Bea'), renamed('Cleo')));
  await syncPushHistory();
  expect(names).toEqual(['Cleo']);
});

test('a push that cannot be read stops neither the others nor the next load', async () => {
  const { getPushes, getState, names, readReports, syncPushHistory } = startDispatcher();
  const secret = 'the secret of a call';
  getPushes.mockResolvedValueOnce(
    answerWith(
      secret,
      encodePush('MESSAGE_DELETE', null, '1'),
      encodePush('UNHEARD_OF', {}, '2'),
      encodePush('CREDITS_APPLIED', { totalCredits: '12.75' }, '3'),
      renamed('Ann'),
    ),
  );

  await syncPushHistory();
  await syncPushHistory();

  expect(names).toEqual(['Ann']);
  expect(selectCreditsAmount(getState())).toBe(12.75);
  expect(getPushes.mock.calls).toEqual([[{ lastId: '0' }], [{ lastId: '5' }]]);
  expect(readReports()).toHaveLength(3);
  expect(JSON.stringify(readReports())).not.toContain(secret);
});

test.each([
  { crossing: 'the start-up passes over it with the old ones', first: answerWith(renamed('Old'), renamed('Ann')) },
  { crossing: 'it comes just after them', first: answerWith(renamed('Old')) },
])('a push during the start-up acts, and no older one: $crossing', async ({ first }) => {
  const { dispatch, getPushes, handlePubNubMessage, names } = startDispatcher({ isStarted: false });
  const { request, answer } = answerLater<Answer>();
  getPushes.mockImplementationOnce(request);

  const startUp = dispatch(passOverOldPushes());
  const handled = handlePubNubMessage(renamed('Ann'));
  expect(names).toEqual([]);
  answer(first);
  await Promise.all([startUp, handled]);

  expect(names).toEqual(['Ann']);
});

test('when the start-up could not read the old pushes, they are passed over before the first new one', async () => {
  const { dispatch, getPushes, names, syncPushHistory } = startDispatcher({ isStarted: false });
  getPushes.mockRejectedValueOnce({ code: 'unknown_error' });
  await dispatch(passOverOldPushes());
  getPushes.mockResolvedValueOnce(answerWith(renamed('Old'))).mockResolvedValueOnce(answerWith(renamed('Ann')));

  await syncPushHistory();

  expect(names).toEqual(['Ann']);
});

test('a log-out during the start-up ends it: its push does not act, and no more is asked for', async () => {
  const { getPushes, handlePubNubMessage, names } = startDispatcher({ isStarted: false });
  const { request, refuse } = answerLater<Answer>();
  getPushes.mockImplementationOnce(request);

  const handled = handlePubNubMessage(renamed('Ann'));
  cancelAllRequests();
  refuse({ code: 'request-aborted' });
  await handled;

  expect(getPushes).toHaveBeenCalledOnce();
  expect(names).toEqual([]);
});
