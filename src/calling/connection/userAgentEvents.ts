/*
 * Turns the events of the user agent into connection statuses in the store. The handlers neither
 * reconnect nor stop anything: createConnection and its helpers read the status on the next update
 * and act on it. The transaction id and originator are fixed when the handlers are created, so
 * connecting and registering are reported for the call that started this user agent.
 */
import { UserpilotEvent, userpilotClient } from '#core/guidance/userpilotClient.ts';
import { setSipStatus } from '#core/sip/actions.ts';
import { selectSipConfig, selectSipStartCallData } from '#core/sip/connectionSelectors.ts';
import { SipStatus, WebSocketCloseCode } from '#core/sip/connectionTypes.ts';
import { countIncomingCallWssFailover, markIncomingCallConnected } from '#core/sip/incomingCallTiming.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import { SipBreadcrumb, SipCallCase } from '#core/sip/telemetryCases.ts';
import { CallOriginator } from '#core/sip/types.ts';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import type { CallingContext } from '../callingContext.ts';
import { reportFailure } from '../reportFailure.ts';
import { showCallToast } from '../showCallToast.ts';
import type { UserAgentHandlers } from '../sip/types.ts';
import type { StartedCall } from './startedCall.ts';

/** Stores the state of the connection, and reports its changes. */
export function createUserAgentEventHandlers(
  context: CallingContext,
  { transactionId, originator }: StartedCall,
): Omit<UserAgentHandlers, 'onNewSession'> {
  const { dispatch, getState, sentryService, reporting } = context;
  const log = (message: string, data?: Record<string, unknown>) => sentryService.log({ message, data });
  const setStatus = (status: SipStatus) => dispatch(setSipStatus(status));

  return {
    onConnecting(event) {
      log('onConnectingEventHandler', event);
      setStatus(SipStatus.CONNECTING);
    },

    onConnected(event) {
      const timing = markIncomingCallConnected(transactionId);
      // A missing timing and a count of zero both skip the event, so it is tracked only when at
      // least one failover came before this connection.
      if (timing?.wssFailoverCount) userpilotClient.track(UserpilotEvent.SIP_WSS_FAILOVER_CONNECTED, timing);
      log('onConnectedEventHandler', event);
      setStatus(SipStatus.CONNECTED);
    },

    onDisconnected(event) {
      if (event.error) {
        sentryService.addBreadcrumb({ message: SipBreadcrumb.USER_AGENT_ON_DISCONNECTED_ERROR, data: event });
      }
      // Code 1006 means that the socket closed without a closing handshake. Only together with an
      // error does it lead to the next server; an ending with another code, or without an error,
      // goes on to DISCONNECTED below.
      if (event.error && event.code === WebSocketCloseCode.ERROR_1006) {
        // The count is raised before the status changes, because tryNextServer reacts to that
        // status and takes the timing when no server is left.
        countIncomingCallWssFailover();
        setStatus(SipStatus.TRY_ANOTHER_WSS);
        // If DISCONNECTED were set as well, createConnection would drop the user agent and
        // tryNextServer would not record the failed server.
        return;
      }
      sentryService.addBreadcrumb({ message: SipBreadcrumb.USER_AGENT_DISCONNECTED, data: event });
      log('onDisconnectedEventHandler', event);
      setStatus(SipStatus.DISCONNECTED);
    },

    onRegistered(event) {
      setStatus(SipStatus.REGISTERED);
      log('onRegisteredEventHandler', event);
      // Only an incoming call is reported as registered; for an outgoing one just the status and
      // the log are written.
      if (originator === CallOriginator.REMOTE) reporting.sipReportCallStateUserAgentRegistered({ transactionId });
    },

    onUnregistered(event) {
      log('onUnRegisteredEventHandler', event);
      setStatus(SipStatus.UNREGISTERED);
    },

    onRegistrationFailed(event) {
      const state = getState();
      // The failure is reported as one of the system, without a transaction id, whichever call the
      // connection was made for.
      reportFailure(context, {
        scope: SipCallCase.SIP_FAILED,
        title: 'SIP FAILED!',
        error: event.cause,
        originator: CallOriginator.SYSTEM,
        transactionId: '',
        extras: { ...selectSipConfig(state), ...selectSipStartCallData(state), ...selectSipCalls(state) },
      });
      log('onRegistrationFailedEventHandler', event);
      showCallToast(showErrorToast, 'SIPFailure');
      // FAILED counts as broken in sipDisconnect, which ends the connection unless a call with a
      // session still holds it.
      setStatus(SipStatus.FAILED);
    },

    onRegistrationExpiring() {
      log('onRegistrationExpiringEventHandler');
      // With active or waiting calls, renewRegistration answers this status by registering again.
      // Without them, sipDisconnect treats it as broken and ends the connection.
      setStatus(SipStatus.TIMEOUT);
    },
  };
}
