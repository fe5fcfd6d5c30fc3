import { beforeEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { rootApiClient } from '../http/clients.ts';
import { setCalls } from '../sip/actions.ts';
import { handlePowerDialerCallEnd } from '../sip/callEnd.ts';
import { updateUserData } from '../user/state.ts';
import { powerDialerApi, refetchNextProspect } from './api.ts';
import { DEFAULT_CAMPAIGN_FILTERS, toCampaignListRequest } from './campaignList.ts';
import { confirmLock, dialProspect } from './operations.ts';
import { selectPowerDialerPhase } from './phase.ts';
import { endCampaignSession, setCallDropped, setWrapUp, startCampaignSession } from './state.ts';

const { endpoints } = powerDialerApi;
const request = vi.spyOn(rootApiClient, 'request');
const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

const campaignId = 'spring';
const reference = { campaignId, prospectId: 'ann' };
const ann = { id: 'ann', phoneNumber: '+33612345678', maxCallAttempts: 3 };
const bob = { id: 'bob', phoneNumber: '+33698765432' };
const lists = ['', 'spr'].map((search) => toCampaignListRequest({ ...DEFAULT_CAMPAIGN_FILTERS, search }));

/** Loads two lists that both show the campaign, and starts it. The service answers with `firstAnswer`. */
async function startCampaign(firstAnswer: unknown = { prospect: ann }) {
  const { dispatch, getState } = createTestStore();
  request.mockImplementation(async () => ({ campaigns: [{ id: campaignId, totalProspects: 5 }] }));
  for (const list of lists) await dispatch(endpoints.getCampaignsList.initiate(list));
  request.mockResolvedValue(firstAnswer);
  dispatch(startCampaignSession({ campaignId, campaignName: 'Spring' }));
  await dispatch(endpoints.getNextProspect.initiate({ campaignId }));
  return {
    dispatch,
    getState,
    getPhase: () => selectPowerDialerPhase(getState()),
    getCards: () =>
      lists.map((list) => endpoints.getCampaignsList.select(list)(getState()).data?.pages[0]?.campaigns[0]),
  };
}

beforeEach(() => {
  request.mockReset();
  toastNotifications.reset();
});

test.each([
  { cause: 'a skip', moveOn: endpoints.skipProspect.initiate(reference) },
  { cause: 'a lost lock', moveOn: refetchNextProspect(campaignId) },
])('after $cause, a call to the prospect before is an ordinary call', async ({ moveOn }) => {
  const { dispatch, getState, getPhase } = await startCampaign();
  dispatch(dialProspect({ ...ann, categoryId: 'office' }));
  request.mockResolvedValue({ prospect: bob });
  dispatch(moveOn as ReturnType<typeof refetchNextProspect>);
  await expect.poll(getPhase).toMatchObject({ status: 'READY', prospectId: 'bob' });

  dispatch(setCalls([callFromAnn('ann', { originator: 'local' })]));
  dispatch(handlePowerDialerCallEnd({ idTransaction: 'ann-transaction', idWebRTC: 'ann', cause: 'Terminated' }));

  expect(getPhase()).toMatchObject({ status: 'READY', prospectId: 'bob' });
  expect(getState().sip.dataCalls[0]?.statuses.view).toBe('completed');
});

test.each([
  { callOutcome: 'LOST', callAttempts: 0, totalProspectsCalled: 1, totalProspectsCompleted: 1 },
  { callOutcome: 'UNDECIDED', callAttempts: 0, totalProspectsCalled: 1, totalProspectsCompleted: 0 },
  { callOutcome: 'UNDECIDED', callAttempts: 1, totalProspectsCalled: 0, totalProspectsCompleted: 0 },
  { callOutcome: 'UNDECIDED', callAttempts: 2, totalProspectsCalled: 0, totalProspectsCompleted: 1 },
] as const)(
  '$callOutcome after $callAttempts of 3 attempts is counted in every list at once, until it is refused',
  async ({ callOutcome, callAttempts, ...counters }) => {
    const { dispatch, getCards } = await startCampaign({ prospect: { ...ann, callAttempts } });
    const outcome = answerLater<never>();
    request.mockImplementation(outcome.request);

    void dispatch(endpoints.logCallOutcome.initiate({ ...reference, callOutcome, salesPitch: 'NOT_ARGUED' }));
    await expect.poll(() => request.mock.lastCall?.[0].url).toMatch(/log-outcome/);
    expect(getCards()).toMatchObject([counters, counters]);

    outcome.refuse({ code: 'campaign-not-active', status: 209 });
    await expect.poll(shownMessages).toHaveLength(1);
    const before = { totalProspectsCalled: 0, totalProspectsCompleted: 0 };
    expect(getCards()).toMatchObject([before, before]);
  },
);

test.each([
  { answer: {}, toasts: 0 },
  { answer: null, toasts: 1 },
  { answer: '<html>Bad gateway</html>', toasts: 1 },
  { answer: { prospect: 'ann' }, toasts: 1 },
  { answer: { prospect: { phoneNumber: '+33612345678' } }, toasts: 1 },
])('the answer $answer in place of a prospect ends the session with $toasts toasts', async ({ answer, toasts }) => {
  const { getPhase } = await startCampaign(answer);
  await expect.poll(getPhase).toEqual({ status: 'IDLE' });
  expect(shownMessages()).toHaveLength(toasts);
});

test('a prospect with damaged fields can still be called', async () => {
  const damage = { firstName: null, callAttempts: {}, customFields: [null, { name: 'Town' }], previousOutcomes: 7 };
  const { getPhase } = await startCampaign({ prospect: { ...ann, ...damage } });
  expect(getPhase()).toMatchObject({
    status: 'READY',
    prospect: { firstName: '', callAttempts: 0, customFields: [{ name: 'Town', value: '' }], previousOutcomes: [] },
  });
});

test('a prospect is called with the calling code, though the number is kept as it is dialled at home', async () => {
  const { dispatch, getPhase } = await startCampaign({ prospect: { ...ann, phoneNumber: '06 12 34 56 78' } });
  dispatch(updateUserData({ countryIsoCode: 'FR' }));
  expect(getPhase()).toMatchObject({ prospect: ann });
});

test('skipping the last prospect says so, and ends the session', async () => {
  const { dispatch, getPhase } = await startCampaign();
  request.mockResolvedValue({});
  await dispatch(endpoints.skipProspect.initiate(reference));
  await expect.poll(getPhase).toEqual({ status: 'IDLE' });
  expect(shownMessages()).toEqual(['There are no prospects left to call in this campaign.']);
});

test.each([
  { end: 'there is no next prospect', leave: refetchNextProspect(campaignId) },
  { end: 'the last prospect is skipped', leave: endpoints.skipProspect.initiate(reference) },
  { end: 'the user stops it', leave: endpoints.releaseProspectLock.initiate(reference) },
])('when $end, a campaign also counts the prospects who did not answer', async ({ leave }) => {
  const { dispatch, getCards } = await startCampaign();
  const counters = { totalProspectsCalled: 5, totalProspectsCompleted: 5 };
  let isLeft = false;
  request.mockImplementation(async ({ url }) => {
    if (url?.endsWith('campaign/list')) return { campaigns: [{ id: campaignId, ...(isLeft && counters) }] };
    await new Promise(setImmediate);
    isLeft = true;
    return {};
  });
  dispatch(leave as ReturnType<typeof refetchNextProspect>);
  await expect.poll(getCards).toMatchObject([counters, counters]);
});

test('the service is asked for the prospect again only when the last extension is older than a lock lasts', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const { dispatch, getPhase } = await startCampaign();
  const passMinutes = (minutes: number) => vi.setSystemTime(Date.now() + minutes * 60_000);
  passMinutes(1.9);
  expect(dispatch(confirmLock())).toBe(true);
  await dispatch(endpoints.heartbeatProspectLock.initiate(reference));
  passMinutes(1.9);
  expect(dispatch(confirmLock())).toBe(true);

  passMinutes(0.2);
  dispatch(setCallDropped());
  request.mockResolvedValue({ prospect: bob });
  expect(dispatch(confirmLock())).toBe(false);
  await expect.poll(getPhase).toMatchObject({ status: 'READY', prospectId: 'bob' });
  vi.useRealTimers();
});

test('the outcome of a call is saved after a sleep too, since the lock is taken again', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const { dispatch } = await startCampaign();
  vi.setSystemTime(Date.now() + 600_000);
  request.mockClear();
  await dispatch(endpoints.logCallOutcome.initiate({ ...reference, callOutcome: 'LOST', salesPitch: 'NOT_ARGUED' }));
  expect(request.mock.calls.slice(0, 2)).toMatchObject([
    [{ url: 'mobile/power-dialer/prospect/get-next' }],
    [{ url: 'mobile/power-dialer/call/log-outcome' }],
  ]);
  vi.useRealTimers();
});

test.each([
  { failure: { code: 'prospect-not-locked-by-caller', status: 209 }, toasts: 0 },
  { failure: { code: 'unknown-error' }, toasts: 1 },
])('a stop ends the session also when all requests fail with $failure', async ({ failure, toasts }) => {
  const { dispatch, getState, getPhase } = await startCampaign();
  request.mockRejectedValue(failure);
  await dispatch(endpoints.releaseProspectLock.initiate(reference));
  expect(getPhase()).toEqual({ status: 'IDLE' });
  await expect
    .poll(() => lists.every((list) => endpoints.getCampaignsList.select(list)(getState()).isError))
    .toBe(true);
  expect(shownMessages()).toHaveLength(toasts);
});

test('after a stop, a late answer to an outcome leaves the wrap-up of the next session alone', async () => {
  const { dispatch, getState } = await startCampaign();
  const outcome = answerLater<unknown>();
  request.mockImplementation(outcome.request);
  const logging = dispatch(
    endpoints.logCallOutcome.initiate({ ...reference, callOutcome: 'LOST', salesPitch: 'NOT_ARGUED' }),
  );
  dispatch(endCampaignSession());
  dispatch(startCampaignSession({ campaignId, campaignName: 'Spring' }));
  const wrapUp = { callIdentifier: 'next-call', phoneNumber: bob.phoneNumber, durationSeconds: 9 };
  dispatch(setWrapUp(wrapUp));

  outcome.answer({});
  await logging;
  await new Promise(setImmediate);
  expect(getState().powerDialer.session?.wrapUp).toEqual(wrapUp);
});

test('an answer that comes after the end of the session takes no new lock', async () => {
  const { dispatch } = await startCampaign();
  request.mockClear();
  const logging = dispatch(endpoints.logInvalidNumber.initiate(reference));
  dispatch(endCampaignSession());
  await logging;
  await new Promise(setImmediate);
  expect(request.mock.calls.map(([{ url }]) => url)).toEqual(['mobile/power-dialer/call/log-invalid-number']);
});

test.each([
  { change: 'logCallAttempt', isAnswerLost: false },
  { change: 'logCallOutcome', isAnswerLost: false },
  { change: 'logCallOutcome', isAnswerLost: true },
  { change: 'logInvalidNumber', isAnswerLost: false },
] as const)(
  'the history shows what $change has saved (answer lost: $isAnswerLost)',
  async ({ change, isAnswerLost }) => {
    const { dispatch, getState } = await startCampaign();
    const call = { ...reference, callId: 'call' };
    let notes = '';
    request.mockImplementation(async ({ url }) => {
      if (url?.endsWith('call/log')) return { prospectNote: notes };
      if (url?.endsWith('get-history')) return { history: [{ callAttemptId: '1', notes }] };
      if (url?.includes('call/log-')) notes = 'Saved';
      return isAnswerLost ? Promise.reject({ code: 'unknown_error' }) : {};
    });
    const { getCallLogDetails, getProspectHistory } = endpoints;
    await Promise.all([dispatch(getCallLogDetails.initiate(call)), dispatch(getProspectHistory.initiate(reference))]);

    const report = {
      ...call,
      callTransactionId: 'transaction',
      callOutcome: 'LOST',
      salesPitch: 'NOT_ARGUED',
    } as const;
    await dispatch(endpoints[change].initiate(report) as ReturnType<typeof endpoints.logCallOutcome.initiate>);

    await expect.poll(() => getCallLogDetails.select(call)(getState()).data?.prospectNote).toBe('Saved');
    await expect.poll(() => getProspectHistory.select(reference)(getState()).data?.history?.[0]?.notes).toBe('Saved');
  },
);
