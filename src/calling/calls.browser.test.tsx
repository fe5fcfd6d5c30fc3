import { beforeEach, expect, test, vi } from 'vitest';
import {
  setCallDTMFStatus,
  setCallDTMFValue,
  setCallHoldStatus,
  setCallMuteStatus,
  setCallUnHoldStatus,
  setCallWebRtcStatus,
} from '#core/sip/callRecords.ts';
import { SipStatus } from '#core/sip/connectionTypes.ts';
import { CallDTMFStatus, CallHoldStatus, CallMuteStatus, CallUnHoldStatus, CallWebRTCStatus } from '#core/sip/types.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { renderApp } from '../app/renderApp.tsx';
import { createCallingUser } from '../testing/callingUser.ts';
import { measureVolume, startPhone } from '../testing/phone.ts';
import { createSipNetwork } from '../testing/sipNetwork.ts';
import { MediaPipelineProvider } from './audio/MediaPipelineProvider.tsx';
import { useSip } from './useSip.ts';

const { RINGING_180, ANSWER, ACTIVE, WAITING, REJECT, REJECTED, BUSY, TERMINATE, TERMINATED, FAILED } =
  CallWebRTCStatus;

const ANN = '33612345678';
const AUDIBLE = 0.01;
const SILENT = 0.001;

function Calls() {
  useSip();
  return null;
}

/** A signed-in user, and Ann's phone. */
async function startCalls() {
  const network = createSipNetwork();
  const user = createCallingUser(['one.example', 'two.example']);
  const getUserMedia = vi.spyOn(navigator.mediaDevices, 'getUserMedia');
  const { store, unmount } = await renderApp(
    <MediaPipelineProvider>
      <Calls />
    </MediaPipelineProvider>,
    { services: user.services },
  );
  user.signIn(store);
  const ann = await startPhone(ANN);

  const getCall = (transactionId: string) =>
    store.getState().sip.dataCalls.find(({ ids }) => ids.transaction === transactionId);
  const getId = (transactionId: string) => getCall(transactionId)?.ids.webRTC ?? '';
  const expectStatus = (transactionId: string, status: CallWebRTCStatus) =>
    expect.poll(() => getCall(transactionId)?.statuses.webRTC).toBe(status);
  const ask = (transactionId: string, propCallStatusWebRTC: CallWebRTCStatus) =>
    store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: getId(transactionId), propCallStatusWebRTC }));

  return {
    ...{ network, user, store, unmount, ann, getUserMedia, getCall, getId, expectStatus, ask },

    hold: (transactionId: string) =>
      store.dispatch(
        setCallHoldStatus({
          propCallIdWebRTC: getId(transactionId),
          propCallStatusFeatureHold: CallHoldStatus.HOLD,
        }),
      ),
    unhold: (transactionId: string) =>
      store.dispatch(
        setCallUnHoldStatus({
          propCallIdWebRTC: getId(transactionId),
          propCallStatusFeatureUnHold: CallUnHoldStatus.UNHOLD,
        }),
      ),

    async callAnn() {
      await user.callNumber(store, ANN);
      await expect.poll(() => ann.calls.length).toBe(1);
      ann.answer();
      await expectStatus(`to ${ANN}`, ACTIVE);
      return `to ${ANN}`;
    },

    async takeCallFromAnn(transactionId: string) {
      await user.announceCall(store, transactionId);
      await expect.poll(() => store.getState().sip.statuses.statusSIP).toBe(SipStatus.REGISTERED);
      ann.call(transactionId);
      await expectStatus(transactionId, RINGING_180);
      ask(transactionId, ANSWER);
      await expectStatus(transactionId, ACTIVE);
      await expect.poll(() => ann.calls[0]?.session.startTime).toBeInstanceOf(Date);
    },

    expectIdle: () =>
      expect.poll(() => store.getState().sip.statuses.statusSIP, { timeout: 5000 }).toBe(SipStatus.IDLE),

    async expectClosedMicrophone() {
      const streams = await Promise.all(getUserMedia.mock.results.map(({ value }) => value as Promise<MediaStream>));
      expect(streams.flatMap((stream) => stream.getTracks()).map(({ readyState }) => readyState)).toEqual(['ended']);
    },
  };
}

const getToasts = () => toastNotifications.getState().toasts.map(({ heading }) => heading);

beforeEach(() => {
  toastNotifications.reset();
  return () => void vi.restoreAllMocks();
});

test('both parties hear each other until the user hangs up', async () => {
  const { network, ann, callAnn, getId, ask, expectIdle, expectClosedMicrophone } = await startCalls();
  const call = await callAnn();

  const loudspeaker = document.querySelector<HTMLAudioElement>(`[id="SIPAudio-${getId(call)}"]`);
  await expect.poll(() => measureVolume(loudspeaker?.srcObject)).toBeGreaterThan(AUDIBLE);
  await expect.poll(() => measureVolume(ann.calls[0]?.heard)).toBeGreaterThan(AUDIBLE);
  expect(loudspeaker?.paused).toBe(false);

  ask(call, TERMINATE);
  await expect.poll(() => ann.calls[0]?.end).toMatchObject({ originator: 'remote' });
  expect(network.messages.find((message) => message.startsWith('BYE'))).toContain(
    'Reason: SIP ;cause=200; text="Normal Clearing"',
  );
  await expectClosedMicrophone();
  await expectIdle();
});

test('a call that arrives is answered, told to the service, and stays on the screen after its end', async () => {
  const { user, ann, takeCallFromAnn, expectStatus, getCall } = await startCalls();
  await takeCallFromAnn('from Ann');
  ann.calls[0]?.session.terminate({ statusCode: 200, reasonPhrase: 'Normal Clearing' });

  await expectStatus('from Ann', TERMINATED);
  expect(getCall('from Ann')?.statuses.view).toBe('completed');
  const { reportIncomingCallState } = user.services.callStateReportingService;
  expect(reportIncomingCallState.mock.calls.map(([{ callState }]) => callState)).toEqual([
    'SIP_REGISTERED',
    'SHOWN',
    'ACCEPTED',
    'CALL_QUALITY',
  ]);
});

test('on hold and muted, the other party hears nothing', async () => {
  const { store, ann, callAnn, getId, getCall, hold, unhold } = await startCalls();
  const call = await callAnn();
  const getVolume = () => measureVolume(ann.calls[0]?.heard);
  await expect.poll(getVolume).toBeGreaterThan(AUDIBLE);

  hold(call);
  await expect.poll(() => getCall(call)?.statuses).toMatchObject({ webRTC: WAITING, featureHold: CallHoldStatus.HELD });
  await expect.poll(getVolume).toBeLessThan(SILENT);

  // Faster than the parties can agree on it.
  for (const change of [unhold, hold, unhold]) {
    change(call);
    await Promise.resolve();
  }
  await expect.poll(getVolume).toBeGreaterThan(AUDIBLE);
  expect(getCall(call)?.statuses).toMatchObject({ webRTC: ACTIVE, featureUnHold: CallUnHoldStatus.UNHELD });

  store.dispatch(setCallMuteStatus({ propCallIdWebRTC: getId(call), propCallStatusFeatureMute: CallMuteStatus.MUTE }));
  await expect.poll(() => getCall(call)?.statuses.featureMute).toBe(CallMuteStatus.MUTED);
  await expect.poll(getVolume).toBeLessThan(SILENT);
});

test('a call outlives a party who refuses to be put on hold', async () => {
  const { network, ann, callAnn, expectStatus, hold, unhold } = await startCalls();
  const call = await callAnn();
  const getVolume = () => measureVolume(ann.calls[0]?.heard);
  await expect.poll(getVolume).toBeGreaterThan(AUDIBLE);

  network.refusesChanges = true;
  hold(call);
  await expectStatus(call, WAITING);
  await expect.poll(getVolume).toBeLessThan(SILENT);
  unhold(call);
  await expectStatus(call, ACTIVE);
  await expect.poll(getVolume).toBeGreaterThan(AUDIBLE);
});

test('a second call puts the first on hold, and a third finds the line busy', async () => {
  const { user, store, ann, callAnn, takeCallFromAnn, expectStatus, getCall, unhold } = await startCalls();
  const first = await callAnn();
  await takeCallFromAnn('second');
  await expect.poll(() => getCall(first)?.statuses.featureHold).toBe(CallHoldStatus.HELD);

  await user.announceCall(store, 'third');
  ann.call('third');
  await expectStatus('third', BUSY);
  await expect.poll(() => ann.calls[0]?.end?.cause).toBe('Busy');

  unhold(first);
  await expectStatus(first, ACTIVE);
  await expectStatus('second', WAITING);
});

test('a call rings when it arrives before its push, and can be refused', async () => {
  const { user, store, ann, callAnn, expectStatus, ask } = await startCalls();
  await callAnn();
  ann.call('early');
  await user.announceCall(store, 'early');
  await expectStatus('early', RINGING_180);

  ask('early', REJECT);
  await expectStatus('early', REJECTED);
  await expect.poll(() => ann.calls[0]?.end?.cause).toBe('Busy');
});

test('a caller who gives up ends the ringing', async () => {
  const { user, store, ann, expectStatus, expectIdle } = await startCalls();
  await user.announceCall(store, 'call');
  await expect.poll(() => store.getState().sip.statuses.statusSIP).toBe(SipStatus.REGISTERED);
  ann.call('call');
  await expectStatus('call', RINGING_180);
  ann.calls[0]?.session.terminate({ statusCode: 200, reasonPhrase: 'Normal Clearing' });
  await expectStatus('call', TERMINATED);
  await expectIdle();
});

test.each([
  { answer: 486, heading: 'Line is busy', status: TERMINATED },
  { answer: 480, heading: 'Number is unavailable', status: TERMINATED },
  { answer: 404, heading: 'Number not found', status: TERMINATED },
  { answer: 484, heading: 'Number not found', status: TERMINATED },
  { answer: 603, heading: undefined, status: TERMINATED },
  { answer: 607, heading: 'Call could not be connected', status: FAILED },
  { answer: 500, heading: 'Call failed', status: FAILED },
])('a call refused with $answer ends $status, with the toast $heading', async ({ answer, heading, status }) => {
  const { user, store, ann, expectStatus, expectClosedMicrophone } = await startCalls();
  await user.callNumber(store, ANN);
  await expect.poll(() => ann.calls.length).toBe(1);
  ann.calls[0]?.session.terminate({ statusCode: answer, reasonPhrase: 'No' });

  await expectStatus(`to ${ANN}`, status);
  expect(getToasts()).toEqual(heading ? [heading] : []);
  await expectClosedMicrophone();
});

test('without a microphone a call is refused, and the user is told', async () => {
  const { user, store, ann, getUserMedia, expectStatus, ask } = await startCalls();
  getUserMedia.mockRejectedValue(new DOMException('Permission denied', 'NotAllowedError'));
  await user.announceCall(store, 'call');
  await expect.poll(() => store.getState().sip.statuses.statusSIP).toBe(SipStatus.REGISTERED);
  ann.call('call');
  await expectStatus('call', RINGING_180);

  ask('call', ANSWER);
  await expectStatus('call', REJECTED);
  expect(getToasts()).toEqual(['Oops...']);
});

test('a key is sent as a tone', async () => {
  const { store, callAnn, getId, getCall } = await startCalls();
  const call = await callAnn();
  const insertDTMF = vi.spyOn(RTCDTMFSender.prototype, 'insertDTMF');
  const propCallIdWebRTC = getId(call);
  store.dispatch(setCallDTMFStatus({ propCallIdWebRTC, propCallStatusFeatureDTMF: 'send' }));
  store.dispatch(setCallDTMFValue({ propCallIdWebRTC, propCallValueWebRTCDTMF: '#' }));

  await expect.poll(() => getCall(call)?.statuses.featureDTMF).toBe(CallDTMFStatus.SENT);
  expect(insertDTMF).toHaveBeenCalledExactlyOnceWith('#', 70, 50);
  expect(getCall(call)?.values.webRTCDTMF).toBe('');
});

test('a connection lost in mid-call ends the call, and the next call works', async () => {
  const { network, user, store, ann, callAnn, expectStatus, expectIdle, expectClosedMicrophone } = await startCalls();
  const call = await callAnn();
  network.cut('one.example');
  await expectStatus(call, TERMINATED);
  await expectClosedMicrophone();
  await expectIdle();

  await user.callNumber(store, ANN);
  await expect.poll(() => ann.calls.length).toBe(2);
});

test.each(['signs out', 'leaves the page'])('a call ends when the user %s', async (way) => {
  const { store, unmount, ann, callAnn, expectClosedMicrophone } = await startCalls();
  await callAnn();
  if (way === 'signs out') localStorage.clear();
  else await unmount();
  window.dispatchEvent(new StorageEvent('storage'));

  await expect.poll(() => ann.calls[0]?.end).toBeDefined();
  await expectClosedMicrophone();
  expect(store.getState().sip.statuses.statusSIP).toBe(SipStatus.IDLE);
});
