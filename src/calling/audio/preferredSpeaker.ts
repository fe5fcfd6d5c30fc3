import { enumerateAudioDevices, findDeviceById, isDefaultDevice, isSpeakerSelectionSupported } from './audioDevices.ts';
import { getPreferredAudioDevices, type PreferredSpeaker, setPreferredSpeaker } from './preferredDevices.ts';

type PreferredOutput = {
  resolvedDevice?: MediaDeviceInfo;
  /** Without any, nothing can be said about the preferred one. */
  areOutputDevicesAvailable: boolean;
  storedDevice?: PreferredSpeaker;
};

/** The same speaker can come back under another id, after an update or at another socket. */
const findSpeaker = (devices: MediaDeviceInfo[], { deviceId, label, groupId }: PreferredSpeaker) =>
  findDeviceById(devices, deviceId) ??
  devices.find((device) => device.label !== '' && device.label === label) ??
  devices.find((device) => groupId && device.groupId === groupId && !isDefaultDevice(device));

export async function resolvePreferredOutputDevice(): Promise<PreferredOutput> {
  const { preferredOutputDevice: storedDevice } = getPreferredAudioDevices();
  if (!storedDevice?.deviceId || !isSpeakerSelectionSupported()) return { areOutputDevicesAvailable: false };

  const { outputDevices } = await enumerateAudioDevices().catch(() => ({ outputDevices: [] }));
  const resolvedDevice = findSpeaker(outputDevices, storedDevice);
  if (resolvedDevice && resolvedDevice.deviceId !== storedDevice.deviceId) {
    const { deviceId, label, groupId } = resolvedDevice;
    setPreferredSpeaker({
      deviceId,
      label: label || storedDevice.label,
      groupId: groupId || storedDevice.groupId,
    });
  }
  return { resolvedDevice, areOutputDevicesAvailable: outputDevices.length > 0, storedDevice };
}

/** The preferred speaker is gone, while others are there. */
export const isSpeakerMissing = ({ resolvedDevice, areOutputDevicesAvailable, storedDevice }: PreferredOutput) =>
  storedDevice !== undefined && areOutputDevicesAvailable && !resolvedDevice;
