/*
 * Posts call states to the service, incoming and outgoing ones to separate paths, and returns the
 * client's promise, leaving failures to the caller.
 */
import { mobileApiClient } from '../http/clients.ts';

export type CallStateReport = {
  transactionId: string;
  callState: string;
  incomingCallId?: string;
  /** From 0 to 5. */
  callQuality?: number;
};

export const callStateReportingService = {
  reportIncomingCallState: (report: CallStateReport) => mobileApiClient.post('/v2/incoming-call-status', report),
  reportOutgoingCallState: (report: CallStateReport) => mobileApiClient.post('/outgoing-call-status', report),
};
