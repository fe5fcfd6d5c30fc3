/*
 * Logs what happened when the user called a prospect of a campaign. A call first adds an attempt,
 * and its outcome later closes that attempt. The outcome also decides whether the prospect is
 * completed or goes to the end of the queue, and then frees the lock. An invalid number completes
 * the prospect at once.
 */
import { randomUUID } from 'node:crypto';
import { PROSPECT_COMPLETING_OUTCOMES } from '#core/power-dialer/progress.ts';
import type { CallAttemptReport, CallOutcomeReport, ProspectReference } from '#core/power-dialer/types.ts';
import type { Context } from '../requests.ts';
import { type Attempt, findCampaignCall, findProspect, type StoredProspect } from './campaigns.ts';
import { checkLock, findHeldProspect, freeLock, putLast } from './locks.ts';

function addAttempt(prospect: StoredProspect, fields: Partial<Attempt> = {}): Attempt {
  const attempt = { id: randomUUID(), isOwn: true, startedAt: new Date().toISOString(), ...fields };
  // The newest attempt has to be last, since the open attempt is looked for only there.
  prospect.attempts.push(attempt);
  return attempt;
}

/** The user's last attempt, as long as it has no outcome. A call that never rang gets its attempt now. */
function findOpenAttempt(prospect: StoredProspect): Attempt {
  const last = prospect.attempts.at(-1);
  return last?.isOwn && !last.callOutcome ? last : addAttempt(prospect);
}

export function logAttempt(report: CallAttemptReport, { account }: Context): void {
  const { callId, callTransactionId } = report;
  const { prospect } = findProspect(account, report);
  // A repeated report of the same call adds no second attempt.
  if (prospect.attempts.some(({ transactionId }) => transactionId === callTransactionId)) return;
  addAttempt(prospect, { callId, transactionId: callTransactionId });

  // Comes after the attempt is added, because findCampaignCall finds the campaign through the
  // attempts.
  const callLog = account.callLogs.find((log) => log.callId === callId);
  if (callLog) callLog.b2bCampaign = findCampaignCall(account, callId);
}

export function logOutcome(report: CallOutcomeReport, { account, service }: Context): void {
  const { callOutcome, salesPitch, notes } = report;
  const { campaign, prospect } = findProspect(account, report);
  const last = prospect.attempts.at(-1);
  // The first report freed the lock, so a repeat would be refused below. If the prospect is held
  // again, the same outcome belongs to a new attempt and is logged.
  const isSentAgain =
    findHeldProspect(service, campaign) !== prospect && last?.isOwn && last.callOutcome === callOutcome;
  if (isSentAgain) return;
  checkLock(service, campaign, prospect);

  const attempt = findOpenAttempt(prospect);
  const endedAt = account.callLogs.find(({ callId }) => callId === attempt.callId)?.endedAt;
  Object.assign(attempt, { callOutcome, salesPitch, notes, endedAt });
  if (PROSPECT_COMPLETING_OUTCOMES.has(callOutcome)) prospect.isCompleted = true;
  else putLast(campaign, prospect);
  // Comes last, and may still complete a prospect who was just put at the end, if no attempts are
  // left.
  freeLock(campaign, prospect);
}

export function logInvalidNumber(reference: ProspectReference, { account }: Context): void {
  const { campaign, prospect } = findProspect(account, reference);
  // A repeated report changes nothing, and neither does one about a prospect who is already
  // completed.
  if (prospect.isCompleted) return;
  findOpenAttempt(prospect).callOutcome = 'INVALID_NUMBER';
  prospect.isCompleted = true;
  freeLock(campaign, prospect);
}
