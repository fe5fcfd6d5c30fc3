import { PREFERRED_MICROPHONE_CHANGED_EVENT } from './preferredDevices.ts';

/** Opens the microphone for a call. If the system takes it away later, the live calls open it again. */
export async function openMicrophone(constraints: MediaStreamConstraints): Promise<MediaStream> {
  const stream = await navigator.mediaDevices.getUserMedia(constraints);
  const reopen = () => window.dispatchEvent(new Event(PREFERRED_MICROPHONE_CHANGED_EVENT));
  for (const track of stream.getAudioTracks()) track.addEventListener('ended', reopen);
  return stream;
}
