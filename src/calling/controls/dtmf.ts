/*
 * Takes the pressed key from the store, clears it there and sends it through the session of the
 * call. The send runs inside serveRequest, and its outcome is stored as SENT or FAILED. A missing
 * support for DTMF is handled here with a warning; other errors are left to serveRequest.
 */
import { detectDtmfNotSupported, validateDtmfValue } from '#core/sip/callChecks.ts';
import { setCallDTMFStatus, setCallDTMFValue } from '#core/sip/callRecords.ts';
import { selectCallToSendDtmf } from '#core/sip/requestSelectors.ts';
import { CallDTMFStatus } from '#core/sip/types.ts';
import { showWarningToast } from '#ui/toast/toastNotifications.ts';
import type { CallingContext } from '../callingContext.ts';
import type { Sessions } from '../sessions/createSessions.ts';
import { showCallToast } from '../showCallToast.ts';
import { serveRequest } from './serveRequest.ts';

/** Sends the key that the user has pressed. No log names it: it can belong to a PIN. */
export function serveDtmf(context: CallingContext, sessions: Sessions): void {
  const { dispatch, getState, sentryService } = context;
  const { idWebRTCForDTMF: idWebRTC, valueWebRTCForDTMF: digit } = selectCallToSendDtmf(getState());
  const call = sessions.findCall(idWebRTC);
  if (!call || !validateDtmfValue(digit).isDTMFValueValid) return;

  const setStatus = (propCallStatusFeatureDTMF: CallDTMFStatus) =>
    dispatch(setCallDTMFStatus({ propCallIdWebRTC: idWebRTC, propCallStatusFeatureDTMF }));
  // Cleared before the send, so that a later run does not find the same key and send it twice. The
  // digit is already held in a local constant.
  dispatch(setCallDTMFValue({ propCallIdWebRTC: idWebRTC, propCallValueWebRTCDTMF: '' }));
  sentryService.log({ message: 'propWebRTCSessionForDTMFSend.sendDTMF' });
  serveRequest(context, call, {
    act() {
      try {
        call.session.sendDtmf(digit);
        setStatus(CallDTMFStatus.SENT);
      } catch (error) {
        // Thrown on so that serveRequest can deal with it, using the onFailure, title and
        // notification given below.
        if (!detectDtmfNotSupported(error).isDTMFNotSupported) throw error;
        setStatus(CallDTMFStatus.FAILED);
        showCallToast(showWarningToast, 'CallDTMFNotSupported');
      }
    },
    onFailure: () => setStatus(CallDTMFStatus.FAILED),
    errorTitle: 'CALL SEND DTMF IS FAILED!',
    notification: 'CallDTMFFailure',
  });
}
