import { mobileApiClient } from '../http/clients.ts';
import type { PreparedCall } from './connectionTypes.ts';

type CallToPrepare = { calleeNumber: string; categoryId: string };
type CallTransfer = {
  categoryId: string;
  calleeNumber: string;
  transferredCallId: string;
  isWarmTransfer: boolean;
};

export const voipService = {
  prepareOutgoingCall: (call: CallToPrepare & { isVoipCall: boolean }) =>
    mobileApiClient.post<PreparedCall>('/v2/prepare-outgoing-call', call),

  /** Calls somebody back who came through one of the user's greetings. */
  prepareOutgoingGreetingCallback: (call: CallToPrepare & { greetingNumber: string }) =>
    mobileApiClient.post<PreparedCall>('/prepare-outgoing-greeting-callback', call),

  initiateCallTransfer: (transfer: CallTransfer) =>
    mobileApiClient.post<{ transferCallId?: string }>('/initiate-call-transfer', transfer),

  completeWarmCallTransfer: (body: { transferCallId: string }) =>
    mobileApiClient.post('/calls/transfer-complete', body),

  cancelWarmCallTransfer: (body: { transferCallId: string }) => mobileApiClient.post('/calls/transfer-cancel', body),

  cancelCallRecording: (body: { transactionId: string }) => mobileApiClient.post('/call/call-recording/cancel', body),
};
