/*
 * Turns call events into reports that nobody waits for. Each returned function adds a fixed state
 * name to the caller's fields and passes the request to `send`, which returns nothing. The
 * progress reporters use the incoming endpoint, while the quality reporter picks its endpoint by
 * originator.
 */
import type { ServiceRegistry } from '../store/serviceRegistry.ts';
import type { CallStateReport } from './callStateReportingService.ts';
import { CallOriginator } from './types.ts';

type Call = Pick<CallStateReport, 'transactionId'>;

/** Tells the service how far an incoming call got, and how good a call was. Calls go on when a report fails. */
export function createCallStateReporting({
  callStateReportingService: { reportIncomingCallState, reportOutgoingCallState },
}: Pick<ServiceRegistry, 'callStateReportingService'>) {
  // Without the empty handler, a failed request would surface as an unhandled rejection.
  const send = (report: Promise<unknown>) => void report.catch(() => {});
  // `callState` comes after the spread, so a field of that name in the input cannot replace it.
  // `Fields` lets one state demand more than the transaction id, as 'RECEIVED' does with
  // `incomingCallId`.
  const createReporter =
    <Fields extends Call = Call>(callState: string) =>
    (fields: Fields) =>
      send(reportIncomingCallState({ ...fields, callState }));

  return {
    sipReportCallStateWebRTCIncomingPushReceived: createReporter<Call & { incomingCallId: string }>('RECEIVED'),
    sipReportCallStateUserAgentRegistered: createReporter('SIP_REGISTERED'),
    sipReportCallStateWebRTCIncomingShown: createReporter('SHOWN'),
    sipReportCallStateWebRTCIncomingAnswer: createReporter('ACCEPTED'),
    sipReportCallStateWebRTCIncomingCancelled: createReporter('CANCELLED'),
    sipReportCallStateCallingCancelledReceived: createReporter('CALLING_CANCELLED_RECEIVED'),

    sipReportCallStateCallQuality: ({
      originator,
      ...call
    }: Call & { originator: CallOriginator; callQuality: number }) => {
      // Anything other than REMOTE goes to the outgoing endpoint.
      const report = originator === CallOriginator.REMOTE ? reportIncomingCallState : reportOutgoingCallState;
      send(report({ ...call, callState: 'CALL_QUALITY' }));
    },
  };
}

export type CallStateReporting = ReturnType<typeof createCallStateReporting>;
