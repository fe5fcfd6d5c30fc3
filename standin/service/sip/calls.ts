import { randomUUID } from 'node:crypto';
import type { CallLog } from '#core/calls/types.ts';
import type { IncomingCallPush } from '#core/sip/connectionTypes.ts';
import type { Account } from '../accounts.ts';
import { isBlocked, readDigits } from '../owners.ts';
import { findCampaignCall } from '../power-dialer/campaigns.ts';
import type { ServiceState } from '../state.ts';
import { getHeader, readAddress, readUser } from './message.ts';
import type { ReceivedRequest } from './SipConnection.ts';
import type { Party } from './Switchboard.ts';

export interface CallParty extends Party {
  /** The line is set only if the party is a user of ours. */
  line?: { account: Account; categoryId: string };
}

export interface Call {
  id: string;
  /** Ties the call that was asked for to its INVITE. */
  transactionId: string;
  caller: CallParty;
  callee: CallParty;
  isRecorded: boolean;
  startedAt: Date;
  /** To whom our user has handed it on, if to anyone. */
  transfereeNumber: string;
  isOver?: boolean;
}

/** Somebody who is no user of ours, or whom our service does not tell of a call. */
const createStranger = (number: string): CallParty => ({
  number: `+${readDigits(number)}`,
  sipUser: readDigits(number),
  isOnItsWay: false,
});

/** Who has this number: one of our users who takes calls on it, or else a phone that registers under it. */
export function findParty({ accounts, sip }: ServiceState, number: string): CallParty {
  for (const account of accounts) {
    const category = account.categories.find(
      ({ active, callEnabled, virtualPhoneNumber }) =>
        active && callEnabled && readDigits(virtualPhoneNumber.number) === readDigits(number),
    );
    if (category) {
      const sipUser = account.user.userId;
      return {
        number: category.virtualPhoneNumber.number,
        sipUser,
        isOnItsWay: true,
        phone: sip.registrar.find(sipUser),
        line: { account, categoryId: category.id },
      };
    }
  }
  return createStranger(number);
}

/** Hides the call from a user who has blocked the caller. It does not help to withhold the number. */
function screenCall(caller: CallParty, callee: CallParty): CallParty {
  if (!callee.line || !isBlocked(callee.line.account, readDigits(caller.number))) return callee;
  return { ...createStranger(callee.number), hasBlockedCaller: true };
}

/** Begins a call. A user of ours is told of it, so that their program connects. */
export function announceCall(
  service: ServiceState,
  caller: CallParty,
  calledParty: CallParty,
  transactionId: string = randomUUID(),
): Call {
  const callee = screenCall(caller, calledParty);
  const call: Call = {
    id: randomUUID(),
    transactionId,
    caller,
    callee,
    isRecorded: [caller, callee].some(({ line }) => line?.account.user.callRecording?.enabled === true),
    startedAt: new Date(),
    transfereeNumber: '',
  };
  service.calls.push(call);
  callee.line?.account.pushes.add('VOIP_CALLING', {
    incomingCallId: randomUUID(),
    transactionId: call.transactionId,
    calleeId: callee.number,
    callerId: caller.isWithheld ? '' : caller.number,
    clir: caller.isWithheld === true,
    recording: call.isRecorded,
    sipConfig: service.sip.config,
    sipCredentials: service.sip.logins.create(callee.sipUser),
    callId: call.id,
  } satisfies IncomingCallPush);
  return call;
}

/** The call to which an INVITE belongs. One that nobody has asked for is announced now. */
export function findCall(service: ServiceState, invite: ReceivedRequest): Call {
  const transactionId = getHeader(invite, 'X-zelvo-uuid');
  const findNumber = (address: string) => findParty(service, readUser(readAddress(address)));
  return (
    service.calls.find((call) => call.transactionId === transactionId) ??
    announceCall(service, findNumber(getHeader(invite, 'From')), findNumber(invite.uri), transactionId || undefined)
  );
}

const findCallOf = ({ calls }: ServiceState, party: CallParty) =>
  calls.find(({ caller, callee }) => party === caller || party === callee);

/** Tells the user's other devices that they need not ring. */
export function onPartyAnswered(service: ServiceState, party: CallParty): void {
  const call = findCallOf(service, party);
  if (call) party.line?.account.pushes.add('CALLING_PICKEDUP', { transactionId: call.transactionId, callId: call.id });
}

/** A call is over for us when our user has left it, or when its caller gives up. */
export function onPartyLeft(service: ServiceState, party: CallParty): void {
  const call = findCallOf(service, party);
  if (!call || call.isOver) return;
  const hasGivenUp = party === call.caller && !party.leg?.answeredAt;
  if (!party.line && !hasGivenUp) return;

  call.isOver = true;
  const { transactionId, caller, callee } = call;
  if (hasGivenUp) callee.line?.account.pushes.add('CALLING_CANCELLED', { transactionId });
  // In a transfer, the one who is to take over is called on behalf of our user, who has a call of their own.
  if (caller.leg) logCall(service, call, caller, callee);
  logCall(service, call, callee, caller);
}

function logCall({ origin }: ServiceState, call: Call, { line, leg }: CallParty, secondParty: CallParty): void {
  if (!line) return;
  const { account, categoryId } = line;
  const endedAt = new Date();
  const duration = leg?.answeredAt ? Math.round((endedAt.getTime() - leg.answeredAt.getTime()) / 1000) : 0;
  const id = randomUUID();
  const callLog: CallLog = {
    id,
    callId: call.id,
    categoryId,
    secondPartyPhone: secondParty.isWithheld ? '' : secondParty.number.replace('+', ''),
    startedAt: call.startedAt.toISOString(),
    endedAt: endedAt.toISOString(),
    inboxLabel: 'UNKNOWN',
    duration,
    status: leg?.answeredAt ? 'ANSWER' : 'UNKNOWN',
    incoming: secondParty === call.caller,
    callRecording:
      call.isRecorded && leg?.answeredAt
        ? { link: `${origin}/call-recordings/${id}.wav`, duration, accessStatus: 'AVAILABLE' }
        : {},
    isTransferredCall: call.transfereeNumber !== '',
    transferorNumber: '',
    transfereeNumber: call.transfereeNumber,
    transferableNumber: '',
    callNote: '',
    callTagIds: [],
    greeting: {},
    b2bCampaign: findCampaignCall(account, call.id),
    ...account.detailsOfOpenCalls[call.id],
  };
  account.callLogs.unshift(callLog);
  account.pushes.add('CALLLOG', callLog);
}
