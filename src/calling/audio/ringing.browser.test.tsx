import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  PlayAudioPermissionStatus,
  PlayAudioPromptSource,
  setPlayAudioPermission,
} from '#core/interface/browser-permissions/state.ts';
import { setIncomingRingtoneDisabled } from '#core/sip/actions.ts';
import { setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { CallOriginator, CallTransferRole, CallWebRTCStatus } from '#core/sip/types.ts';
import { watchAudio } from '#testing/audio.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { enumerateAudioDevices } from './audioDevices.ts';
import {
  attachRemoteStreams,
  getOrCreateCallAudioElement,
  playCallAudio,
  removeCallAudioElement,
} from './callAudioElements.ts';
import { setPreferredSpeaker } from './preferredDevices.ts';
import { switchSpeaker } from './switchSpeaker.ts';
import { useIncomingCallRingtone } from './useIncomingCallRingtone.ts';
import { useOutgoingCallRingback } from './useOutgoingCallRingback.ts';
import { usePauseForCalls } from './usePauseForCalls.ts';

const { PUSH_INCOMING, PUSH_OUTGOING, RINGING_180, RINGING_183, ANSWER, ACTIVE, TERMINATED } = CallWebRTCStatus;

let audio: ReturnType<typeof watchAudio>;
let elements: Set<HTMLMediaElement>;

beforeEach(() => {
  audio = watchAudio();
  elements = new Set();
  const { play } = HTMLMediaElement.prototype;
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(function (this: HTMLMediaElement) {
    elements.add(this);
    return play.call(this);
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const getSounds = () => [...elements].filter(({ paused }) => !paused).map(({ src }) => new URL(src).pathname);

async function getSpeakers() {
  const { outputDevices } = await enumerateAudioDevices();
  const [, first, second] = outputDevices;
  if (!first || !second) throw new Error('There are too few speakers');
  return [first, second] as const;
}

function Ringtone() {
  useIncomingCallRingtone();
  return null;
}

async function ring() {
  const captureException = vi.fn();
  const call = callFromAnn('a', { statuses: { webRTC: RINGING_180 } });
  const { store } = await renderApp(<Ringtone />, {
    state: { sip: { dataCalls: [call] } },
    services: { sentryService: { captureException } },
  });
  const answer = () => store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: 'a', propCallStatusWebRTC: ACTIVE }));
  return { store, answer, captureException };
}

const RINGTONE = '/assets/audios/calls_incoming_ringtone_192kbps.mp3';

test('a call rings on the preferred speaker, moves to another with it, and is silent once answered', async () => {
  const [first, second] = await getSpeakers();
  setPreferredSpeaker(first);
  const { answer } = await ring();
  expect(getSounds()).toEqual([RINGTONE]);
  await expect.poll(() => audio.getRunningAudioContexts()).toMatchObject([{ sinkId: first.deviceId }]);

  setPreferredSpeaker(second);
  await switchSpeaker();
  await expect.poll(() => audio.getRunningAudioContexts()).toMatchObject([{ sinkId: second.deviceId }]);

  answer();
  await expect.poll(() => getSounds()).toEqual([]);
  await expect.poll(() => audio.getRunningAudioContexts()).toEqual([]);
});

test('a ringtone that the browser refuses asks for a click once, and rings after it', async () => {
  const refusal = new DOMException('The user has not clicked yet', 'NotAllowedError');
  vi.mocked(HTMLMediaElement.prototype.play).mockRejectedValueOnce(refusal).mockRejectedValueOnce(refusal);
  const { store, captureException } = await ring();
  const getPermission = () => store.getState().browserPermissions.playAudio;

  await expect.poll(() => captureException).toHaveBeenCalledTimes(2);
  expect(getPermission()).toEqual({
    status: PlayAudioPermissionStatus.PROMPT,
    source: PlayAudioPromptSource.INCOMING_CALL,
  });
  expect(captureException.mock.calls.map(([{ extras }]) => extras.showPrompt)).toEqual([true, false]);
  expect(getSounds()).toEqual([]);

  store.dispatch(setPlayAudioPermission({ status: PlayAudioPermissionStatus.DISMISSED }));
  await expect.poll(() => getSounds()).toEqual([RINGTONE]);
  store.dispatch(setIncomingRingtoneDisabled(true));
  await expect.poll(() => getSounds()).toEqual([]);
});

function Ringback(call: Parameters<typeof useOutgoingCallRingback>[0]) {
  useOutgoingCallRingback(call);
  return null;
}

const ringingCall = { isCallLocal: true, statusWebRTC: RINGING_180, timestampCallRang: 1 };

test.each([
  { call: 'that rings at the other end', fields: {}, isHeard: true },
  { call: 'that has not reached the other end', fields: { timestampCallRang: 0 }, isHeard: false },
  { call: 'whose other end sends a tone itself', fields: { statusWebRTC: RINGING_183 }, isHeard: false },
  { call: 'that somebody else has made', fields: { isCallLocal: false }, isHeard: false },
  { call: 'to the person who is to take over', fields: { transferType: CallTransferRole.TRANSFEREE }, isHeard: false },
])('of a call $call the ringback is heard: $isHeard', async ({ fields, isHeard }) => {
  const { unmount } = await renderApp(<Ringback {...ringingCall} {...fields} />);
  expect(getSounds()).toEqual(isHeard ? ['/assets/audios/calls_outgoing_ringback_128kbps.mp3'] : []);
  await unmount();
  expect(getSounds()).toEqual([]);
});

function Voicemail() {
  usePauseForCalls();
  // biome-ignore lint/a11y/useMediaCaption: nobody reads it.
  return <audio src={RINGTONE} loop />;
}

test.each([
  { event: 'a call rings', originator: CallOriginator.REMOTE, before: PUSH_INCOMING, after: RINGING_180, plays: true },
  { event: 'it is answered', originator: CallOriginator.REMOTE, before: RINGING_180, after: ANSWER, plays: false },
  { event: 'one is placed', originator: CallOriginator.LOCAL, before: TERMINATED, after: PUSH_OUTGOING, plays: false },
])('when $event, a voicemail plays on: $plays, and the end of the call changes nothing', async (row) => {
  const call = callFromAnn('a', { originator: row.originator, statuses: { webRTC: row.before } });
  const { store, container } = await renderApp(<Voicemail />, { state: { sip: { dataCalls: [call] } } });
  const voicemail = container.querySelector('audio');
  await voicemail?.play();

  for (const status of [row.after, TERMINATED]) {
    store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: 'a', propCallStatusWebRTC: status }));
    await expect.poll(() => voicemail?.paused).toBe(!row.plays);
  }
});

test('the other party is heard on the preferred speaker until the call is over', async () => {
  const [first, second] = await getSpeakers();
  setPreferredSpeaker(first);
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  attachRemoteStreams({ idWebRTC: 'a', streams: [stream] });
  await playCallAudio({ idWebRTC: 'a' });
  const element = getOrCreateCallAudioElement({ idWebRTC: 'a' });
  await expect.poll(() => element).toMatchObject({ paused: false, sinkId: first.deviceId, srcObject: stream });

  setPreferredSpeaker(second);
  await switchSpeaker();
  expect(element).toMatchObject({ paused: false, sinkId: second.deviceId });

  // So the browser leaves it when the only speaker is pulled out.
  element.pause();
  element.dispatchEvent(new Event('error'));
  await expect.poll(() => element.paused).toBe(false);

  removeCallAudioElement({ idWebRTC: 'a' });
  expect(element).toMatchObject({ paused: true, srcObject: null, isConnected: false });
  for (const track of stream.getTracks()) track.stop();
});
