import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import type { CallingContext } from '../callingContext.ts';
import { reportFailure } from '../reportFailure.ts';
import type { LiveCall } from '../sessions/liveCall.ts';
import { type CallNotification, showCallToast } from '../showCallToast.ts';

type Request = {
  /** Throws when it fails at once, and calls `fail` when it fails later. */
  act: (fail: (error: unknown) => void) => void;
  /** Writes into the call's record that it did not work. */
  onFailure: () => void;
  errorTitle: string;
  notification: CallNotification;
};

/** Does what the user has asked of a call. The call goes on when it fails, and the user is told. */
export function serveRequest(
  context: CallingContext,
  { session, idTransaction }: LiveCall,
  { act, onFailure, errorTitle, notification }: Request,
): void {
  const fail = (error: unknown) => {
    onFailure();
    reportFailure(context, {
      scope: SipCallCase.SIP_WEBRTC,
      title: errorTitle,
      error,
      originator: session.originator,
      transactionId: idTransaction,
    });
    showCallToast(showErrorToast, notification);
  };
  try {
    act(fail);
  } catch (error) {
    fail(error);
  }
}
