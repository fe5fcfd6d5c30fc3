/*
 * Sends the requests to the mobile API that prepare outgoing calls, transfer calls and cancel a
 * recording. Answers to the preparing requests go through `readPreparedCall`; completing and
 * cancelling hand back the client's promise as it is, so its failures reach the caller.
 */
import { mobileApiClient } from '../http/clients.ts';
import { readAnswer } from '../http/readAnswer.ts';
import { asId, fieldOf } from '../readers.ts';
import { readPreparedCall } from './readers.ts';

type CallToPrepare = { calleeNumber: string; categoryId: string };
type CallTransfer = {
  categoryId: string;
  calleeNumber: string;
  transferredCallId: string;
  isWarmTransfer: boolean;
};

export const voipService = {
  prepareOutgoingCall: (call: CallToPrepare & { isVoipCall: boolean }) =>
    readAnswer(readPreparedCall, mobileApiClient.post('/v2/prepare-outgoing-call', call)),

  /** Calls somebody back who came through one of the user's greetings. */
  prepareOutgoingGreetingCallback: (call: CallToPrepare & { greetingNumber: string }) =>
    readAnswer(readPreparedCall, mobileApiClient.post('/prepare-outgoing-greeting-callback', call)),

  async initiateCallTransfer(transfer: CallTransfer): Promise<{ transferCallId?: string }> {
    const answer = await mobileApiClient.post('/initiate-call-transfer', transfer);
    // The id may be missing, which is no error here: the caller has to check it, since completing
    // and cancelling the transfer both need it.
    return { transferCallId: fieldOf('transferCallId', asId)(answer) };
  },

  completeWarmCallTransfer: (body: { transferCallId: string }) =>
    mobileApiClient.post('/calls/transfer-complete', body),

  cancelWarmCallTransfer: (body: { transferCallId: string }) => mobileApiClient.post('/calls/transfer-cancel', body),

  cancelCallRecording: (body: { transactionId: string }) => mobileApiClient.post('/call/call-recording/cancel', body),
};
