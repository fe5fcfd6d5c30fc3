import { hasMediaDevices } from '#core/interface/browser.ts';
import {
  DEFAULT_DEVICE_ID,
  enumerateAudioDevices,
  findDeviceById,
  isSpeakerSelectionSupported,
} from './audioDevices.ts';
import { getPreferredAudioDevices, setPreferredMicrophone, setPreferredSpeaker } from './preferredDevices.ts';

async function storeFirstDevices(track: MediaStreamTrack): Promise<void> {
  const { preferredInputDevice, preferredOutputDevice } = getPreferredAudioDevices();
  const { deviceId } = track.getSettings();
  if (!preferredInputDevice && deviceId) setPreferredMicrophone({ deviceId, label: track.label });

  if (preferredOutputDevice || !isSpeakerSelectionSupported()) return;
  const { outputDevices } = await enumerateAudioDevices();
  const speaker = findDeviceById(outputDevices, DEFAULT_DEVICE_ID);
  if (speaker) setPreferredSpeaker({ deviceId: speaker.deviceId, label: speaker.label });
}

/** Asks for the microphone, and takes the devices in use for the preferred ones when the user has chosen none. */
export async function capturePreferredAudioDevices(audio = true, video = false): Promise<void> {
  if (!hasMediaDevices()) throw new Error('Dev Error: User Media Not Supported!');
  const stream = await navigator.mediaDevices.getUserMedia({ audio, video });
  if (!stream) throw new Error('Dev Error: User Media Permission Denied!');

  try {
    const [track] = stream.getAudioTracks();
    if (track) await storeFirstDevices(track);
  } finally {
    for (const track of stream.getTracks()) track.stop();
  }
}
