import { useEffect } from 'react';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { setNoiseSuppressionEnabled } from '#core/sip/actions.ts';
import { setCallMuteStatus, setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import { CallMuteStatus, CallWebRTCStatus } from '#core/sip/types.ts';
import { answerLater } from '#testing/answerLater.ts';
import { listen, watchAudio } from '#testing/audio.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import type { SipSession } from '../sip/types.ts';
import { DEFAULT_DEVICE_ID, enumerateAudioDevices, isDefaultDevice } from './audioDevices.ts';
import { MediaPipelineProvider, useMediaPipeline } from './MediaPipelineProvider.tsx';
import {
  getPreferredAudioDevices,
  PREFERRED_MICROPHONE_CHANGED_EVENT,
  setPreferredMicrophone,
} from './preferredDevices.ts';
import type { MediaPipelineManager } from './types.ts';
import { useOsMuteDetection } from './useOsMuteDetection.ts';
import { useWebRTCSessionsDeviceChangeHandler } from './useWebRTCSessionsDeviceChangeHandler.ts';

let audio: ReturnType<typeof watchAudio>;

beforeEach(() => {
  audio = watchAudio();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

type EngineProps = { connection: RTCPeerConnection; onStart: (pipelines: MediaPipelineManager) => void };

function Engine({ connection, onStart }: EngineProps) {
  const pipelines = useMediaPipeline();
  useWebRTCSessionsDeviceChangeHandler({ findSession: () => ({ connection }) as SipSession });
  useOsMuteDetection();
  useEffect(() => onStart(pipelines), [onStart, pipelines]);
  return null;
}

/** A call that sends the microphone to another end in the same page. */
async function startCall({ isNoiseSuppressed = false, webRTC = CallWebRTCStatus.ACTIVE as CallWebRTCStatus } = {}) {
  const [connection, otherEnd] = [new RTCPeerConnection(), new RTCPeerConnection()];
  const onStart = vi.fn<EngineProps['onStart']>();
  const sentryService = { addBreadcrumb: vi.fn(), captureException: vi.fn() };
  const { store } = await renderApp(
    <MediaPipelineProvider>
      <Engine connection={connection} onStart={onStart} />
    </MediaPipelineProvider>,
    { state: { sip: { dataCalls: [callFromAnn('a')] } }, services: { sentryService } },
  );
  store.dispatch(setNoiseSuppressionEnabled(isNoiseSuppressed));
  const [[pipelines] = []] = onStart.mock.calls;
  if (!pipelines) throw new Error('The engine has not started');

  const microphone = await navigator.mediaDevices.getUserMedia({ audio: true });
  const processed = await pipelines.createMediaPipeline('a-transaction', microphone);
  const [sentTrack] = (processed ?? microphone).getAudioTracks();
  if (!sentTrack) throw new Error('The call has nothing to send');
  const sender = connection.addTrack(sentTrack);
  store.dispatch(setCallWebRtcStatus({ propCallIdWebRTC: 'a', propCallStatusWebRTC: webRTC }));

  return {
    processed,
    microphone,
    sentTrack,
    sender,
    sentryService,
    setMuteStatus: (propCallStatusFeatureMute: CallMuteStatus) =>
      store.dispatch(setCallMuteStatus({ propCallIdWebRTC: 'a', propCallStatusFeatureMute })),
    getMuteStatus: () => store.getState().sip.dataCalls[0]?.statuses.featureMute,
    getSource: () => pipelines.getSourceStream('a-transaction')?.getAudioTracks()[0],
    /** What the other end hears. */
    async connect(): Promise<MediaStream> {
      connection.onicecandidate = ({ candidate }) => void otherEnd.addIceCandidate(candidate ?? undefined);
      otherEnd.onicecandidate = ({ candidate }) => void connection.addIceCandidate(candidate ?? undefined);
      const heard = new Promise<MediaStream>((resolve) => {
        otherEnd.ontrack = ({ track }) => resolve(new MediaStream([track]));
      });
      await connection.setLocalDescription();
      await otherEnd.setRemoteDescription(connection.localDescription as RTCSessionDescription);
      await otherEnd.setLocalDescription();
      await connection.setRemoteDescription(otherEnd.localDescription as RTCSessionDescription);
      return heard;
    },
    end() {
      pipelines.cleanupPipelineById('a-transaction');
      connection.close();
      otherEnd.close();
    },
  };
}

async function preferOtherMicrophone(): Promise<string> {
  const { inputDevices } = await enumerateAudioDevices();
  const other = inputDevices.at(-1);
  if (!other) throw new Error('There is only one microphone');
  setPreferredMicrophone(other);
  return other.deviceId;
}

/** What the system does when a headset drops out. */
function lose(track: MediaStreamTrack | null | undefined): void {
  track?.stop();
  track?.dispatchEvent(new Event('ended'));
}

const expectAllClosed = async () => {
  expect(audio.getOpenMicrophones()).toEqual([]);
  await expect.poll(() => audio.getRunningAudioContexts()).toEqual([]);
};

test('a microphone changed in a call without noise is heard over the same track, and closes with the call', async () => {
  const call = await startCall({ isNoiseSuppressed: true });
  expect(call.sentTrack).not.toBe(call.getSource());
  const otherEnd = listen(await call.connect());

  const deviceId = await preferOtherMicrophone();
  await expect.poll(() => call.getSource()?.getSettings().deviceId).toBe(deviceId);

  expect(call.sender.track).toBe(call.sentTrack);
  expect(audio.getOpenMicrophones()).toEqual([call.getSource()]);
  await expect.poll(() => otherEnd.getLoudness()).toBeGreaterThan(0.1);

  await otherEnd.stop();
  call.end();
  await expectAllClosed();
});

test.each([
  { call: 'a call', isSilent: false },
  { call: 'a call that still rings', webRTC: CallWebRTCStatus.RINGING_180, isSilent: false },
  { call: 'a call that is muted or on hold', isSilent: true },
])('$call takes the new microphone in, silent: $isSilent', async ({ webRTC, isSilent }) => {
  const call = await startCall({ webRTC });
  call.sentTrack.enabled = !isSilent;

  const deviceId = await preferOtherMicrophone();
  await expect.poll(() => call.sender.track?.getSettings().deviceId).toBe(deviceId);

  expect(call.sender.track?.enabled).toBe(!isSilent);
  expect(audio.getOpenMicrophones()).toEqual([call.sender.track]);
  call.end();
  await expectAllClosed();
});

test.each([
  { change: 'mutes', isSilent: true },
  { change: 'unmutes', isSilent: false },
])('a user who $change the call just as it takes the new microphone in is silent: $isSilent', async ({ isSilent }) => {
  const { sender, sentTrack, end } = await startCall();
  sentTrack.enabled = isSilent;
  const replaceTrack = sender.replaceTrack.bind(sender);
  const wasHeard = vi.fn();
  vi.spyOn(sender, 'replaceTrack').mockImplementation(async (track) => {
    const replaced = replaceTrack(track);
    // The session silences the track that the sender has now.
    sentTrack.enabled = !isSilent;
    wasHeard(track?.enabled);
    await replaced;
  });

  await preferOtherMicrophone();
  await expect.poll(() => sender.track).not.toBe(sentTrack);
  await expect.poll(() => sender.track?.enabled).toBe(!isSilent);
  expect(wasHeard).toHaveBeenCalledWith(false);
  end();
});

test('a call whose microphone is pulled out goes on with the one that the system takes', async () => {
  const call = await startCall();
  const deviceId = await preferOtherMicrophone();
  await expect.poll(() => call.sender.track?.getSettings().deviceId).toBe(deviceId);

  const devices = await navigator.mediaDevices.enumerateDevices();
  const remaining = devices.filter((device) => device.deviceId !== deviceId);
  vi.spyOn(navigator.mediaDevices, 'enumerateDevices').mockResolvedValue(remaining);
  navigator.mediaDevices.dispatchEvent(new Event('devicechange'));

  await expect.poll(() => call.sender.track?.getSettings().deviceId).toBe(DEFAULT_DEVICE_ID);
  expect(getPreferredAudioDevices()).toEqual({});
  expect(toastNotifications.getState().toasts).toHaveLength(1);
  call.end();
  await expectAllClosed();
});

test('a call opens its microphone again when the system has taken it away', async () => {
  const call = await startCall();
  await preferOtherMicrophone();
  await expect.poll(() => call.getSource()).not.toBe(call.sentTrack);
  const lost = call.getSource();

  // The device may be gone for a moment, and then be there and not open yet.
  audio.getUserMedia.mockRejectedValueOnce(new DOMException('Requested device not found', 'NotFoundError'));
  audio.getUserMedia.mockRejectedValueOnce(new DOMException('Could not start audio source', 'NotReadableError'));
  lose(lost);
  await expect.poll(() => call.sender.track).not.toBe(lost);
  expect(audio.getOpenMicrophones()).toEqual([call.sender.track]);
  call.end();
});

test('a microphone that breaks off again and again is opened only once a second', async () => {
  const call = await startCall();
  await preferOtherMicrophone();
  await expect.poll(() => call.sender.track).not.toBe(call.sentTrack);
  const attemptedAt: number[] = [];
  const onReopen = () => attemptedAt.push(performance.now());
  window.addEventListener(PREFERRED_MICROPHONE_CHANGED_EVENT, onReopen);
  onTestFinished(() => window.removeEventListener(PREFERRED_MICROPHONE_CHANGED_EVENT, onReopen));

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] });
  const first = call.sender.track;
  lose(first);
  vi.advanceTimersToNextTimer();
  // While this polls, it moves the fake clock on.
  await expect.poll(() => call.sender.track).not.toBe(first);

  lose(call.sender.track);
  vi.advanceTimersByTime(1000);
  expect(attemptedAt).toHaveLength(2);
  const [firstAt = 0, secondAt = 0] = attemptedAt;
  expect(secondAt - firstAt).toBeGreaterThanOrEqual(1000);
  await expect.poll(() => call.sender.track?.readyState).toBe('live');
  call.end();
});

test('of two microphones chosen in a row the second stays, though the first takes longer to open', async () => {
  const call = await startCall();
  const { inputDevices } = await enumerateAudioDevices();
  const [slow, quick] = inputDevices.filter((device) => !isDefaultDevice(device));
  if (!slow || !quick) throw new Error('There are too few microphones');
  const opening = answerLater<void>();
  audio.getUserMedia.mockImplementationOnce(async (constraints) => {
    await opening.request();
    return MediaDevices.prototype.getUserMedia.call(navigator.mediaDevices, constraints);
  });

  setPreferredMicrophone(slow);
  await expect.poll(() => audio.getUserMedia).toHaveBeenCalledTimes(2);
  setPreferredMicrophone(quick);
  await expect.poll(() => call.sender.track?.getSettings().deviceId).toBe(quick.deviceId);
  opening.answer();
  await expect.poll(() => audio.getUserMedia.mock.settledResults[1]?.type).toBe('fulfilled');

  await expect.poll(() => audio.getOpenMicrophones()).toEqual([call.sender.track]);
  expect(call.sender.track?.getSettings().deviceId).toBe(quick.deviceId);
  call.end();
});

test.each([
  { answer: () => Promise.reject(new TypeError('Failed to fetch')), breadcrumbs: 1, exceptions: 0 },
  { answer: async () => new Response('<title>Not found</title>'), breadcrumbs: 0, exceptions: 1 },
])(
  'without its noise filter a call sends the microphone as it is, and closes it at the end (%#)',
  async ({ answer, breadcrumbs, exceptions }) => {
    vi.spyOn(window, 'fetch').mockImplementation(answer);
    const call = await startCall({ isNoiseSuppressed: true });

    expect(call.processed).toBeUndefined();
    expect(call.getSource()).toBe(call.sentTrack);
    expect(call.sentryService.addBreadcrumb).toHaveBeenCalledTimes(breadcrumbs);
    expect(call.sentryService.captureException).toHaveBeenCalledTimes(exceptions);
    call.end();
    await expectAllClosed();
  },
);

test('a microphone that the system silences shows in the call, unless the user has muted it', async () => {
  const call = await startCall();
  await preferOtherMicrophone();
  await expect.poll(() => call.getSource()).not.toBe(call.sentTrack);
  const tell = (type: 'mute' | 'unmute') => call.getSource()?.dispatchEvent(new Event(type));

  tell('mute');
  expect(call.getMuteStatus()).toBe(CallMuteStatus.OS_MUTED);
  tell('unmute');
  expect(call.getMuteStatus()).toBe(CallMuteStatus.DEFAULT);

  call.setMuteStatus(CallMuteStatus.MUTED);
  tell('mute');
  expect(call.getMuteStatus()).toBe(CallMuteStatus.MUTED);
  call.end();
});
