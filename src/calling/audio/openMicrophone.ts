import { PREFERRED_MICROPHONE_CHANGED_EVENT } from './preferredDevices.ts';

/** A broken device can be lost again as soon as it is open, and one that has just come back may not open yet. */
const PAUSE_MS = 1000;

let lastAttemptAt = Number.NEGATIVE_INFINITY;
let nextAttempt: ReturnType<typeof setTimeout> | undefined;

/** Has the live calls open their microphone again, as if another one had been chosen: at once, but only once a second. */
export function reopenMicrophone(): void {
  cancelReopening();
  const attempt = () => {
    lastAttemptAt = performance.now();
    window.dispatchEvent(new Event(PREFERRED_MICROPHONE_CHANGED_EVENT));
  };
  nextAttempt = setTimeout(attempt, lastAttemptAt + PAUSE_MS - performance.now());
}

export const cancelReopening = () => clearTimeout(nextAttempt);

/** Opens the microphone for a call. If the system takes it away later, the live calls open it again. */
export async function openMicrophone(constraints: MediaStreamConstraints): Promise<MediaStream> {
  const stream = await navigator.mediaDevices.getUserMedia(constraints);
  for (const track of stream.getAudioTracks()) track.addEventListener('ended', reopenMicrophone);
  return stream;
}
