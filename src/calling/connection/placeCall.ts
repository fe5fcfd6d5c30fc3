/*
 * Takes the start data of an outgoing call out of the store, opens the microphone and hands the
 * call to the user agent. Opening the microphone is asynchronous, so the code checks afterwards
 * that the call is still wanted. If it is not, or if a step fails, the media pipeline under the
 * transaction id is cleaned up. Errors of the capture and of the call are caught here and do not
 * reach sendInvite.
 */
import { clearOutgoingStartCallData, setCallInitializationStatus } from '#core/sip/actions.ts';
import { selectSipConfig, selectSipStartCallData } from '#core/sip/connectionSelectors.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { getSipInstanceId } from '#core/sip/instanceId.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator, CallWebRTCStatus } from '#core/sip/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import type { CallingContext } from '../callingContext.ts';
import { captureMicrophone } from '../captureMicrophone.ts';
import { selectMediaRouting } from '../iceMode.ts';
import { reportFailure } from '../reportFailure.ts';
import { showCallToast } from '../showCallToast.ts';
import type { UserAgent } from '../sip/types.ts';
import { selectContactUri } from './startedCall.ts';

const { HEADER_TRANSACTION_ID_KEY, HEADER_ZELVO_CONTACT } = SIP_CONSTANTS.CONFIGURATIONS.REQUEST;

/** Calls the number for which the connection was made. */
export async function placeCall(
  context: CallingContext,
  userAgent: UserAgent,
  isStillInUse: () => boolean,
): Promise<void> {
  const { dispatch, getState, mediaPipelines } = context;
  const state = getState();
  const {
    outgoingPhoneNumberRemote: phoneNumber,
    outgoingTransactionID: transactionId,
    outgoingCategoryID: categoryId,
  } = selectSipStartCallData(state).dataSIPStartCall;
  const target = `sip:${phoneNumber}@${selectSipConfig(state).dataSIPConfig.sipDomain}`;
  const contact = `<${selectContactUri(state)}>;+sip.ice;reg-id=1;+sip.instance="<urn:uuid:${getSipInstanceId()}>"`;
  const pcConfig = selectMediaRouting(state);
  // Both dispatches must come before the first await. sendInvite runs on each update and requires
  // the status SUCCEEDED, so an update during the capture would otherwise place the same call
  // again. The number and ids were already read above.
  dispatch(clearOutgoingStartCallData());
  dispatch(setCallInitializationStatus(RequestStatus.IDLE));

  // Reads the store anew at each use. The call must still be listed as PUSH_OUTGOING, so one that
  // was removed or has moved on to another state in the meantime is not placed.
  const isStillWanted = () =>
    isStillInUse() &&
    selectSipCalls(getState()).dataSIPCalls.some(
      ({ ids, statuses }) => ids.transaction === transactionId && statuses.webRTC === CallWebRTCStatus.PUSH_OUTGOING,
    );
  try {
    const microphone = await captureMicrophone(context, transactionId);
    if (!isStillWanted()) {
      mediaPipelines.cleanupPipelineById(transactionId);
      return;
    }
    userAgent.call(target, {
      ...microphone,
      pcConfig,
      displayName: categoryId,
      extraHeaders: [`${HEADER_ZELVO_CONTACT}: ${contact}`, `${HEADER_TRANSACTION_ID_KEY}: ${transactionId}`],
    });
  } catch (error) {
    // The capture may have succeeded before the call itself threw, so the pipeline is cleaned up
    // before the check that can return early.
    mediaPipelines.cleanupPipelineById(transactionId);
    // The user was already told of the lost connection.
    if (!isStillInUse()) return;
    reportFailure(context, {
      scope: SipCallCase.SIP_CONNECTED,
      title: 'MAKE OUTGOING CALL FAILED!',
      error,
      originator: CallOriginator.LOCAL,
      transactionId,
    });
    showCallToast(showErrorToast, 'MakeOutgoingCallFailure');
  }
}
