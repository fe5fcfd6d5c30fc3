import type { PreparedCall } from '#core/sip/connectionTypes.ts';
import { readDigits } from '../owners.ts';
import { type Context, Refusal, type Requests } from '../requests.ts';
import { announceCall, type Call, findParty } from './calls.ts';
import { Transfer } from './Transfer.ts';

interface CallToPrepare {
  calleeNumber: string;
  categoryId: string;
}
interface CallToTransfer extends CallToPrepare {
  transferredCallId: string;
  isWarmTransfer: boolean;
}

/** Emergency numbers are the shortest, and no number has more than 15 digits. */
const isPhoneNumber = (number: string) => /^\d{2,15}$/.test(readDigits(number));

/** Announces a call from a number of this user. */
function placeCall({ account, service }: Context, { calleeNumber, categoryId }: CallToPrepare): Call {
  const category = account.categories.find(({ id }) => id === categoryId);
  if (!category) throw new Refusal(209, { code: 'category.not-found' });
  if (!isPhoneNumber(calleeNumber)) throw new Refusal(209, { code: 'invalid-callee-number' });
  const caller = findParty(service, category.virtualPhoneNumber.number);
  return announceCall(service, caller, findParty(service, calleeNumber));
}

function prepareCall(wanted: CallToPrepare, context: Context): PreparedCall {
  const { id, transactionId, callee, isRecorded } = placeCall(context, wanted);
  const { sip } = context.service;
  return {
    calleeNumber: callee.number,
    categoryId: wanted.categoryId,
    transactionId,
    callId: id,
    recording: isRecorded,
    sipConfig: sip.config,
    sipCredentials: sip.logins.create(context.account.user.userId),
  };
}

function findTransfer({ service }: Context, { transferCallId }: { transferCallId: string }): Transfer {
  const transfer = service.transfers.get(transferCallId);
  if (!transfer) throw new Refusal(209, { code: 'call-transfer.not-found' });
  return transfer;
}

/** What the program asks of its calls. What it reports of them stands in `received`, as every request. */
export const sipRequests: Requests = {
  'POST /mobile/v2/prepare-outgoing-call': prepareCall,
  'POST /mobile/prepare-outgoing-greeting-callback': prepareCall,

  'POST /mobile/initiate-call-transfer': (wanted: CallToTransfer, context) => {
    const { service, account, push } = context;
    const call = service.calls.find(({ id }) => id === wanted.transferredCallId);
    const user = [call?.caller, call?.callee].find((party) => party?.line?.account === account)?.leg;
    if (!call || !user?.peer || user.ended.aborted) throw new Refusal(209, { code: 'call.not-found' });

    const { transactionId, caller, callee } = placeCall(context, wanted);
    const transfer: Transfer = new Transfer({
      user,
      other: user.peer,
      isWarm: wanted.isWarmTransfer,
      findNext: (givenUp) => service.sip.switchboard.ring(callee, caller.number, givenUp),
      headers: [['X-zelvo-uuid', transactionId]],
      onStep: (status) => push('CALL_TRANSFER', { callId: transfer.id, status }),
      onHandedOver: () => {
        call.transfereeNumber = callee.number;
      },
    });
    service.transfers.set(transfer.id, transfer);
    void transfer.start();
    return { transferCallId: transfer.id };
  },

  'POST /mobile/calls/transfer-complete': async (body: { transferCallId: string }, context) => {
    if (!(await findTransfer(context, body).complete())) throw new Refusal(209, { code: 'call-transfer.not-answered' });
  },
  'POST /mobile/calls/transfer-cancel': (body: { transferCallId: string }, context) =>
    findTransfer(context, body).cancel(),

  'POST /mobile/call/call-recording/cancel': ({ transactionId }: { transactionId: string }, { service }) => {
    const call = service.calls.find((call) => call.transactionId === transactionId);
    if (!call) throw new Refusal(209, { code: 'call.not-found' });
    call.isRecorded = false;
  },

  'POST /mobile/v2/incoming-call-status': () => {},
  'POST /mobile/outgoing-call-status': () => {},
};
