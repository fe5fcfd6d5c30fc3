import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { readStoredJson } from '#core/storage.ts';
import { isObject } from '#core/values.ts';

/* The microphone and the speaker that the user has chosen for calls. They outlast a sign-out. */

export type PreferredMicrophone = { deviceId: string; label: string };
export type PreferredSpeaker = { deviceId: string; label: string; groupId?: string };
export type PreferredAudioDevices = {
  preferredInputDevice?: PreferredMicrophone;
  preferredOutputDevice?: PreferredSpeaker;
};

/** Events of the window. */
export const PREFERRED_MICROPHONE_CHANGED_EVENT = 'preferredMicrophoneChanged';
export const PREFERRED_SPEAKER_CHANGED_EVENT = 'preferredSpeakerChanged';

const { SIP_PREFERRED_AUDIO_DEVICES } = LOCAL_STORAGE_KEYS;

const isDeviceOrAbsent = (value: unknown) =>
  value === undefined ||
  (isObject(value) &&
    typeof value.deviceId === 'string' &&
    typeof value.label === 'string' &&
    typeof (value.groupId ?? '') === 'string');

const arePreferredAudioDevices = (value: unknown): value is PreferredAudioDevices =>
  isObject(value) && isDeviceOrAbsent(value.preferredInputDevice) && isDeviceOrAbsent(value.preferredOutputDevice);

export function getPreferredAudioDevices(): PreferredAudioDevices {
  const stored = readStoredJson(localStorage, SIP_PREFERRED_AUDIO_DEVICES);
  return arePreferredAudioDevices(stored) ? stored : {};
}

function store(devices: PreferredAudioDevices, event: string): void {
  const isEmpty = !devices.preferredInputDevice && !devices.preferredOutputDevice;
  if (isEmpty) localStorage.removeItem(SIP_PREFERRED_AUDIO_DEVICES);
  else localStorage.setItem(SIP_PREFERRED_AUDIO_DEVICES, JSON.stringify(devices));
  window.dispatchEvent(new Event(event));
}

const storeMicrophone = (preferredInputDevice: PreferredMicrophone | undefined) =>
  store({ ...getPreferredAudioDevices(), preferredInputDevice }, PREFERRED_MICROPHONE_CHANGED_EVENT);

const storeSpeaker = (preferredOutputDevice: PreferredSpeaker | undefined) =>
  store({ ...getPreferredAudioDevices(), preferredOutputDevice }, PREFERRED_SPEAKER_CHANGED_EVENT);

/** Also takes a device as the browser lists it, and keeps what is needed of it. */
export const setPreferredMicrophone = ({ deviceId, label }: PreferredMicrophone) =>
  storeMicrophone({ deviceId, label });
export const clearPreferredMicrophone = () => storeMicrophone(undefined);

export const setPreferredSpeaker = ({ deviceId, label, groupId }: PreferredSpeaker) =>
  storeSpeaker({ deviceId, label, groupId });
export const clearPreferredSpeaker = () => storeSpeaker(undefined);
