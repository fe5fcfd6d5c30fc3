/*
 * Decides which prospect of a campaign the user may work on. Each campaign has at most one lock,
 * which runs out by time unless it is taken again. Handing out a prospect takes the lock, logging
 * an outcome requires it, and freeing it also completes a prospect without attempts left.
 */
import type { NextProspectResult } from '#core/power-dialer/types.ts';
import { Refusal } from '../requests.ts';
import type { ServiceState } from '../state.ts';
import type { StoredCampaign, StoredProspect } from './campaigns.ts';

/**
 * Expiry is checked on reading, and no timer clears the lock. With a limit of 1000 ms, a lock from
 * 5000 holds at 5999 but not at 6000.
 */
export const findHeldProspect = ({ prospectLockTtlMs }: ServiceState, { lock }: StoredCampaign) =>
  lock && Date.now() - lock.extendedAt < prospectLockTtlMs ? lock.prospect : undefined;

export function checkLock(service: ServiceState, campaign: StoredCampaign, prospect: StoredProspect): void {
  // No lock, an expired one and one on another prospect are all refused alike.
  if (findHeldProspect(service, campaign) !== prospect) {
    throw new Refusal(209, { code: 'prospect-not-locked-by-caller' });
  }
}

export function takeLock(campaign: StoredCampaign, prospect: StoredProspect): void {
  campaign.lock = { prospect, extendedAt: Date.now() };
}

/** A prospect whose last attempt is used up is completed, with or without an outcome. */
export function freeLock(campaign: StoredCampaign, prospect: StoredProspect): void {
  // A lock on another prospect stays as it is.
  if (campaign.lock?.prospect === prospect) campaign.lock = undefined;
  // With a maximum of 3, the third attempt completes the prospect.
  if (prospect.attempts.length >= prospect.maxCallAttempts) prospect.isCompleted = true;
}

export function putLast(campaign: StoredCampaign, prospect: StoredProspect): void {
  campaign.prospects = [...campaign.prospects.filter((other) => other !== prospect), prospect];
}

/** Locks the prospect whom the user holds already, or else the first one who is free. */
export function handOutProspect(service: ServiceState, campaign: StoredCampaign): NextProspectResult {
  if (campaign.refusalCode) throw new Refusal(209, { code: campaign.refusalCode });
  const prospect =
    findHeldProspect(service, campaign) ??
    campaign.prospects.find(({ isCompleted, isHeldByColleague }) => !isCompleted && !isHeldByColleague);
  // With nobody left to call, the answer is empty and no lock is taken.
  if (!prospect) return {};

  // For a prospect who is already held, this starts the time anew.
  takeLock(campaign, prospect);
  // Takes the internal fields out, so that the answer holds only the person, the number of
  // attempts and their outcomes.
  const { attempts, isCompleted, isHeldByColleague, ...person } = prospect;
  const previousOutcomes = attempts.map(({ id, callOutcome, startedAt, endedAt }) => ({
    id,
    value: callOutcome,
    startTime: startedAt,
    endTime: endedAt,
  }));
  return { prospect: { ...person, callAttempts: attempts.length, previousOutcomes } };
}

/** A colleague takes, for good, every prospect whom the user holds. */
export function takeHeldProspects(campaigns: StoredCampaign[]): void {
  for (const campaign of campaigns) {
    if (campaign.lock) campaign.lock.prospect.isHeldByColleague = true;
    campaign.lock = undefined;
  }
}
