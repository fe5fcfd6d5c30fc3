/*
 * Tries to play a silent clip some time after the sign-in, and asks for the sound permission if
 * the browser refuses. The hook decides from the store and the screen size whether the check is
 * due, and a timer then runs `isSoundAllowed`. A refusal stores the PROMPT status; a success
 * changes nothing in the store.
 */
import { useEffect } from 'react';
import { selectIsKycBlocked } from '#core/categories/kycSelectors.ts';
import { selectPlayAudioPermission } from '#core/interface/browser-permissions/selectors.ts';
import {
  PlayAudioPermissionStatus,
  PlayAudioPromptSource,
  setPlayAudioPermission,
} from '#core/interface/browser-permissions/state.ts';
import { selectIsActiveTab } from '#core/interface/browser-tabs/selectors.ts';
import { useScreenSize } from '#core/interface/useScreenSize.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { isPlayRefused } from '../audio/playFailure.ts';
import { SILENT_AUDIO_BLOB } from './silentAudio.ts';

async function isSoundAllowed(): Promise<boolean> {
  const url = URL.createObjectURL(SILENT_AUDIO_BLOB);
  try {
    await new Audio(url).play();
    return true;
  } catch (failure) {
    // Only a refusal by the browser counts as forbidden. For any other failure the answer is true,
    // since asking the user for permission would not help.
    return !isPlayRefused(failure);
  } finally {
    // An object URL keeps its blob reachable until it is revoked, so this is done after success
    // and failure alike.
    URL.revokeObjectURL(url);
  }
}

/** Finds out, before the first call, whether it will ring. */
export function usePlayAudioPermissionCheck(): void {
  const dispatch = useAppDispatch();
  const { statusLogin } = useAppSelector(selectAuthenticationStatuses);
  const isActiveTab = useAppSelector(selectIsActiveTab);
  const isKycBlocked = useAppSelector(selectIsKycBlocked);
  const { status } = useAppSelector(selectPlayAudioPermission);
  const { isMobile } = useScreenSize();
  // The IDLE status is one of the conditions, so once PROMPT is stored the check is no longer due.
  const isDue =
    statusLogin === RequestStatus.SUCCEEDED &&
    isActiveTab &&
    !isMobile &&
    !isKycBlocked &&
    status === PlayAudioPermissionStatus.IDLE;

  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(async () => {
      if (await isSoundAllowed()) return;
      const source = PlayAudioPromptSource.MANUAL_CHECK;
      dispatch(setPlayAudioPermission({ status: PlayAudioPermissionStatus.PROMPT, source }));
    }, SIP_CONSTANTS.TIMEOUTS.PLAY_AUDIO_CHECK_MS);
    // If a condition ceases to hold before the delay is over, the check is cancelled. When all
    // hold again, the full delay starts anew.
    return () => clearTimeout(timer);
  }, [isDue, dispatch]);
}
