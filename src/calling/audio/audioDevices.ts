import { translate } from '#core/intl.ts';

/** The device that the operating system takes now, as the browser lists it. */
export const DEFAULT_DEVICE_ID = 'default';

/** The id of the only speaker on offer in a browser that cannot choose one. */
export const SYSTEM_DEFAULT_DEVICE_ID = 'system-default';

export const isDefaultDevice = ({ deviceId }: { deviceId: string }) => deviceId === DEFAULT_DEVICE_ID;

declare global {
  interface AudioContext {
    /** Some browsers lack this method. */
    setSinkId?: (sinkId: string) => Promise<void>;
  }
  interface AudioContextOptions {
    sinkId?: { type: 'none' };
  }
}

export const isSpeakerSelectionSupported = () => 'AudioContext' in window && 'setSinkId' in AudioContext.prototype;

/** Before the user allows the microphone, the browser lists devices without ids: they are left out. */
export async function enumerateAudioDevices() {
  const devices = await navigator.mediaDevices.enumerateDevices();
  const select = (kind: MediaDeviceKind) => devices.filter((device) => device.kind === kind && device.deviceId !== '');
  return { inputDevices: select('audioinput'), outputDevices: select('audiooutput') };
}

export const findDeviceById = (devices: MediaDeviceInfo[], deviceId: string) =>
  devices.find((device) => device.deviceId === deviceId);

export async function findPresentDevice(stored?: { deviceId: string }): Promise<MediaDeviceInfo | undefined> {
  if (!stored?.deviceId) return undefined;
  return findDeviceById(await navigator.mediaDevices.enumerateDevices(), stored.deviceId);
}

/** The real device behind the default of the system. */
export async function resolveDefaultInputDevice(): Promise<MediaDeviceInfo | undefined> {
  const { inputDevices } = await enumerateAudioDevices();
  const defaultDevice = inputDevices.find(isDefaultDevice);
  if (!defaultDevice) return undefined;
  const { groupId, label } = defaultDevice;
  const group = inputDevices.filter((device) => !isDefaultDevice(device) && device.groupId === groupId);
  // The microphones at one sound card share a group. The default is labelled as in "Default - Headset Microphone".
  return group.find((device) => label.endsWith(` - ${device.label}`)) ?? group[0];
}

export const stripDefaultDevicePrefix = (label: string) => label.replace('Default - ', '');

const nameSystemDefault = (label: string) =>
  translate('Settings.Audio.system_default_device', { device: stripDefaultDevicePrefix(label) });

export const getAudioDeviceLabel = (device: { deviceId: string; label: string }) =>
  isDefaultDevice(device) ? nameSystemDefault(device.label) : device.label;

export const getSystemDefaultDeviceLabel = (devices: { deviceId: string; label: string }[]) =>
  nameSystemDefault(devices.find(isDefaultDevice)?.label ?? '');
