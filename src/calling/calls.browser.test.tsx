import { afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { cleanup } from 'vitest-browser-react';
import { cancelAllRequests } from '#core/http/requestSteps.ts';
import { translate } from '#core/intl.ts';
import { usePushClient } from '#core/push/usePushClient.ts';
import { loginUser } from '#core/session/login.ts';
import { logoutAndResetStore } from '#core/session/logout.ts';
import { setNoiseSuppressionEnabled, setSipConnectData } from '#core/sip/actions.ts';
import { cancelRecordingOfCall } from '#core/sip/callRecording.ts';
import {
  setCallDTMFStatus,
  setCallDTMFValue,
  setCallHoldStatus,
  setCallMuteStatus,
  setCallUnHoldStatus,
  setCallUnMuteStatus,
  setCallWebRtcStatus,
} from '#core/sip/callRecords.ts';
import { requestCallTransfer } from '#core/sip/callTransfer.ts';
import { selectSipConnectData, selectSipWssRecords } from '#core/sip/connectionSelectors.ts';
import { SipStatus } from '#core/sip/connectionTypes.ts';
import { startOutgoingCall } from '#core/sip/outgoingCall.ts';
import {
  CallDTMFStatus,
  CallHoldStatus,
  CallMuteStatus,
  CallRecordingStatus,
  CallUnHoldStatus,
  CallUnMuteStatus,
  CallWebRTCStatus,
  type SipCall,
} from '#core/sip/types.ts';
import { voipService } from '#core/sip/voipService.ts';
import { abortWarmTransfer, finishWarmTransfer } from '#core/sip/warmTransfer.ts';
import { storeWssRecords } from '#core/sip/wssServers.ts';
import { fetchUserAndInitialData } from '#core/startup/fetchUserAndInitialData.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectUserId } from '#core/user/selectors.ts';
import { sentryService } from '#services/sentry/sentryService.ts';
import { Sound } from '#standin/service/phone/page/Sound.ts';
import { Telephone } from '#standin/service/phone/page/Telephone.ts';
import type { Fault } from '#standin/service/sip/faults.ts';
import { answerLater } from '#testing/answerLater.ts';
import type { TestStoreOptions } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { MediaPipelineProvider } from './audio/MediaPipelineProvider.tsx';
import { useSip } from './useSip.ts';

const { origin, user: account } = await vi.hoisted(async () => {
  const { commands } = await import('vitest/browser');
  const service = await commands.startLocalService();
  vi.stubEnv('VITE_LOCAL_SERVICE_ORIGIN', service.origin);
  return service;
});

const { RINGING_180, ANSWER, ACTIVE, WAITING, REJECT, REJECTED, BUSY, TERMINATE, TERMINATED, FAILED } =
  CallWebRTCStatus;

const ann = new Telephone('33639980101', { origin });
const ben = new Telephone('33639980102', { origin });
const cleo = new Telephone('33639980103', { origin });
const phones = [ann, ben, cleo];

/** What the user says is a steady tone too, so that silence shows at once. */
const OWN_TONE = 300;
const user = new Sound(OWN_TONE, origin);

beforeAll(async () => {
  await Promise.all(phones.map((phone) => phone.connect()));
  await vi.waitUntil(() => phones.every(({ state }) => state.isRegistered), 10_000);
});

const getUserMedia = vi.spyOn(navigator.mediaDevices, 'getUserMedia');
beforeEach(() => {
  toastNotifications.reset();
  getUserMedia.mockReset().mockImplementation(async () => user.createTone());
});
// While the user is still signed in, and so that the next test finds all phones free.
afterEach(async () => {
  await cleanup();
  cancelAllRequests();
  for (const phone of phones) phone.hangUp();
  await vi.waitUntil(() => phones.every(({ state }) => !state.call), 10_000);
});

/** In decibels. A tone that fades away keeps its frequency, so only its level tells that it is no longer heard. */
const SILENCE = -60;
const readTone = ({ heard }: Sound) => (heard.level < SILENCE ? 0 : Math.round(heard.frequency / 5) * 5);
const expectToHear = (sound: Sound, tone: number) => expect.poll(() => readTone(sound)).toBe(tone);
const expectSilence = (sound: Sound) => expect.poll(() => sound.heard.level).toBeLessThan(SILENCE);

/** Has the SIP server refuse the next such request, or worse. */
const refuse = (method: string, fault: Fault) =>
  fetch(`${origin}/sip/fault`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ method, fault }),
  });

/** Waits until each refusal has met its request. One that is left over would meet a request of the next test. */
const expectAllRefused = () =>
  expect.poll(async () => (await fetch(`${origin}/sip/fault`)).json()).toEqual({ count: 0 });

function Calls() {
  useSip();
  return null;
}

function Program() {
  usePushClient();
  const isUserLoaded = Boolean(useAppSelector(selectUserId));
  return <MediaPipelineProvider>{isUserLoaded && <Calls />}</MediaPipelineProvider>;
}

/** The program of a signed-in user, who hears what it plays. */
async function startProgram(services?: TestStoreOptions['services']) {
  const { store, unmount } = await renderApp(<Program />, { services });
  await store.dispatch(loginUser(account));
  await store.dispatch(fetchUserAndInitialData());

  const findCall = (phone: Telephone) =>
    store.getState().sip.dataCalls.find(({ phoneNumbers }) => phoneNumbers.remote.endsWith(phone.number)) as SipCall;
  const idOf = (phone: Telephone) => ({ propCallIdWebRTC: findCall(phone).ids.webRTC });
  const ask = (phone: Telephone, propCallStatusWebRTC: CallWebRTCStatus) =>
    store.dispatch(setCallWebRtcStatus({ ...idOf(phone), propCallStatusWebRTC }));
  const expectStatus = (phone: Telephone, status: CallWebRTCStatus) =>
    expect.poll(() => findCall(phone)?.statuses.webRTC).toBe(status);

  const call = (phone: Telephone) =>
    store.dispatch(
      startOutgoingCall({ propPhoneNumberLocal: account.phoneNumber, propPhoneNumberRemote: `+${phone.number}` }),
    );
  const listen = async (phone: Telephone) => {
    const loudspeaker = document.querySelector<HTMLAudioElement>(`[id="SIPAudio-${findCall(phone).ids.webRTC}"]`);
    await expect.poll(() => loudspeaker?.paused).toBe(false);
    await user.listen(loudspeaker?.srcObject as MediaStream);
  };

  return {
    ...{ store, unmount, findCall, idOf, ask, expectStatus, call },

    async talkTo(phone: Telephone) {
      await call(phone);
      await expect.poll(() => phone.state.call?.step).toBe('called');
      phone.answer();
      await expectStatus(phone, ACTIVE);
      await listen(phone);
    },

    async takeCallFrom(phone: Telephone) {
      await phone.call(account.phoneNumber);
      await expectStatus(phone, RINGING_180);
      ask(phone, ANSWER);
      await expectStatus(phone, ACTIVE);
      await listen(phone);
    },

    hold: (phone: Telephone) =>
      store.dispatch(setCallHoldStatus({ ...idOf(phone), propCallStatusFeatureHold: CallHoldStatus.HOLD })),
    unhold: (phone: Telephone) =>
      store.dispatch(setCallUnHoldStatus({ ...idOf(phone), propCallStatusFeatureUnHold: CallUnHoldStatus.UNHOLD })),

    /** The call with Ann. Ben's phone rings. */
    async handToBen({ isWarmTransfer }: { isWarmTransfer: boolean }) {
      const { categoryLocal: categoryId, callIdentifier: transferredCallId } = findCall(ann).ids;
      const calleeNumber = `+${ben.number}`;
      await store.dispatch(requestCallTransfer({ categoryId, calleeNumber, transferredCallId, isWarmTransfer }));
      await expect.poll(() => ben.state.call?.step).toBe('called');
    },

    /** No microphone is open, and the next call can begin. */
    async expectRest() {
      const streams = await Promise.all(getUserMedia.mock.results.map(({ value }) => value as Promise<MediaStream>));
      const tracks = streams.flatMap((stream) => stream.getTracks());
      await expect.poll(() => tracks.filter(({ readyState }) => readyState === 'live')).toEqual([]);
      await expect.poll(() => store.getState().sip.statuses.statusSIP).toBe(SipStatus.IDLE);
    },
  };
}

const getToasts = () => toastNotifications.getState().toasts.map(({ heading }) => heading);

test('the user calls Ann, they hear each other, and she gets the keys that are pressed, but no report does', async () => {
  const reports = (['log', 'addBreadcrumb', 'captureException'] as const).map((name) => vi.spyOn(sentryService, name));
  const { store, talkTo, idOf, ask, expectRest } = await startProgram();
  await talkTo(ann);
  await expectToHear(ann.sound, OWN_TONE);
  await expectToHear(user, ann.tone);

  store.dispatch(setCallDTMFStatus({ ...idOf(ann), propCallStatusFeatureDTMF: CallDTMFStatus.SEND }));
  store.dispatch(setCallDTMFValue({ ...idOf(ann), propCallValueWebRTCDTMF: '#' }));
  // On a busy machine the tone breaks off, and she takes it for two.
  await expect.poll(() => ann.state.keys).toMatch(/^#+$/);

  store.dispatch(setCallMuteStatus({ ...idOf(ann), propCallStatusFeatureMute: CallMuteStatus.MUTE }));
  await expectSilence(ann.sound);
  store.dispatch(setCallUnMuteStatus({ ...idOf(ann), propCallStatusFeatureUnMute: CallUnMuteStatus.UNMUTE }));
  await expectToHear(ann.sound, OWN_TONE);

  ask(ann, TERMINATE);
  await expect.poll(() => ann.state).toMatchObject({ call: undefined, outcome: 'Terminated' });
  expect(JSON.parse(ann.state.notes.at(-1) ?? '')).toMatchObject({ codec: 'audio/opus' });
  await expectRest();

  const reported = JSON.stringify(reports.map(({ mock }) => mock.calls));
  expect(reported).toContain(idOf(ann).propCallIdWebRTC);
  expect(reported).not.toContain('#');
  expect(reported).not.toContain(store.getState().sip.dataSIPConfig.sipSecret);
});

test('Ann calls, and the service is told how it goes; the recording stops when the user says so', async () => {
  const reportIncomingCallState = vi.fn((_report: { callState: string }) => Promise.resolve());
  const { store, takeCallFrom, findCall, expectStatus, expectRest } = await startProgram({
    callStateReportingService: { reportIncomingCallState },
  });
  await takeCallFrom(ann);
  await expectToHear(user, ann.tone);
  await expectToHear(ann.sound, OWN_TONE);
  expect(findCall(ann).statuses.callRecording).toBe(CallRecordingStatus.ON);
  await store.dispatch(cancelRecordingOfCall({ transactionId: findCall(ann).ids.transaction }));
  expect(findCall(ann).statuses.callRecording).toBe(CallRecordingStatus.CANCELLED);

  ann.hangUp();
  await expectStatus(ann, TERMINATED);
  expect(findCall(ann).statuses.view).toBe('completed');
  await expectRest();
  expect(reportIncomingCallState.mock.calls.map(([{ callState }]) => callState)).toEqual([
    'RECEIVED',
    'SIP_REGISTERED',
    'SHOWN',
    'ACCEPTED',
    'CALL_QUALITY',
  ]);
  await expect.poll(() => store.getState().callLogs.data[0]).toMatchObject({ incoming: true, callRecording: {} });
});

test('a call whose microphone is lost while its noise filter loads is heard with the next one', async () => {
  const { store, ask, expectStatus } = await startProgram();
  store.dispatch(setNoiseSuppressionEnabled(true));
  await ann.call(account.phoneNumber);
  await expectStatus(ann, RINGING_180);
  getUserMedia.mockImplementationOnce(async () => {
    const stream = user.createTone();
    for (const track of stream.getTracks()) track.stop();
    return stream;
  });
  ask(ann, ANSWER);
  await expectToHear(ann.sound, OWN_TONE);
});

test('a call that arrives can be refused, and its caller can give up', async () => {
  const { ask, expectStatus, expectRest } = await startProgram();
  await ann.call(account.phoneNumber);
  await expectStatus(ann, RINGING_180);
  ask(ann, REJECT);
  await expectStatus(ann, REJECTED);
  await expect.poll(() => ann.state.outcome).toBe('Busy');
  await expectRest();

  await ben.call(account.phoneNumber);
  await expectStatus(ben, RINGING_180);
  ben.hangUp();
  await expectStatus(ben, TERMINATED);
  await expectRest();
});

test('a phone stops ringing when the user gives up the call', async () => {
  const { call, ask, expectStatus, expectRest } = await startProgram();
  await call(ann);
  await expect.poll(() => ann.state.call?.step).toBe('called');
  ask(ann, TERMINATE);
  await expectStatus(ann, TERMINATED);
  await expect.poll(() => ann.state).toMatchObject({ call: undefined, outcome: 'Canceled' });
  await expectRest();
  expect(getToasts()).toEqual([]);
});

test('a phone that answers just when the call is given up is hung up', async () => {
  const { talkTo, call, ask, expectStatus } = await startProgram();
  // Otherwise the end of the connection would free Ann too.
  await talkTo(ben);
  await call(ann);
  await expect.poll(() => ann.state.call?.step).toBe('called');

  await refuse('CANCEL', 'silence');
  ask(ann, TERMINATE);
  await expectStatus(ann, TERMINATED);
  ann.answer();
  await expect.poll(() => ann.state).toMatchObject({ call: undefined, outcome: 'Terminated' });
});

test('on hold Ann hears nothing, and the last of several quick wishes counts', async () => {
  const { talkTo, findCall, hold, unhold, expectStatus } = await startProgram();
  await talkTo(ann);
  hold(ann);
  await expectStatus(ann, WAITING);
  await expectSilence(ann.sound);
  await expect.poll(() => ann.state.call?.isHeld).toBe(true);

  for (const wish of [unhold, hold, unhold]) {
    wish(ann);
    await Promise.resolve();
  }
  await expectToHear(ann.sound, OWN_TONE);
  expect(findCall(ann).statuses).toMatchObject({ webRTC: ACTIVE, featureUnHold: CallUnHoldStatus.UNHELD });

  // The call goes on without the consent of the other party.
  await refuse('INVITE', 488);
  hold(ann);
  await expectStatus(ann, WAITING);
  await expectSilence(ann.sound);
  unhold(ann);
  await expectToHear(ann.sound, OWN_TONE);
});

test('a call that came in is heard again after the other party has refused to be held', async () => {
  const { takeCallFrom, hold, unhold } = await startProgram();
  await takeCallFrom(ann);
  await expectToHear(user, ann.tone);
  for (const isResumeRefused of [false, true]) {
    await refuse('INVITE', 488);
    hold(ann);
    await expectAllRefused();
    await expectSilence(ann.sound);
    if (isResumeRefused) await refuse('INVITE', 488);
    unhold(ann);
    await expectAllRefused();
    await expectToHear(user, ann.tone);
    await expectToHear(ann.sound, OWN_TONE);
  }
});

test('a call goes on when nobody answers that it was put on hold', async () => {
  const { talkTo, hold, unhold } = await startProgram();
  await talkTo(ann);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  await refuse('INVITE', 'silence');
  hold(ann);
  await expectAllRefused();
  vi.advanceTimersByTime(60_000);
  vi.useRealTimers();

  unhold(ann);
  await expectToHear(ann.sound, OWN_TONE);
  await expectToHear(user, ann.tone);
});

test('a call whose resume is refused goes back on hold, and can be resumed again', async () => {
  const { talkTo, hold, unhold, expectStatus } = await startProgram();
  await talkTo(ann);
  hold(ann);
  await expect.poll(() => ann.state.call?.isHeld).toBe(true);

  await refuse('INVITE', 488);
  unhold(ann);
  await expect.poll(getToasts).toEqual([translate('SIP.Notifications.CallUnHoldFailure.title')]);
  await expectStatus(ann, WAITING);
  await expectSilence(ann.sound);

  unhold(ann);
  await expectToHear(ann.sound, OWN_TONE);
  await expectToHear(user, ann.tone);
});

test('a call ends when its sound connection has failed, and not while it is only disconnected', async () => {
  const addTrack = vi.spyOn(RTCPeerConnection.prototype, 'addTrack');
  onTestFinished(() => addTrack.mockRestore());
  const { talkTo, findCall, expectStatus, expectRest } = await startProgram();
  await talkTo(ann);
  const connection = addTrack.mock.contexts[0] as RTCPeerConnection;
  const report = (value: RTCPeerConnectionState) =>
    Object.defineProperty(connection, 'connectionState', { value, configurable: true }).dispatchEvent(
      new Event('connectionstatechange'),
    );

  report('disconnected');
  expect(findCall(ann).statuses.webRTC).toBe(ACTIVE);
  report('failed');
  await expectStatus(ann, TERMINATED);
  await expectRest();
});

test.each([
  {
    loss: 'is lost',
    lose(socket: WebSocket) {
      socket.onclose?.(new CloseEvent('close', { wasClean: false, code: 1006 }));
      socket.close();
    },
  },
  {
    loss: 'has died unnoticed, and the caller gives up',
    lose(socket: WebSocket) {
      socket.onmessage = null;
      ann.hangUp();
    },
  },
])('a call stops ringing when the connection to its only server $loss', async ({ lose }) => {
  const send = vi.spyOn(WebSocket.prototype, 'send');
  onTestFinished(() => send.mockRestore());
  const { store, expectStatus, expectRest } = await startProgram();
  await ann.call(account.phoneNumber);
  await expectStatus(ann, RINGING_180);
  store.dispatch(storeWssRecords(selectSipWssRecords(store.getState()).dataSIPWssRecords.slice(0, 1)));

  lose(send.mock.contexts[send.mock.calls.findIndex(([data]) => `${data}`.startsWith('SIP/2.0 180'))] as WebSocket);
  await expectStatus(ann, TERMINATED);
  await expectRest();
});

test('a call goes on when its reports get lost', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const { talkTo, findCall } = await startProgram();
  await talkTo(ann);

  await refuse('INFO', 481);
  vi.advanceTimersByTime(120_000);
  await expect.poll(() => ann.state.notes).toHaveLength(1);
  expect(findCall(ann).statuses.webRTC).toBe(ACTIVE);
});

test('a second call puts the first on hold and pauses a voicemail, and a third finds the line busy', async () => {
  const { talkTo, takeCallFrom, expectStatus, unhold } = await startProgram();
  await talkTo(ann);
  const voicemail = new Audio('/assets/audios/calls_incoming_ringtone_192kbps.mp3');
  voicemail.loop = true;
  document.body.append(voicemail);
  onTestFinished(() => voicemail.remove());
  await voicemail.play();
  await takeCallFrom(ben);
  expect(voicemail.paused).toBe(true);
  await expectToHear(ben.sound, OWN_TONE);
  await expectSilence(ann.sound);

  await cleo.call(account.phoneNumber);
  await expectStatus(cleo, BUSY);
  await expect.poll(() => cleo.state.outcome).toBe('Busy');

  unhold(ann);
  await expectToHear(ann.sound, OWN_TONE);
  await expectSilence(ben.sound);
});

test('a call rings when it arrives before its record is ready', async () => {
  const location = answerLater<{ ip: string }>();
  const fetchUserGeoLocation = vi.fn(async () => ({ ip: '192.0.2.1' }));
  const { store, talkTo, findCall, expectStatus } = await startProgram({ userService: { fetchUserGeoLocation } });
  await talkTo(ann);
  fetchUserGeoLocation.mockImplementation(location.request);
  store.dispatch(setSipConnectData({ ...selectSipConnectData(store.getState()).dataSIPConnect, ipAddress: '' }));
  await ben.call(account.phoneNumber);
  await expect.poll(() => ben.state.call?.step).toBe('ringing');
  expect(findCall(ben)).toBeUndefined();

  location.answer({ ip: '192.0.2.1' });
  await expectStatus(ben, RINGING_180);
});

test('of two who call at the same moment one rings, and the other finds the line busy and takes no place', async () => {
  const location = answerLater<{ ip: string }>();
  const fetchUserGeoLocation = vi.fn(async () => ({ ip: '192.0.2.1' }));
  const { ask, takeCallFrom, expectStatus } = await startProgram({ userService: { fetchUserGeoLocation } });
  fetchUserGeoLocation.mockClear().mockImplementationOnce(location.request);
  await ann.call(account.phoneNumber);
  await vi.waitUntil(() => fetchUserGeoLocation.mock.calls.length > 0);
  await ben.call(account.phoneNumber);
  location.answer({ ip: '192.0.2.1' });

  await expect.poll(() => ben.state.outcome).toBe('Busy');
  await expectStatus(ann, RINGING_180);
  ask(ann, ANSWER);
  await expectStatus(ann, ACTIVE);
  await takeCallFrom(cleo);
});

test('a call that arrives while the connection of the last one is being closed rings, and can be answered', async () => {
  const program = await startProgram();
  await program.talkTo(ann);
  // Neither the goodbye nor its withdrawal is answered.
  await refuse('REGISTER', 'silence');
  await refuse('REGISTER', 'silence');
  ann.hangUp();
  await expect.poll(() => program.store.getState().sip.statuses.statusSIP).toBe(SipStatus.DISCONNECTING);

  await program.takeCallFrom(ben);
  await expect.poll(() => program.store.getState().sip.statuses.statusSIP).toBe(SipStatus.REGISTERED);
  await expectToHear(user, ben.tone);
  ben.hangUp();
  await program.expectRest();
});

test('the user asks Ben to take over, goes back to Ann, and then connects the two', async () => {
  const { store, talkTo, findCall, handToBen, expectStatus, expectRest } = await startProgram();
  await talkTo(ann);
  const askBen = async () => {
    await handToBen({ isWarmTransfer: true });
    await expectSilence(ann.sound);
    ben.answer();
    await expectToHear(user, ben.tone);
    await expectToHear(ben.sound, OWN_TONE);
    await expectStatus(ben, ACTIVE);
    return { transferCallId: findCall(ben).ids.callTransfer };
  };
  const expectToTalkToAnn = async () => {
    await expectStatus(ann, ACTIVE);
    await expectToHear(user, ann.tone);
    await expectToHear(ann.sound, OWN_TONE);
  };

  await handToBen({ isWarmTransfer: true });
  ben.hangUp();
  await expectToTalkToAnn();

  await store.dispatch(abortWarmTransfer({ ...(await askBen()), shouldEndAllTransferCalls: false }));
  await expectToTalkToAnn();

  await store.dispatch(finishWarmTransfer(await askBen()));
  await expectToHear(ann.sound, ben.tone);
  await expectToHear(ben.sound, ann.tone);
  await expectRest();
  await expect
    .poll(() => store.getState().callLogs.data[0])
    .toMatchObject({ isTransferredCall: true, transfereeNumber: `+${ben.number}` });
});

test('a call that was answered while Ben was rung goes on hold when the user is back with Ann', async () => {
  const { talkTo, takeCallFrom, handToBen, expectStatus } = await startProgram();
  await talkTo(ann);
  await handToBen({ isWarmTransfer: true });
  await takeCallFrom(cleo);
  await expectToHear(cleo.sound, OWN_TONE);

  ben.hangUp();
  await expectToHear(ann.sound, OWN_TONE);
  await expectStatus(cleo, WAITING);
  await expectSilence(cleo.sound);
});

test('the user still speaks with Ben when another call was answered before the service had begun the transfer', async () => {
  const program = await startProgram({
    voipService: {
      async initiateCallTransfer(transfer) {
        await program.takeCallFrom(cleo);
        return voipService.initiateCallTransfer(transfer);
      },
    },
  });
  await program.talkTo(ann);
  await program.handToBen({ isWarmTransfer: true });
  ben.answer();
  await expectToHear(ben.sound, OWN_TONE);
  await program.expectStatus(cleo, WAITING);
  await expectSilence(cleo.sound);
});

test('the user hands a call on at once', async () => {
  const { takeCallFrom, handToBen, expectRest } = await startProgram();
  await takeCallFrom(ann);
  await handToBen({ isWarmTransfer: false });
  await expectRest();
  ben.answer();
  await expectToHear(ann.sound, ben.tone);
  await expectToHear(ben.sound, ann.tone);
  ben.hangUp();
  await expect.poll(() => ann.state.call).toBeUndefined();
});

test.each([
  { answer: 486, heading: 'Line is busy', status: TERMINATED },
  { answer: 408, heading: 'Number is unavailable', status: TERMINATED },
  { answer: 404, heading: 'Number not found', status: TERMINATED },
  { answer: 484, heading: 'Number not found', status: TERMINATED },
  { answer: 603, heading: undefined, status: TERMINATED },
  { answer: 607, heading: 'Call could not be connected', status: FAILED },
  { answer: 500, heading: 'Call failed', status: FAILED },
  { answer: 'cut', heading: 'Call failed', status: FAILED },
] as const)('a call that meets $answer ends $status, with the toast $heading', async ({ answer, heading, status }) => {
  await refuse('INVITE', answer);
  const { call, expectStatus, expectRest } = await startProgram();
  await call(ann);
  await expectStatus(ann, status);
  expect(getToasts()).toEqual(heading ? [heading] : []);
  await expectRest();
});

test('without a microphone a call is refused, and the user is told', async () => {
  const { ask, expectStatus } = await startProgram();
  await ann.call(account.phoneNumber);
  await expectStatus(ann, RINGING_180);
  getUserMedia.mockRejectedValue(new DOMException('Permission denied', 'NotAllowedError'));
  ask(ann, ANSWER);
  await expectStatus(ann, REJECTED);
  await expect.poll(() => ann.state.outcome).toBe('Busy');
  expect(getToasts()).toEqual(['Oops...']);
});

test('the program turns to another server, and after a lost connection the next call works', async () => {
  const { talkTo, hold, ask, expectStatus, expectRest } = await startProgram();
  await refuse('REGISTER', 'cut');
  await talkTo(ann);
  await expectToHear(ann.sound, OWN_TONE);
  ask(ann, TERMINATE);
  await expectRest();

  await talkTo(ben);
  await refuse('INVITE', 'cut');
  hold(ben);
  await expectStatus(ben, TERMINATED);
  await expectRest();
  await expect.poll(() => ben.state.call).toBeUndefined();

  await talkTo(cleo);
  await expectToHear(cleo.sound, OWN_TONE);
});

test.each(['signs out', 'leaves the page'])('a call ends when the user %s', async (way) => {
  const { store, unmount, talkTo, expectRest } = await startProgram();
  await talkTo(ann);
  await (way === 'signs out' ? store.dispatch(logoutAndResetStore()) : unmount());

  await expect.poll(() => ann.state.call).toBeUndefined();
  await expectRest();
});
