import { translate } from '#core/intl.ts';
import { showInfoToast } from '#ui/toast/toastNotifications.ts';
import {
  DEFAULT_DEVICE_ID,
  enumerateAudioDevices,
  findDeviceById,
  findPresentDevice,
  isDefaultDevice,
  resolveDefaultInputDevice,
} from './audioDevices.ts';
import { clearPreferredMicrophone, getPreferredAudioDevices } from './preferredDevices.ts';

const getPreferredMicrophoneId = () => getPreferredAudioDevices().preferredInputDevice?.deviceId;

/** Tells the user only once, even if several callers find the microphone missing at the same time. */
function forgetMissingMicrophone(deviceId: string): void {
  if (getPreferredMicrophoneId() !== deviceId) return;
  clearPreferredMicrophone();
  showInfoToast({
    message: translate('Settings.Audio.preferred_microphone_disconnected'),
    closable: true,
  });
}

/** Call it when a device was plugged in or unplugged. */
export async function forgetUnpluggedMicrophone(): Promise<void> {
  const deviceId = getPreferredMicrophoneId();
  if (!deviceId || deviceId === DEFAULT_DEVICE_ID || (await findPresentDevice({ deviceId }))) return;
  forgetMissingMicrophone(deviceId);
}

const withMicrophone = (constraints: MediaStreamConstraints, deviceId: string): MediaStreamConstraints => ({
  ...constraints,
  audio: { ...(typeof constraints.audio === 'object' && constraints.audio), deviceId: { exact: deviceId } },
});

/** Asks for the microphone that the user prefers. One that was pulled out while the program was closed is forgotten. */
export async function applyPreferredInputDevice(constraints: MediaStreamConstraints): Promise<MediaStreamConstraints> {
  const { preferredInputDevice: preferred } = getPreferredAudioDevices();
  if (!preferred?.deviceId) return constraints;

  if (isDefaultDevice(preferred)) {
    const device = (await resolveDefaultInputDevice()) ?? preferred;
    return withMicrophone(constraints, device.deviceId);
  }
  const { inputDevices } = await enumerateAudioDevices();
  if (inputDevices.length > 0 && !findDeviceById(inputDevices, preferred.deviceId)) {
    forgetMissingMicrophone(preferred.deviceId);
    return constraints;
  }
  return withMicrophone(constraints, preferred.deviceId);
}
