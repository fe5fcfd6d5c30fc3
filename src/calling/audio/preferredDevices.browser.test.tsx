import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import {
  getPreferredAudioDevices,
  type PreferredMicrophone,
  type PreferredSpeaker,
  setPreferredMicrophone,
  setPreferredSpeaker,
} from './preferredDevices.ts';
import { applyPreferredInputDevice } from './preferredMicrophone.ts';
import { resolvePreferredOutputDevice } from './preferredSpeaker.ts';
import { switchSpeaker } from './switchSpeaker.ts';

beforeEach(() => toastNotifications.reset());
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const createDevice = (kind: MediaDeviceKind, deviceId: string, label = '', groupId = '') =>
  ({ kind, deviceId, label, groupId }) as MediaDeviceInfo;
const microphone = createDevice.bind(null, 'audioinput');
const speaker = createDevice.bind(null, 'audiooutput');

const plugIn = (...devices: MediaDeviceInfo[]) =>
  vi.spyOn(navigator.mediaDevices, 'enumerateDevices').mockResolvedValue(devices);

const getToasts = () => toastNotifications.getState().toasts.map(({ message }) => message);

const MICROPHONE_GONE =
  'Your preferred microphone was disconnected. The system default microphone will be used instead.';
const SPEAKER_GONE = 'Your preferred speaker was disconnected. The system default speaker will be used instead.';

const headset = { deviceId: 'headset', label: 'Headset' };

test.each<{
  preferred: string;
  stored?: PreferredMicrophone;
  present: MediaDeviceInfo[];
  asked: MediaStreamConstraints['audio'];
  toasts?: string[];
}>([
  { preferred: 'none', present: [microphone('headset')], asked: true },
  {
    preferred: 'one that is there',
    stored: headset,
    present: [microphone('headset')],
    asked: { deviceId: { exact: 'headset' } },
  },
  {
    preferred: 'one pulled out while the program was closed',
    stored: headset,
    present: [microphone('laptop')],
    asked: true,
    toasts: [MICROPHONE_GONE],
  },
  {
    preferred: 'one that the browser does not name before the user allows it',
    stored: headset,
    present: [microphone('')],
    asked: { deviceId: { exact: 'headset' } },
  },
  {
    preferred: 'the one that the system takes',
    stored: { deviceId: 'default', label: 'Default - Laptop' },
    present: [microphone('default', '', 'a'), microphone('headset', '', 'b'), microphone('laptop', '', 'a')],
    asked: { deviceId: { exact: 'laptop' } },
  },
  {
    preferred: 'the one that the system takes, of two at the same sound card',
    stored: { deviceId: 'default', label: 'Default - Headset Microphone' },
    present: [
      microphone('default', 'Default - Headset Microphone', 'a'),
      microphone('laptop', 'Microphone', 'a'),
      microphone('headset', 'Headset Microphone', 'a'),
    ],
    asked: { deviceId: { exact: 'headset' } },
  },
])('preferred: $preferred', async ({ stored, present, asked, toasts = [] }) => {
  plugIn(...present);
  if (stored) setPreferredMicrophone(stored);
  expect(await applyPreferredInputDevice({ audio: true, video: false })).toEqual({ audio: asked, video: false });
  expect(getToasts()).toEqual(toasts);
});

const stored: PreferredSpeaker = { deviceId: 'old', label: 'Desk speaker', groupId: 'desk' };

test.each([
  { speakerIs: 'where it was', present: [speaker('other'), speaker('old')], found: 'old' },
  { speakerIs: 'known by its name', present: [speaker('default'), speaker('new', 'Desk speaker')], found: 'new' },
  {
    speakerIs: 'known by its group',
    present: [speaker('default', 'Default - X', 'desk'), speaker('new', 'X', 'desk')],
    found: 'new',
  },
  { speakerIs: 'gone', present: [speaker('other', 'Other', 'other')], found: undefined },
])('the preferred speaker is $speakerIs', async ({ present, found }) => {
  plugIn(...present);
  setPreferredSpeaker(stored);
  const { resolvedDevice } = await resolvePreferredOutputDevice();
  expect(resolvedDevice?.deviceId).toBe(found);
  expect(getPreferredAudioDevices().preferredOutputDevice?.deviceId).toBe(found ?? 'old');
});

test.each([
  { speakerIs: 'pulled out', presentLater: [speaker('other')], kept: undefined, toasts: [SPEAKER_GONE] },
  { speakerIs: 'back in time', presentLater: [speaker('other'), speaker('old')], kept: stored, toasts: [] },
])('a speaker that is $speakerIs', async ({ presentLater, kept, toasts }) => {
  vi.useFakeTimers();
  plugIn(speaker('other'));
  setPreferredSpeaker(stored);
  const switching = switchSpeaker();
  await vi.advanceTimersByTimeAsync(2499);
  expect(getPreferredAudioDevices().preferredOutputDevice).toEqual(stored);

  plugIn(...presentLater);
  await vi.advanceTimersByTimeAsync(1);
  await switching;
  expect(getPreferredAudioDevices().preferredOutputDevice).toEqual(kept);
  expect(getToasts()).toEqual(toasts);
});

test('a pulled out speaker is told once, though the browser sends several events', async () => {
  vi.useFakeTimers();
  const listing = () => new Promise<MediaDeviceInfo[]>((resolve) => setTimeout(resolve, 1, [speaker('other')]));
  vi.spyOn(navigator.mediaDevices, 'enumerateDevices').mockImplementation(listing);
  setPreferredSpeaker(stored);
  const switching = Promise.all([switchSpeaker(), switchSpeaker()]);
  await vi.runAllTimersAsync();
  await switching;
  expect(getToasts()).toEqual([SPEAKER_GONE]);
});

test.each([
  { written: 'nonsense' },
  { written: '{"preferredInputDevice":{"deviceId":"headset"}}' },
  { written: '[1]' },
])('of $written no preference is read, and it stays as it is', ({ written }) => {
  localStorage.setItem(LOCAL_STORAGE_KEYS.SIP_PREFERRED_AUDIO_DEVICES, written);
  const { preferredInputDevice, preferredOutputDevice } = getPreferredAudioDevices();
  expect([preferredInputDevice, preferredOutputDevice]).toEqual([undefined, undefined]);
  expect(localStorage.getItem(LOCAL_STORAGE_KEYS.SIP_PREFERRED_AUDIO_DEVICES)).toBe(written);
});
