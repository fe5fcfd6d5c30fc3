import { selectMicrophonePermission } from '../../interface/browser-permissions/selectors.ts';
import { isCurrentTabActive } from '../../interface/browser-tabs/activeTab.ts';
import { readSipServers } from '../../sip/callData.ts';
import { createCallStateReporting } from '../../sip/callStateReports.ts';
import { startIncomingCallFromPush } from '../../sip/incomingCall.ts';
import { readIncomingCallPush } from '../../sip/readers.ts';
import { redactCallSecrets } from '../../sip/redactCallSecrets.ts';
import { createSipTelemetry } from '../../sip/telemetry.ts';
import { SipBreadcrumb, SipCallCase } from '../../sip/telemetryCases.ts';
import { CallOriginator } from '../../sip/types.ts';
import { onTransferLegAnswered, onTransferLegEnded, onTransferLegRinging } from '../../sip/warmTransfer.ts';
import type { AppThunk } from '../../store/types.ts';
import { isKeyOf } from '../../values.ts';
import { readKey, readPayload } from './payloads.ts';

/** Logs the push, without the secrets of the call. */
const notePush =
  (message: string, breadcrumb: SipBreadcrumb, payload: Record<string, unknown>): AppThunk =>
  (_dispatch, _getState, { sentryService }) => {
    const data = redactCallSecrets(payload);
    sentryService.log({ message, data });
    sentryService.addBreadcrumb({ message: breadcrumb, data });
  };

/** The call rings even without the microphone, since the user can still allow it. */
const noteDeniedMicrophone = (): AppThunk => (_dispatch, _getState, services) => {
  services.sentryService.log({
    message: "pubNubMessageHandlerVoipIncomingCall() microphonePermission === 'denied'",
  });
  createSipTelemetry(services).sipSendLogToGTM({
    sipCallCase: SipCallCase.SIP_MEDIA_PERMISSION,
    sipCallOriginator: CallOriginator.REMOTE,
    sipCallTitle: 'INCOMING CALL',
    sipCallDescription: 'MEDIA PERMISSION REQUIRED!',
    sipCallTransactionId: '',
  });
};

/** Only the active window takes the call when several are open. */
export const pubNubMessageHandlerVoipIncomingCall = (payload: unknown): AppThunk<Promise<void>> => {
  const push = readPayload(readIncomingCallPush, payload);
  const { incomingCallId = '', transactionId = '' } = push;

  return async (dispatch, getState, services) => {
    if (selectMicrophonePermission(getState()) === 'denied') dispatch(noteDeniedMicrophone());
    if (!isCurrentTabActive()) return;

    dispatch(
      notePush('pubNubMessageHandlerVoipIncomingCall() active tab', SipBreadcrumb.PUSH_RECEIVED_INCOMING_CALL, push),
    );
    await dispatch(
      startIncomingCallFromPush({
        propIdCall: incomingCallId,
        propIdTransaction: transactionId,
        propPhoneNumberLocal: push.calleeId ?? '',
        propPhoneNumberRemote: push.callerId ?? '',
        propIsCallerWithheld: push.clir,
        propIsCallRecorded: push.recording === true,
        propSipConfig: readSipServers(push.sipConfig),
        propSipCredentials: push.sipCredentials,
        propCallIdentifier: push.callId ?? '',
        propGreeting: push.greeting,
      }),
    );
    createCallStateReporting(services).sipReportCallStateWebRTCIncomingPushReceived({ transactionId, incomingCallId });
  };
};

/** The caller gave up. Once the call rings, SIP ends it. */
export const pubNubMessageHandlerVoipCallCancelled = (payload: unknown): AppThunk => {
  const push = { transactionId: readKey('transactionId', payload) };
  return (dispatch, _getState, services) => {
    const { transactionId } = push;
    createCallStateReporting(services).sipReportCallStateCallingCancelledReceived({ transactionId });
    dispatch(notePush('pubNubMessageHandlerVoipCallCancelled()', SipBreadcrumb.PUSH_RECEIVED_CALL_CANCELLED, push));
  };
};

const TRANSFER_STEPS = { START: onTransferLegRinging, ANSWERED: onTransferLegAnswered, END: onTransferLegEnded };

export const pubNubMessageHandlerVoipCallTransfer = (payload: unknown): AppThunk<Promise<void>> => {
  const push = { callId: readKey('callId', payload), status: readKey('status', payload) };
  return async (dispatch) => {
    dispatch(notePush('pubNubMessageHandlerVoipCallTransfer()', SipBreadcrumb.PUSH_RECEIVED_CALL_TRANSFER, push));
    if (isKeyOf(TRANSFER_STEPS, push.status))
      await dispatch(TRANSFER_STEPS[push.status]({ transferCallId: push.callId }));
  };
};
