/*
 * Checks the microphone by opening it briefly, and answers with a flag instead of an error. A
 * failure goes through `refuse`, which logs it, cleans up after an incoming call and shows a
 * message that fits the direction of the call. Callers need only look at `hasMediaPermission`.
 */
import { useMemo } from 'react';
import { type MessageId, translate } from '#core/intl.ts';
import { clearIncomingStartCallData, setCallInitializationStatus } from '#core/sip/actions.ts';
import { removePushStateCalls } from '#core/sip/callList.ts';
import { useSipTelemetry } from '#core/sip/telemetry.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator } from '#core/sip/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { useMediaConstraints } from '../audio/useMediaConstraints.ts';

type Originator = typeof CallOriginator.LOCAL | typeof CallOriginator.REMOTE;

/** Opens the microphone and closes it at once. Fails when it cannot be had. */
async function probeMediaPermission(constraints: MediaStreamConstraints): Promise<true> {
  const stream = await navigator.mediaDevices.getUserMedia(constraints);
  if (!stream) throw new Error('Dev Error: User Media Permission Denied!');
  // Without stopping its tracks the stream would keep the microphone in use after the check.
  for (const track of stream.getTracks()) track.stop();
  return true;
}

/**
 * `refuse` looks up the texts by the originator itself, so the keys must equal the values of
 * `CallOriginator`.
 */
const REFUSALS: Record<Originator, { title: string; heading: MessageId; message: MessageId }> = {
  local: {
    title: 'OUTGOING CALL',
    heading: 'SIP.Notifications.MediaPermissionOutgoing.title',
    message: 'SIP.Notifications.MediaPermissionOutgoing.description',
  },
  remote: {
    title: 'INCOMING CALL',
    heading: 'SIP.Notifications.MediaPermissionIncomingCall.title',
    message: 'SIP.Notifications.MediaPermissionIncomingCall.description',
  },
};

/**
 * Checks that the microphone is available, just before a call is placed or answered. If it is not, the user is told
 * why.
 */
export function useSipMediaPermission() {
  const dispatch = useAppDispatch();
  const { sipSendLogToGTM } = useSipTelemetry();
  const { getConstraints } = useMediaConstraints();

  // The returned object stays the same between renders until a dependency changes, so callers can
  // list its function among their own dependencies.
  return useMemo(() => {
    const refuse = (originator: Originator) => {
      const { title, heading, message } = REFUSALS[originator];
      const isIncoming = originator === CallOriginator.REMOTE;
      sipSendLogToGTM({
        sipCallCase: SipCallCase.SIP_MEDIA_PERMISSION,
        sipCallOriginator: originator,
        sipCallTitle: title,
        sipCallDescription: 'MEDIA PERMISSION REQUIRED!',
        sipCallTransactionId: '',
      });
      // An incoming call has already left traces in the store: its start data, the calls in the
      // push state and the initialization status. They are cleared so that the call which cannot
      // be answered does not linger. For an outgoing call they are left alone, as they may belong
      // to another call.
      if (isIncoming) {
        dispatch(clearIncomingStartCallData());
        dispatch(removePushStateCalls());
        dispatch(setCallInitializationStatus(RequestStatus.IDLE));
      }
      showErrorToast({
        heading: translate(heading),
        message: translate(message),
        closable: isIncoming,
      });
    };

    return {
      async getSIPMediaPermission({
        originator,
      }: {
        originator: Originator;
      }): Promise<{ hasMediaPermission: boolean }> {
        try {
          // Both awaits stand inside the `try`, so a failure to build the constraints is treated
          // like a refused microphone.
          return { hasMediaPermission: await probeMediaPermission(await getConstraints()) };
        } catch {
          refuse(originator);
          return { hasMediaPermission: false };
        }
      },
    };
  }, [dispatch, getConstraints, sipSendLogToGTM]);
}
