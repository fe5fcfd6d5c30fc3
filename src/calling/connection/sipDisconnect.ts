/*
 * Decides on each run whether the connection can go, from the connection status and the states of
 * the calls. There are two ways to end: a registered connection that nothing uses, and a broken
 * one whose calls can no longer connect. Both then take the same steps, which end in sipStop.
 */
import { setCallInitializationStatus, setSipStatus } from '#core/sip/actions.ts';
import { removePushStateCalls } from '#core/sip/callList.ts';
import { SipStatus } from '#core/sip/connectionTypes.ts';
import { selectSipCalls, selectSipStatuses } from '#core/sip/selectors.ts';
import { CallWebRTCStatus } from '#core/sip/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { CallingContext } from '../callingContext.ts';

const { DEFAULT, BUSY, FAILED, REJECTED, TERMINATED, PUSH_INCOMING, PUSH_OUTGOING } = CallWebRTCStatus;

const WITHOUT_SESSION: readonly CallWebRTCStatus[] = [DEFAULT, BUSY, FAILED, REJECTED, TERMINATED];
/** Calls in these states can no longer connect once the connection has failed. */
const WITHOUT_SESSION_YET: readonly CallWebRTCStatus[] = [PUSH_INCOMING, PUSH_OUTGOING];

const BROKEN: readonly SipStatus[] = [SipStatus.TIMEOUT, SipStatus.FAILED, SipStatus.FAILED_ALL];

/** Ends the connection once no call needs it. */
export function createSipDisconnect(
  { dispatch, getState, sentryService }: Pick<CallingContext, 'dispatch' | 'getState' | 'sentryService'>,
  { sipStop, isCallArriving }: { sipStop: () => void; isCallArriving: () => boolean },
) {
  return function sipDisconnect() {
    const { statusSIP } = selectSipStatuses(getState());
    const { dataSIPCalls } = selectSipCalls(getState());
    const areAllIn = (statuses: readonly CallWebRTCStatus[]) =>
      dataSIPCalls.every((call) => statuses.includes(call.statuses.webRTC));

    // A prepared or announced call is not in this list, so it keeps a registered connection open.
    // With no calls at all the test is true, and only an arriving call holds the connection.
    const isIdle = statusSIP === SipStatus.REGISTERED && areAllIn(WITHOUT_SESSION) && !isCallArriving();
    // One call outside both lists is enough to keep a broken connection: with one ANSWERED and one
    // PUSH_INCOMING call, isLost is false.
    const isLost = BROKEN.includes(statusSIP) && areAllIn([...WITHOUT_SESSION, ...WITHOUT_SESSION_YET]);
    if (!isIdle && !isLost) return;

    sentryService.log({
      message: 'sipDisconnect() and canSIPDisconnect is true => sipStop() called',
      data: { isIdle, isLost },
    });
    // DISCONNECTING matches neither condition above, so later runs do not stop the connection
    // twice. It must come before sipStop, which sets IDLE at once when there is no user agent.
    dispatch(setSipStatus(SipStatus.DISCONNECTING));
    dispatch(removePushStateCalls());
    dispatch(setCallInitializationStatus(RequestStatus.IDLE));
    sipStop();
  };
}
