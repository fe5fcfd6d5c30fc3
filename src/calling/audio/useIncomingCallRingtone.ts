import { useEffect } from 'react';
import { isAbortError, isErrorWithMessage } from '#core/http/errors.ts';
import { selectPlayAudioPermission } from '#core/interface/browser-permissions/selectors.ts';
import {
  PlayAudioPermissionStatus,
  PlayAudioPromptSource,
  setPlayAudioPermission,
} from '#core/interface/browser-permissions/state.ts';
import { selectCallsCapabilities, selectCanRingtonePlay } from '#core/sip/selectors.ts';
import { useSipTelemetry } from '#core/sip/telemetry.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { playLoopingAudio, stopLoopingAudio } from './loopingAudio.ts';
import { createPlayError, isPlayRefused } from './playFailure.ts';

const RINGTONE_URL = '/assets/audios/calls_incoming_ringtone_192kbps.mp3';

/** Rings while a call waits for an answer. */
export function useIncomingCallRingtone(): void {
  const dispatch = useAppDispatch();
  const { sipSendErrorToSentry } = useSipTelemetry();
  const { status } = useAppSelector(selectPlayAudioPermission);
  const { canRingtonePlay } = useAppSelector(selectCanRingtonePlay);
  const { isCallsIncomingRingtoneDisabled } = useAppSelector(selectCallsCapabilities);
  const isRinging = canRingtonePlay && !isCallsIncomingRingtoneDisabled;

  // A ringtone that the browser refused is tried again when the status changes, which a click of the user brings about.
  useEffect(() => {
    if (!isRinging) return;
    const element = playLoopingAudio(RINGTONE_URL);
    element.play().catch((failure: unknown) => {
      if (isAbortError(failure)) return;
      const showPrompt = isPlayRefused(failure) && status === PlayAudioPermissionStatus.IDLE;
      if (showPrompt) {
        const source = PlayAudioPromptSource.INCOMING_CALL;
        dispatch(setPlayAudioPermission({ status: PlayAudioPermissionStatus.PROMPT, source }));
      }
      sipSendErrorToSentry({
        scope: SipCallCase.SIP_RINGTONE,
        error: createPlayError(failure, 'Playing incoming call ringtone failed'),
        extras: { showPrompt, errorName: isErrorWithMessage(failure) ? failure.name : undefined },
      });
    });
    return () => stopLoopingAudio(element);
  }, [isRinging, status, dispatch, sipSendErrorToSentry]);
}
