/*
 * Moves from a failed server to the next one in two steps that are kept as statuses in the store.
 * TRY_ANOTHER_WSS records the current server as failed and becomes TRYING_ANOTHER_WSS. From there
 * the user agent is stopped if a server is available, and createConnection can start a new one
 * while the set-up still stands; otherwise giveUp reports the failure. The call is fetched through
 * getCall at that moment, because it changes from one connection to the next.
 */
import { UserpilotEvent, userpilotClient } from '#core/guidance/userpilotClient.ts';
import { setSipStatus } from '#core/sip/actions.ts';
import { selectSipWssAvailableUrl, selectSipWssRecords } from '#core/sip/connectionSelectors.ts';
import { SipStatus } from '#core/sip/connectionTypes.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { takeIncomingCallNotShownTiming } from '#core/sip/incomingCallTiming.ts';
import { selectSipStatuses } from '#core/sip/selectors.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator } from '#core/sip/types.ts';
import { recordWssConnectFailure } from '#core/sip/wssServers.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import type { CallingContext } from '../callingContext.ts';
import { showCallToast } from '../showCallToast.ts';
import type { StartedCall } from './startedCall.ts';

const ALL_FAILED = 'ALL WSS SERVERS ARE FAILED!';

/** After a lost connection, turns to the next server. */
export function createWssFailover(
  { dispatch, getState, sentryService, telemetry }: CallingContext,
  { sipStop, getCall }: { sipStop: () => void; getCall: () => StartedCall },
) {
  const log = (message: string, data?: Record<string, unknown>) => sentryService.log({ message, data });
  const isIn = (status: SipStatus) => selectSipStatuses(getState()).statusSIP === status;
  const getUrl = () => selectSipWssAvailableUrl(getState()).dataSIPWssAvailableUrlOrEmpty;

  function giveUp() {
    const { transactionId, originator } = getCall();
    log('SIP CONNECT: ALL WSS SERVERS ARE FAILED!');
    // sipDisconnect counts FAILED_ALL as broken, so a later update ends the connection if no call
    // with a session is left.
    dispatch(setSipStatus(SipStatus.FAILED_ALL));

    const timing = takeIncomingCallNotShownTiming(transactionId);
    if (timing) {
      userpilotClient.track(UserpilotEvent.SIP_INCOMING_CALL_NOT_SHOWN, { reason: 'all_wss_failed', ...timing });
    }
    telemetry.sipSendErrorToSentry({ scope: SipCallCase.SIP_CONNECT, error: new Error(ALL_FAILED) });
    const urlCount = selectSipWssRecords(getState()).dataSIPWssRecords.length;
    // The count is the configured limit, not a measured number. With 3 records and a limit of 2,
    // the text says that 3 different URLs were tried 2 times each.
    const { WSS_ALLOWED_CONNECT_ATTEMPT_COUNT: attemptCount } = SIP_CONSTANTS.CONFIGURATIONS;
    telemetry.sipSendErrorToGTM({
      sipCallCase: SipCallCase.SIP_CONNECT,
      sipCallOriginator: originator,
      sipCallTitle: ALL_FAILED,
      sipCallDescription: `We tried ${urlCount} different WSS URLs ${attemptCount} times by each and all of them failed.`,
      sipCallTransactionId: transactionId,
    });
    // For an incoming call the user sees no message here; the failure only goes to tracking and
    // telemetry.
    if (originator === CallOriginator.LOCAL) showCallToast(showErrorToast, 'WssServersAllFailure');
  }

  return function tryNextServer() {
    // Read before the failure is recorded, since the record can change which server is available.
    // The check further down therefore calls getUrl again.
    const failedUrl = getUrl();
    if (isIn(SipStatus.TRY_ANOTHER_WSS)) {
      // During a call, the last server is tried again and again. Only its first failure is reported.
      if (!failedUrl) {
        dispatch(setSipStatus(SipStatus.FAILED_ALL));
        return;
      }
      log('SIP CONNECT: WSS SERVER IS FAILED!', { url: failedUrl });
      // The status moves on before the failure is recorded, so a run that the record sets off does
      // not enter this branch and count the same server twice.
      dispatch(setSipStatus(SipStatus.TRYING_ANOTHER_WSS));
      dispatch(recordWssConnectFailure(failedUrl));
    }
    // The status is read afresh, so this part also serves a run that already finds
    // TRYING_ANOTHER_WSS in the store.
    if (!isIn(SipStatus.TRYING_ANOTHER_WSS)) return;

    if (!getUrl()) {
      giveUp();
      return;
    }
    log('callbackSIPTryingAnotherWssHandler sipStop called');
    // Must precede sipStop: without a user agent that sets IDLE at once, and DISCONNECTING would
    // then overwrite it and block the next start.
    dispatch(setSipStatus(SipStatus.DISCONNECTING));
    sipStop();
  };
}
