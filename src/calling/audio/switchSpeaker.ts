import { getIntl } from '#core/intl.ts';
import { showInfoToast } from '#ui/toast/toastNotifications.ts';
import { routeAllCallAudio } from './callAudioElements.ts';
import { clearPreferredSpeaker } from './preferredDevices.ts';
import { resolvePreferredOutputDevice } from './preferredSpeaker.ts';

const SPEAKER_RECHECK_DELAY_MS = 2500;

type PreferredOutput = Awaited<ReturnType<typeof resolvePreferredOutputDevice>>;

const isUnplugged = ({ resolvedDevice, areOutputDevicesAvailable, storedDevice }: PreferredOutput) =>
  storedDevice !== undefined && areOutputDevicesAvailable && !resolvedDevice;

/** Plays the calls on the speaker that is to be used from now on. */
export async function switchSpeaker(): Promise<void> {
  let output = await resolvePreferredOutputDevice();
  if (isUnplugged(output)) {
    // Some speakers go and come back at once, as when a headset changes its profile.
    await new Promise((resolve) => setTimeout(resolve, SPEAKER_RECHECK_DELAY_MS));
    output = await resolvePreferredOutputDevice();
  }
  if (isUnplugged(output)) {
    // Which tells of a change, and so leads back here.
    clearPreferredSpeaker();
    showInfoToast({
      message: getIntl().formatMessage({ id: 'Settings.Audio.preferred_speaker_disconnected' }),
      closable: true,
    });
    return;
  }
  await routeAllCallAudio((output.resolvedDevice ?? output.storedDevice)?.deviceId ?? '');
}
