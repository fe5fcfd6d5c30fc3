import { normalizePhoneNumber } from '../phone/phoneNumbers.ts';
import { CallOriginator, type SipCall } from '../sip/types.ts';
import { type DialledProspect, type ProspectHistory, ProspectSortOrder } from './types.ts';

const sortOrders: readonly unknown[] = Object.values(ProspectSortOrder);

export const isProspectSortOrder = (value: unknown): value is ProspectSortOrder => sortOrders.includes(value);

export const hasProspect = <Phase extends object>(phase: Phase): phase is Extract<Phase, { prospect: unknown }> =>
  'prospect' in phase;

type Names = { firstName?: string; lastName?: string; company?: string };

export const formatFullName = ({ firstName, lastName }: Names) => [firstName, lastName].filter(Boolean).join(' ');

/** `Jane Doe (Acme)`, or as much of it as is known. */
export function formatProspectName({ company = '', ...person }: Names): string {
  const name = formatFullName(person);
  return name && company ? `${name} (${company})` : name || company;
}

/** A call that the user placed to this prospect's number, after dialling the prospect. */
export function isCallToDialledProspect(
  prospect: Pick<DialledProspect, 'phoneNumber' | 'earlierTransactionIds'> | null,
  { ids, originator, phoneNumbers }: Pick<SipCall, 'ids' | 'originator' | 'phoneNumbers'>,
): boolean {
  if (!prospect || prospect.earlierTransactionIds.includes(ids.transaction)) return false;
  const number = normalizePhoneNumber(prospect.phoneNumber);
  return number !== '' && originator === CallOriginator.LOCAL && normalizePhoneNumber(phoneNumbers.remote) === number;
}

/** The earlier attempts as the timeline shows them. The service names callers by id only, so others stay nameless. */
export const mapProspectHistoryToTimeline = (
  { history = [], maxCallAttempts = 0 }: ProspectHistory,
  user: { userId: string; fullName: string },
) =>
  history.map((attempt, index) => ({
    id: attempt.callAttemptId ?? String(index),
    attempt: attempt.attemptNumber ?? 0,
    maxAttempts: maxCallAttempts,
    employeeName: attempt.employeeId === user.userId ? user.fullName : '',
    callOutcome: attempt.callOutcome ?? null,
    salesPitch: attempt.salesPitch ?? null,
    notes: attempt.notes ?? '',
    startedAt: attempt.startedAt ?? '',
    endedAt: attempt.endedAt ?? '',
  }));
