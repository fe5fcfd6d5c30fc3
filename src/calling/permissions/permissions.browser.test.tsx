/*
 * Tests the microphone and sound permissions in a real browser, with small components that do
 * nothing but run one hook. The microphone permission is changed through the DevTools protocol
 * where the browser's own events matter, and through mocks where an answer must be forced. The
 * results are read from the store, the preferred devices and the toasts. Mocks, timers and the
 * permission are put back after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cdp } from 'vitest/browser';
import { AnalyticsEvent } from '#core/analytics/events.ts';
import { PlayAudioPermissionStatus, PlayAudioPromptSource } from '#core/interface/browser-permissions/state.ts';
import { setLoginStatus } from '#core/session/state.ts';
import { setIncomingStartCallData } from '#core/sip/actions.ts';
import { CallOriginator, CallWebRTCStatus } from '#core/sip/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { watchAudio } from '#testing/audio.ts';
import { callFromAnn } from '#testing/calls.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { getPreferredAudioDevices, setPreferredMicrophone, setPreferredSpeaker } from '../audio/preferredDevices.ts';
import { requestMicrophonePermission } from './microphonePermission.ts';
import { useMicrophonePermissionWatcher } from './useMicrophonePermissionWatcher.ts';
import { usePlayAudioPermissionCheck } from './usePlayAudioPermissionCheck.ts';
import { useSipMediaPermission } from './useSipMediaPermission.ts';

let audio: ReturnType<typeof watchAudio>;

beforeEach(() => {
  audio = watchAudio();
  toastNotifications.reset();
});
afterEach(async () => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
  // The permission belongs to the browser context and not to the page's mocks, so a 'denied' would
  // otherwise carry over into the next test.
  await setPermission('granted');
});

/** Changes the microphone permission, as the user does in the browser's settings. */
async function setPermission(setting: PermissionState): Promise<void> {
  // The protocol sets permissions for one browser context, so the id of the context in which this
  // page runs is looked up first.
  const browser = cdp();
  const { targetInfo } = await browser.send('Target.getTargetInfo');
  const { browserContextId } = targetInfo;
  await browser.send('Browser.setPermission', { permission: { name: 'microphone' }, setting, browserContextId });
}

/**
 * NotAllowedError is what browsers give when access to the microphone is refused. The mock keeps
 * rejecting until the mocks are restored.
 */
const refuseMicrophone = () =>
  audio.getUserMedia.mockRejectedValue(new DOMException('Permission denied', 'NotAllowedError'));

const getToasts = () => toastNotifications.getState().toasts;

/**
 * The test browser has no such device, so wherever devices are looked up this one counts as
 * missing.
 */
const headset = { deviceId: 'headset', label: 'Headset' };

function MicrophoneWatcher() {
  useMicrophonePermissionWatcher();
  return null;
}

test('a microphone refused in the browser is known at once, and so is the later grant', async () => {
  const { store } = await renderApp(<MicrophoneWatcher />);
  store.dispatch(setLoginStatus(RequestStatus.SUCCEEDED));
  const getPermission = () => store.getState().browserPermissions.microphone;
  // The first answer must be stored before the permission changes, or the test would not show that
  // the change event was followed.
  await expect.poll(() => getPermission()).toBe('granted');
  setPreferredMicrophone(headset);
  setPreferredSpeaker(headset);

  await setPermission('denied');
  await expect.poll(() => getPermission()).toBe('denied');
  // A denial clears the microphone and the speaker alike, though only the microphone was refused.
  expect(getPreferredAudioDevices()).toEqual({});

  await setPermission('granted');
  await expect.poll(() => getPermission()).toBe('granted');
});

test('a grant that sends no event is known when the window gets the focus, and an unchanged answer changes nothing', async () => {
  const query = vi.spyOn(navigator.permissions, 'query');
  // Each answer is a bare EventTarget that never fires `change`, so the focus event is the only
  // way to learn of a new state.
  const answer = (state: PermissionState) =>
    query.mockResolvedValue(Object.assign(new EventTarget(), { state }) as PermissionStatus);
  answer('denied');
  const { store } = await renderApp(<MicrophoneWatcher />);
  store.dispatch(setLoginStatus(RequestStatus.SUCCEEDED));
  const getPermission = () => store.getState().browserPermissions.microphone;
  await expect.poll(getPermission).toBe('denied');

  setPreferredMicrophone(headset);
  // The query is made synchronously in the focus handler, so this focus still gets 'denied' and
  // the next one 'granted'. The repeated 'denied' equals the last known state and must be ignored.
  window.dispatchEvent(new Event('focus'));
  answer('granted');
  window.dispatchEvent(new Event('focus'));
  await expect.poll(getPermission).toBe('granted');
  // Had the repeated 'denied' been stored again, `denyMicrophone` would have cleared the headset
  // chosen just before.
  expect(getPreferredAudioDevices().preferredInputDevice).toEqual(headset);
});

const microphoneInUse = { deviceId: 'default', label: 'Fake Default Audio Input' };
const speakerInUse = { deviceId: 'default', label: 'Fake Default Audio Output' };

// The notice depends on what was preferred before. With nothing stored it is shown because there
// was no microphone; with the headset, because the missing device is forgotten and the devices are
// captured again; with the default device nothing changes, so no toast appears.
test.each([
  { microphone: 'none', stored: undefined, hasNotice: true },
  { microphone: 'one that was pulled out', stored: headset, hasNotice: true },
  { microphone: 'one that is there', stored: microphoneInUse, hasNotice: false },
])('preferred is $microphone: after the grant it is the one in use, noticed: $hasNotice', async (example) => {
  if (example.stored) setPreferredMicrophone(example.stored);
  const store = createTestStore();

  expect(await requestMicrophonePermission(store.dispatch)).toBe(true);

  expect(store.getState().browserPermissions.microphone).toBe('granted');
  expect(getPreferredAudioDevices()).toEqual({
    preferredInputDevice: microphoneInUse,
    preferredOutputDevice: speakerInUse,
  });
  expect(getToasts()).toMatchObject(example.hasNotice ? [{ duration: 15_000, closable: true }] : []);
  // Asking for the permission opens the microphone, and it must not stay open afterwards.
  expect(audio.getOpenMicrophones()).toEqual([]);
});

test('a refused microphone takes the preferred devices with it', async () => {
  refuseMicrophone();
  // Only a speaker is stored, which shows that the refusal clears it even when no microphone was
  // preferred.
  setPreferredSpeaker(headset);
  const store = createTestStore();
  expect(await requestMicrophonePermission(store.dispatch)).toBe(false);
  expect(store.getState().browserPermissions.microphone).toBe('denied');
  expect(getPreferredAudioDevices()).toEqual({});
});

function PlayAudioCheck() {
  usePlayAudioPermissionCheck();
  return null;
}

test.each([
  { isRefused: false, expected: { status: PlayAudioPermissionStatus.IDLE } },
  {
    isRefused: true,
    expected: { status: PlayAudioPermissionStatus.PROMPT, source: PlayAudioPromptSource.MANUAL_CHECK },
  },
])('ten seconds after the sign-in a sound is tried, refused: $isRefused', async ({ isRefused, expected }) => {
  // Only the timeouts are faked. Everything else, such as the playback, runs in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const play = vi.spyOn(HTMLMediaElement.prototype, 'play');
  if (isRefused) play.mockRejectedValue(new DOMException('The user has not clicked yet', 'NotAllowedError'));
  // The check waits for an active tab, so the state has to say so from the start.
  const { store } = await renderApp(<PlayAudioCheck />, { state: { browserTabs: { isActiveTab: true } } });
  store.dispatch(setLoginStatus(RequestStatus.SUCCEEDED));

  // One millisecond short of ten seconds nothing may be played; the next millisecond completes the
  // delay.
  await vi.advanceTimersByTimeAsync(9999);
  expect(play).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  // Playback settles in real time, which advancing the fake timers does not guarantee, so its
  // promise is awaited before the state is checked.
  await Promise.allSettled([play.mock.results[0]?.value]);
  // Another twenty seconds show that the check does not repeat. After a success the status stays
  // IDLE, but the effect does not run again because its dependencies are unchanged.
  await vi.advanceTimersByTimeAsync(20_000);

  expect(play).toHaveBeenCalledOnce();
  expect(play.mock.settledResults[0]?.type).toBe(isRefused ? 'rejected' : 'fulfilled');
  expect(store.getState().browserPermissions.playAudio).toEqual(expected);
});

type GetPermission = ReturnType<typeof useSipMediaPermission>['getSIPMediaPermission'];

/**
 * Passes the hook's function out on each render, so that the test can call it outside the
 * component.
 */
function CallButton({ onStart }: { onStart: (getPermission: GetPermission) => void }) {
  const { getSIPMediaPermission } = useSipMediaPermission();
  onStart(getSIPMediaPermission);
  return null;
}

// A refused incoming call also removes the calls in the push state, so only 'other' is left. A
// refused outgoing call leaves both in the list.
test.each([
  {
    originator: CallOriginator.LOCAL,
    title: 'OUTGOING CALL',
    message: 'If you want to make a call, please grant the microphone permission first!',
    callsLeft: ['push', 'other'],
  },
  {
    originator: CallOriginator.REMOTE,
    title: 'INCOMING CALL',
    message: 'To answer the call, please grant the microphone permission first.',
    callsLeft: ['other'],
  },
])(
  'without a microphone the user reads why no $title is possible',
  async ({ originator, title, message, callsLeft }) => {
    const onStart = vi.fn<(getPermission: GetPermission) => void>();
    const pushToDataLayer = vi.fn();
    const calls = [callFromAnn('push', { statuses: { webRTC: CallWebRTCStatus.PUSH_INCOMING } }), callFromAnn('other')];
    const { store } = await renderApp(<CallButton onStart={onStart} />, {
      state: { sip: { dataCalls: calls } },
      services: { analyticsService: { pushToDataLayer } },
    });
    store.dispatch(setIncomingStartCallData({ incomingTransactionID: 'push-transaction' }));
    const getPermission = onStart.mock.lastCall?.[0];

    // The successful case comes first: the microphone is closed again and no toast is shown, so
    // the toast and the log entry below can come only from the refusal.
    expect(await getPermission?.({ originator })).toEqual({ hasMediaPermission: true });
    expect(audio.getOpenMicrophones()).toEqual([]);
    expect(getToasts()).toEqual([]);

    refuseMicrophone();
    expect(await getPermission?.({ originator })).toEqual({ hasMediaPermission: false });
    expect(getToasts()).toMatchObject([{ heading: 'Microphone permission needed', message }]);
    expect(pushToDataLayer).toHaveBeenCalledExactlyOnceWith({
      event: AnalyticsEvent.CALL_LOGS,
      variables: expect.objectContaining({ sipCallTitle: title, sipCallOriginator: originator }),
    });
    const { dataCalls, dataSIPStartCall } = store.getState().sip;
    expect(dataCalls.map(({ ids }) => ids.webRTC)).toEqual(callsLeft);
    expect(dataSIPStartCall.incomingTransactionID).toBe(originator === CallOriginator.REMOTE ? '' : 'push-transaction');
  },
);
