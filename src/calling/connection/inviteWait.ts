/*
 * Each run of the returned function compares the running timers with the calls that still have no
 * session while the status is REGISTERED. A call that newly waits gets a timer, and one that no
 * longer waits loses it. When a timer fires, the call is removed from the store, and an event is
 * tracked if a timing was kept for it.
 */
import { UserpilotEvent, userpilotClient } from '#core/guidance/userpilotClient.ts';
import { removeCallByIdentifier, removePushStateCalls } from '#core/sip/callList.ts';
import { SipStatus } from '#core/sip/connectionTypes.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { takeIncomingCallNotShownTiming } from '#core/sip/incomingCallTiming.ts';
import { selectSipCalls, selectSipStatuses } from '#core/sip/selectors.ts';
import { SipBreadcrumb } from '#core/sip/telemetryCases.ts';
import { CallWebRTCStatus, type SipCall } from '#core/sip/types.ts';
import type { CallingContext } from '../callingContext.ts';

const { UNHANDLED_RTC_SESSION_MS } = SIP_CONSTANTS.TIMEOUTS;
const { PUSH_INCOMING, PUSH_OUTGOING } = CallWebRTCStatus;

const isWithoutSession = ({ statuses }: SipCall) =>
  statuses.webRTC === PUSH_INCOMING || statuses.webRTC === PUSH_OUTGOING;

/** Drops a call that was announced or prepared, when its session does not come once we are registered. */
export function createInviteWait({
  dispatch,
  getState,
  sentryService,
}: Pick<CallingContext, 'dispatch' | 'getState' | 'sentryService'>) {
  // Keyed by transaction id. A fired timer keeps its entry until the call leaves the waiting list,
  // so giveUp runs once for each wait.
  const timers = new Map<string, ReturnType<typeof setTimeout>>();

  function giveUp({ ids: { callIdentifier, transaction } }: SipCall) {
    sentryService.addBreadcrumb({ message: SipBreadcrumb.UNHANDLED_RTC_TIMEOUT, data: { callIdentifier } });
    const timing = takeIncomingCallNotShownTiming(transaction);
    if (timing) {
      userpilotClient.track(UserpilotEvent.SIP_INCOMING_CALL_NOT_SHOWN, { reason: 'invite_timeout', ...timing });
    }
    dispatch(removeCallByIdentifier({ propCallIdentifier: callIdentifier }));
    // A call that we place can lack the identifier.
    dispatch(removePushStateCalls());
  }

  return function waitForInvites() {
    const isRegistered = selectSipStatuses(getState()).statusSIP === SipStatus.REGISTERED;
    // In any other status the list is empty, so the loop below clears all timers, and the next
    // registration starts the wait at full length.
    const waiting = isRegistered ? selectSipCalls(getState()).dataSIPCalls.filter(isWithoutSession) : [];

    for (const [transactionId, timer] of timers) {
      if (waiting.some(({ ids }) => ids.transaction === transactionId)) continue;
      clearTimeout(timer);
      timers.delete(transactionId);
    }
    for (const call of waiting) {
      const { transaction } = call.ids;
      // Without the check, each run would start another timer and lose the handle of the earlier
      // one, which could then no longer be cleared.
      if (!timers.has(transaction)) timers.set(transaction, setTimeout(giveUp, UNHANDLED_RTC_SESSION_MS, call));
    }
  };
}
