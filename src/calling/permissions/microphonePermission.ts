import { setMicrophonePermission } from '#core/interface/browser-permissions/state.ts';
import { translate } from '#core/intl.ts';
import type { AppDispatch } from '#core/store/types.ts';
import { showInfoToast } from '#ui/toast/toastNotifications.ts';
import { findPresentDevice } from '../audio/audioDevices.ts';
import { capturePreferredAudioDevices } from '../audio/capturePreferredAudioDevices.ts';
import {
  clearPreferredMicrophone,
  clearPreferredSpeaker,
  getPreferredAudioDevices,
  PREFERRED_SPEAKER_CHANGED_EVENT,
} from '../audio/preferredDevices.ts';
import { isSpeakerMissing, resolvePreferredOutputDevice } from '../audio/preferredSpeaker.ts';

const NOTICE_DURATION_MS = 15_000;

/** Tells whether any was missing. */
async function forgetMissingDevices(): Promise<boolean> {
  const isMicrophoneGone = !(await findPresentDevice(getPreferredAudioDevices().preferredInputDevice));
  const isSpeakerGone = isSpeakerMissing(await resolvePreferredOutputDevice());
  if (isMicrophoneGone) clearPreferredMicrophone();
  if (isSpeakerGone) clearPreferredSpeaker();
  return isMicrophoneGone || isSpeakerGone;
}

/** Without the permission the choice of devices is void: the next grant makes a new one. */
export function denyMicrophone(dispatch: AppDispatch): void {
  dispatch(setMicrophonePermission('denied'));
  clearPreferredMicrophone();
  clearPreferredSpeaker();
}

/** Asks the user for the microphone, and tells whether it was granted. */
export async function requestMicrophonePermission(dispatch: AppDispatch): Promise<boolean> {
  const hadMicrophone = getPreferredAudioDevices().preferredInputDevice !== undefined;
  let hasNewDevices: boolean;
  try {
    await capturePreferredAudioDevices();
    // Only from here on are devices listed with their ids, so that a missing one can be told from a hidden one.
    hasNewDevices = await forgetMissingDevices();
    if (hasNewDevices) await capturePreferredAudioDevices();
  } catch {
    denyMicrophone(dispatch);
    return false;
  }

  dispatch(setMicrophonePermission('granted'));
  if (getPreferredAudioDevices().preferredOutputDevice)
    window.dispatchEvent(new Event(PREFERRED_SPEAKER_CHANGED_EVENT));
  if (hasNewDevices || !hadMicrophone) {
    showInfoToast({
      message: translate('General.Permissions.microphone_permission_granted'),
      duration: NOTICE_DURATION_MS,
      closable: true,
    });
  }
  return true;
}
