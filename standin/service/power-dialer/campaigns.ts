import type {
  CallOutcome,
  CampaignCall,
  CampaignPriority,
  Prospect,
  ProspectReference,
  SalesPitchStage,
} from '#core/power-dialer/types.ts';
import type { Account } from '../accounts.ts';
import { findRecord } from '../records.ts';
import { Refusal } from '../requests.ts';

export interface Attempt {
  id: string;
  /** False for an attempt of a colleague. */
  isOwn: boolean;
  callId?: string;
  transactionId?: string;
  startedAt: string;
  endedAt?: string;
  callOutcome?: CallOutcome;
  salesPitch?: SalesPitchStage;
  notes?: string;
}

export interface StoredProspect extends Omit<Prospect, 'callAttempts' | 'previousOutcomes'> {
  /** The oldest comes first. */
  attempts: Attempt[];
  isCompleted: boolean;
  isHeldByColleague: boolean;
}

export interface StoredCampaign {
  id: string;
  name: string;
  description: string;
  priority: CampaignPriority;
  createdAt: string;
  /** In the order in which they are handed out. */
  prospects: StoredProspect[];
  /** The user's last lock, which may have expired. */
  lock?: { prospect: StoredProspect; extendedAt: number };
  /** The error code with which the campaign refuses to hand out a prospect. */
  refusalCode?: string;
}

export function findCampaign({ powerDialer }: Account, campaignId: string): StoredCampaign {
  const campaign = powerDialer.campaigns.find(({ id }) => id === campaignId);
  if (!campaign) throw new Refusal(209, { code: 'campaign-not-found' });
  return campaign;
}

export function findProspect(account: Account, { campaignId, prospectId }: ProspectReference) {
  const campaign = findCampaign(account, campaignId);
  return { campaign, prospect: findRecord(campaign.prospects, prospectId) };
}

/** Tells to which prospect a call went, if it was logged as an attempt. */
export function findCampaignCall({ powerDialer }: Account, callId: string): CampaignCall | undefined {
  for (const { id, prospects } of powerDialer.campaigns) {
    const prospect = prospects.find(({ attempts }) => attempts.some((attempt) => attempt.callId === callId));
    if (prospect) return { campaignId: id, campaignProspectId: prospect.id };
  }
  return undefined;
}
