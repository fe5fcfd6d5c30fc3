/*
 * Plays out a warm transfer: the user speaks with Ann, asks for Bob, and then completes the
 * transfer, gives it up or loses a party. Requests to the service are stubbed and its pushes are
 * dispatched by hand, so that answers and pushes can come in either order or an answer can get
 * lost. The session `ann` keeps one record in `dataCalls[0]`: it takes on Bob's number, while an
 * entry for Ann waits under `ann-call`. When the transfer ends, the record gets Ann's details back
 * and the waiting entry goes.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { callFromAnn } from '#testing/calls.ts';
import { ownNumber } from '#testing/conversations.ts';
import { createTestStore, type TestStoreOptions } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { setAllCategories } from '../categories/state.ts';
import { pubNubMessageHandlerVoipCallTransfer } from '../push/handlers/calls.ts';
import { setCallHoldStatus, setCallMuteStatus, setCallWebRtcStatus } from './callRecords.ts';
import { requestCallTransfer } from './callTransfer.ts';
import { abortWarmTransfer, closeTransferOfCall, finishWarmTransfer } from './warmTransfer.ts';

const transfer = { transferCallId: 'transfer' };
/** The push that tells how far the call to Bob got. */
const tell = (status: 'START' | 'ANSWERED' | 'END') =>
  pubNubMessageHandlerVoipCallTransfer({ callId: transfer.transferCallId, status });
const toBob = {
  categoryId: 'office',
  calleeNumber: '+33698765432',
  transferredCallId: 'ann-call',
  isWarmTransfer: true,
};
const withAnn = callFromAnn('ann', { statuses: { webRTC: 'active' }, timestamps: { callAnswered: 2000 } });

const success = 'Call transfer initiated successfully.';
const failure = 'The call transfer was unsuccessful. Please, try again.';

const succeed = () => Promise.resolve();
/**
 * A refusal is a clear no from the service. `noAnswer` below leaves open whether the request was
 * carried out, and the tests expect the two to be handled differently.
 */
const refusal = { code: 'internal.error', status: 209 };
const refuse = () => Promise.reject(refusal);

/**
 * Stubs given here replace the default, in which the request for a transfer succeeds at once.
 */
function createStore(voipService: NonNullable<TestStoreOptions['services']>['voipService'] = {}) {
  const store = createTestStore({
    state: { sip: { dataCalls: [withAnn] } },
    services: { voipService: { initiateCallTransfer: () => Promise.resolve(transfer), ...voipService } },
  });
  store.dispatch(setAllCategories([ownNumber]));
  return store;
}
type Store = ReturnType<typeof createStore>;

const getCall = (store: Store) => store.getState().sip.dataCalls[0];
const getWaitingParty = (store: Store) => store.getState().sip.warmTransferTransferableCalls.byCallIds['ann-call'];
const getToasts = () => toastNotifications.getState().toasts.map(({ message }) => message);

async function speakWithBob(store: Store) {
  await store.dispatch(requestCallTransfer(toBob));
  await store.dispatch(tell('START'));
  await store.dispatch(tell('ANSWERED'));
}

/** The user speaks with Ann again, as before the transfer. */
function expectAnnIsBack(store: Store) {
  expect(getWaitingParty(store)).toBeUndefined();
  expect(getCall(store)).toMatchObject({
    ids: { webRTC: 'ann', callTransfer: '' },
    originator: 'remote',
    phoneNumbers: withAnn.phoneNumbers,
    timestamps: withAnn.timestamps,
    statuses: { webRTC: 'active', callInitialising: 'initialised', view: 'default' },
  });
  expect(getCall(store)?.metaData?.transferType).toBeUndefined();
}

// The toasts live outside the store, so those of one test would show up in the next.
beforeEach(() => toastNotifications.reset());

test('the user speaks with Bob while Ann waits', async () => {
  const store = createStore();
  await store.dispatch(requestCallTransfer(toBob));
  // Ann's details move to the waiting entry, already held and minimised, while the record of the
  // session turns into an outgoing call to Bob. That record stays `initialising` until the START
  // push.
  expect(getWaitingParty(store)).toMatchObject({
    phoneNumbers: withAnn.phoneNumbers,
    statuses: { webRTC: 'waiting', featureHold: 'held', view: 'minimized' },
    metaData: { transferType: 'transferable' },
  });
  expect(getCall(store)).toMatchObject({
    ids: { webRTC: 'ann' },
    originator: 'local',
    phoneNumbers: { local: '+33170000000', remote: '+33698765432' },
    statuses: { webRTC: 'waiting', callInitialising: 'initialising' },
    metaData: { transferType: 'transferee' },
  });

  await store.dispatch(tell('START'));
  expect(getCall(store)?.statuses).toMatchObject({ webRTC: 'ringing_180', callInitialising: 'initialised' });
  await store.dispatch(tell('ANSWERED'));
  // `unhold` and `unmute` are wishes for the engine to carry out, not results: the session has to
  // carry sound again once Bob is there.
  expect(getCall(store)?.statuses).toMatchObject({
    webRTC: 'active',
    featureUnHold: 'unhold',
    featureUnMute: 'unmute',
  });
});

test.each([{ pushed: ['START', 'ANSWERED', 'END'] }, { pushed: ['END'] }] as const)(
  'a transfer that ends before its request is answered leads back to Ann: $pushed',
  async ({ pushed }) => {
    const { request, answer } = answerLater<typeof transfer>();
    const store = createStore({ initiateCallTransfer: request });
    const asking = store.dispatch(requestCallTransfer(toBob));
    // Dispatched without waiting, since the request is still open. The full series must lead back
    // to Ann even before the answer; for END alone this is expected once the answer is in.
    const steps = pushed.map((step) => store.dispatch(tell(step)));
    if (steps.length > 1) {
      await Promise.all(steps);
      expectAnnIsBack(store);
    }
    answer(transfer);
    await Promise.all([asking, ...steps]);
    expectAnnIsBack(store);
    expect(getToasts()).toEqual(['Transferee is not answering. Please try again.']);
  },
);

const noAnswer = { code: 'unknown_error' };

// Pushes that come before the failure let the request succeed. After it, the caller has already
// been told of the failure, yet the transfer is still shown. In the last row START comes after
// ANSWERED and must not set the call back to ringing.
test.each([
  { pushed: ['START', 'ANSWERED'], moment: 'before the failure shows', outcome: 'fulfilled' },
  { pushed: ['START', 'ANSWERED'], moment: 'after it', outcome: 'rejected' },
  { pushed: ['ANSWERED', 'START'], moment: 'after it', outcome: 'rejected' },
] as const)('when the answer is lost, $pushed $moment show the transfer: $outcome', async (row) => {
  const { request, refuse } = answerLater<typeof transfer>();
  const store = createStore({ initiateCallTransfer: request });
  // `allSettled` takes in the rejection, so the outcome can be awaited more than once and is not
  // reported as unhandled.
  const outcome = Promise.allSettled([store.dispatch(requestCallTransfer(toBob))]);
  const fail = async () => {
    refuse(noAnswer);
    await outcome;
  };
  if (row.moment === 'after it') await fail();
  for (const step of row.pushed) await store.dispatch(tell(step));
  await fail();

  expect(await outcome).toMatchObject([{ status: row.outcome }]);
  expect(getCall(store)).toMatchObject({
    ids: { callTransfer: 'transfer' },
    phoneNumbers: { remote: '+33698765432' },
    statuses: { webRTC: 'active', callInitialising: 'initialised' },
  });
  expect(getWaitingParty(store)).toBeDefined();
  expect(store.getState().sip.statuses.statusInitiateCallTransfer).toBe('SUCCEEDED');
});

test('the transfer of a call that has gone on hold meanwhile is shown, and can be given up', async () => {
  const { request, answer } = answerLater<typeof transfer>();
  const store = createStore({ initiateCallTransfer: request, cancelWarmCallTransfer: succeed });
  const asking = store.dispatch(requestCallTransfer(toBob));
  store.dispatch(setCallHoldStatus({ propCallIdWebRTC: 'ann', propCallStatusFeatureHold: 'held' }));
  answer(transfer);
  await asking;

  expect(getCall(store)?.phoneNumbers.remote).toBe('+33698765432');
  await store.dispatch(abortWarmTransfer({ ...transfer, shouldEndAllTransferCalls: false }));
  expectAnnIsBack(store);
});

test('a refused transfer changes no call, and the caller hears why', async () => {
  const store = createStore({ initiateCallTransfer: refuse });
  await expect(store.dispatch(requestCallTransfer(toBob))).rejects.toEqual(refusal);
  // A push for the refused transfer must change nothing. `toBe` compares identity, so even an
  // equal copy of the record would fail.
  await store.dispatch(tell('START'));
  expect(getCall(store)).toBe(withAnn);
  expect(store.getState().sip.statuses.statusInitiateCallTransfer).toBe('FAILED');
});

test('an answer without the id of the transfer fails, and the user stays with Ann', async () => {
  // The service answers, but without the id there is nothing to complete or cancel later, so this
  // counts as a failure.
  const store = createStore({ initiateCallTransfer: () => Promise.resolve({}) });
  await expect(store.dispatch(requestCallTransfer(toBob))).rejects.toMatchObject({ code: 'unknown_error' });
  expect(getCall(store)).toBe(withAnn);
});

test('when Bob does not answer, the user is back with Ann, and told so once', async () => {
  const store = createStore();
  await store.dispatch(requestCallTransfer(toBob));
  await store.dispatch(tell('START'));
  await store.dispatch(tell('END'));
  // The repeated push finds no transfer any more, so there is one toast and not two.
  await store.dispatch(tell('END'));
  expectAnnIsBack(store);
  expect(getToasts()).toEqual(['Transferee is not answering. Please try again.']);
});

test('Ann hears a user who was muted when Bob left', async () => {
  const store = createStore();
  await speakWithBob(store);
  // Muted while speaking with Bob. The return to Ann has to ask for unmuting, or she would not
  // hear the user.
  store.dispatch(setCallMuteStatus({ propCallIdWebRTC: 'ann', propCallStatusFeatureMute: 'muted' }));
  await store.dispatch(tell('END'));
  expect(getCall(store)?.statuses.featureUnMute).toBe('unmute');
});

test('completing the transfer ends the call here, under the name of Ann', async () => {
  const store = createStore({ completeWarmCallTransfer: succeed });
  await speakWithBob(store);
  await store.dispatch(finishWarmTransfer(transfer));
  // `terminate` asks the engine to end the session. Ann's number is back on the record, so the
  // ended call is kept as hers.
  expect(getCall(store)).toMatchObject({ phoneNumbers: withAnn.phoneNumbers, statuses: { webRTC: 'terminate' } });
  expect(getWaitingParty(store)).toBeUndefined();
  expect(getToasts()).toEqual([success]);
});

test('a session that the service ends before it confirms the transfer stays ended', async () => {
  const { request, answer } = answerLater<void>();
  const store = createStore({ completeWarmCallTransfer: request });
  await speakWithBob(store);
  const finishing = store.dispatch(finishWarmTransfer(transfer));
  // The session ends while the completion is still open. Writing `terminate` after the answer
  // would turn an ended call back into one that waits to be ended.
  store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: 'ann', propCallStatusWebRTC: 'terminated' }));
  answer();
  await finishing;
  expect(getCall(store)).toMatchObject({ phoneNumbers: withAnn.phoneNumbers, statuses: { webRTC: 'terminated' } });
});

test.each([
  { next: 'the repeated request succeeds', repeat: succeed, status: 'terminate', toasts: [success] },
  {
    next: 'the repeated request is lost too',
    repeat: () => Promise.reject(noAnswer),
    status: 'active',
    toasts: [failure],
  },
  { next: 'the call ends by itself', repeat: refuse, endsCall: true, status: 'terminated', toasts: [] },
])('when the answer to the completion is lost, and $next, the call is $status', async (row) => {
  // The first request is lost and later ones run `row.repeat`, so the rows differ in what comes
  // after that loss.
  const completeWarmCallTransfer = vi.fn(row.repeat).mockRejectedValueOnce(noAnswer);
  const store = createStore({ completeWarmCallTransfer });
  await speakWithBob(store);
  const finishing = store.dispatch(finishWarmTransfer(transfer));
  // This happens before `finishing` is awaited. A refusal of the repeated request then concerns a
  // call that is over, and no toast is shown.
  if (row.endsCall) {
    store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: 'ann', propCallStatusWebRTC: 'terminated' }));
    store.dispatch(closeTransferOfCall({ propCallIdWebRTC: 'ann' }));
  }
  await finishing;
  expect(getCall(store)?.statuses.webRTC).toBe(row.status);
  expect(getToasts()).toEqual(row.toasts);
});

test('a call that ends while Bob is asked stays on record as the one with Ann', async () => {
  const store = createStore();
  await store.dispatch(requestCallTransfer(toBob));
  store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: 'ann', propCallStatusWebRTC: 'terminated' }));
  // Closing follows the end of the session: Ann's numbers and times return, but `terminated` stays
  // and is not replaced by the status from before the transfer.
  store.dispatch(closeTransferOfCall({ propCallIdWebRTC: 'ann' }));
  expect(getCall(store)).toMatchObject({
    phoneNumbers: withAnn.phoneNumbers,
    timestamps: withAnn.timestamps,
    statuses: { webRTC: 'terminated' },
  });
  expect(getWaitingParty(store)).toBeUndefined();
});

test.each([
  { order: 'the push, then the answer' },
  { order: 'the answer, then the push' },
  { order: 'the push, and the answer is lost', repeat: refuse },
  { order: 'the repeated request, then the push, and the answer is lost', repeat: succeed },
])('a transfer that the user gives up leads back to Ann, without a word of Bob: $order', async (row) => {
  const { order, repeat = refuse } = row;
  const { request, answer, refuse: lose } = answerLater<void>();
  // The first cancellation waits for `answer` or `lose`; a repeated one runs `repeat`, which
  // refuses unless the row says otherwise.
  const store = createStore({ cancelWarmCallTransfer: vi.fn(repeat).mockImplementationOnce(request) });
  await speakWithBob(store);

  const aborting = store.dispatch(abortWarmTransfer({ ...transfer, shouldEndAllTransferCalls: false }));
  // The wording of `order` steers the test: rows one and three begin with the push, and rows three
  // and four end with `lost`. Changing a title can change the steps.
  if (order.startsWith('the push')) await store.dispatch(tell('END'));
  if (order.endsWith('lost')) lose(noAnswer);
  else answer();
  await aborting;
  // For rows one and three this is a second END, for the others the first. After the user's own
  // cancellation, neither may say that Bob did not answer.
  await store.dispatch(tell('END'));

  expectAnnIsBack(store);
  expect(getToasts()).toEqual([]);
});

test('ending both calls hangs up on Ann too', async () => {
  const store = createStore({ cancelWarmCallTransfer: succeed });
  await store.dispatch(requestCallTransfer(toBob));
  // `shouldEndAllTransferCalls` decides what follows a cancellation: `false` returns to Ann,
  // `true` asks to end her call as well.
  await store.dispatch(abortWarmTransfer({ ...transfer, shouldEndAllTransferCalls: true }));
  expect(getCall(store)).toMatchObject({ phoneNumbers: withAnn.phoneNumbers, statuses: { webRTC: 'terminate' } });
});

test.each([
  {
    wish: 'complete',
    operation: finishWarmTransfer(transfer),
    toast: failure,
  },
  {
    wish: 'cancel',
    operation: abortWarmTransfer({ ...transfer, shouldEndAllTransferCalls: true }),
    toast: 'Cancelling warm transfer failed. Please try again.',
  },
])('a transfer that the service did not $wish goes on', async ({ operation, toast }) => {
  const store = createStore({ completeWarmCallTransfer: refuse, cancelWarmCallTransfer: refuse });
  await speakWithBob(store);
  // Kept to compare by identity: a failed request must leave the very same array, and so the same
  // records.
  const before = store.getState().sip.dataCalls;
  await store.dispatch(operation);
  expect(store.getState().sip.dataCalls).toBe(before);
  expect(getWaitingParty(store)).toBeDefined();
  expect(getToasts()).toEqual([toast]);
});
