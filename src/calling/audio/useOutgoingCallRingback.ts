import { useEffect } from 'react';
import { isAbortError } from '#core/http/errors.ts';
import { useSipTelemetry } from '#core/sip/telemetry.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { type CallTransferRole, CallWebRTCStatus } from '#core/sip/types.ts';
import { playLoopingAudio, stopLoopingAudio } from './loopingAudio.ts';
import { createPlayError } from './playFailure.ts';

const RINGBACK_URL = '/assets/audios/calls_outgoing_ringback_128kbps.mp3';

type PlacedCall = {
  isCallLocal: boolean;
  statusWebRTC: CallWebRTCStatus;
  timestampCallRang: number;
  transferType?: CallTransferRole;
};

/** Lets the user hear that it rings at the other end, unless the other end sends a sound of its own. */
export function useOutgoingCallRingback({
  isCallLocal,
  statusWebRTC,
  timestampCallRang,
  transferType,
}: PlacedCall): void {
  const { sipSendErrorToSentry } = useSipTelemetry();
  const isRinging =
    isCallLocal && timestampCallRang > 0 && statusWebRTC === CallWebRTCStatus.RINGING_180 && !transferType;

  useEffect(() => {
    if (!isRinging) return;
    const element = playLoopingAudio(RINGBACK_URL);
    element.play().catch((failure: unknown) => {
      if (isAbortError(failure)) return;
      sipSendErrorToSentry({
        scope: SipCallCase.SIP_RINGTONE,
        error: createPlayError(failure, 'Playing outgoing call ringback failed'),
      });
    });
    return () => stopLoopingAudio(element);
  }, [isRinging, sipSendErrorToSentry]);
}
