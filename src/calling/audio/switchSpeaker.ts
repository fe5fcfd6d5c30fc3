import { translate } from '#core/intl.ts';
import { showInfoToast } from '#ui/toast/toastNotifications.ts';
import { routeAllCallAudio } from './callAudioElements.ts';
import { clearPreferredSpeaker, getPreferredAudioDevices } from './preferredDevices.ts';
import { isSpeakerMissing, resolvePreferredOutputDevice } from './preferredSpeaker.ts';

const SPEAKER_RECHECK_DELAY_MS = 2500;

/** Plays the calls on the speaker that is to be used from now on. */
export async function switchSpeaker(): Promise<void> {
  let output = await resolvePreferredOutputDevice();
  if (isSpeakerMissing(output)) {
    // Some speakers go and come back at once, as when a headset changes its profile.
    await new Promise((resolve) => setTimeout(resolve, SPEAKER_RECHECK_DELAY_MS));
    output = await resolvePreferredOutputDevice();
  }
  if (isSpeakerMissing(output)) {
    // One unplugged headset sends several events, and the first has led here already.
    if (getPreferredAudioDevices().preferredOutputDevice?.deviceId !== output.storedDevice?.deviceId) return;
    // This fires the change event, which calls this function again.
    clearPreferredSpeaker();
    showInfoToast({
      message: translate('Settings.Audio.preferred_speaker_disconnected'),
      closable: true,
    });
    return;
  }
  await routeAllCallAudio((output.resolvedDevice ?? output.storedDevice)?.deviceId ?? '');
}
