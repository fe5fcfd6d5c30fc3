import type { CampaignCallDetails, ProspectHistory, ProspectReference } from '#core/power-dialer/types.ts';
import { logAttempt, logInvalidNumber, logOutcome } from './power-dialer/attempts.ts';
import { findCampaign, findProspect } from './power-dialer/campaigns.ts';
import { listCampaigns } from './power-dialer/listCampaigns.ts';
import { checkLock, freeLock, handOutProspect, putLast, takeHeldProspects, takeLock } from './power-dialer/locks.ts';
import type { AnonymousRequests, Requests } from './requests.ts';

export const powerDialerRequests: Requests = {
  'POST /mobile/power-dialer/campaign/list': listCampaigns,

  'POST /mobile/power-dialer/prospect/get-next': ({ campaignId }: { campaignId: string }, { account, service }) =>
    handOutProspect(service, findCampaign(account, campaignId)),

  'POST /mobile/power-dialer/prospect/skip': (reference: ProspectReference, { account, service }) => {
    const { campaign, prospect } = findProspect(account, reference);
    checkLock(service, campaign, prospect);
    freeLock(campaign, prospect);
    putLast(campaign, prospect);
    return handOutProspect(service, campaign);
  },

  'POST /mobile/power-dialer/prospect/lock': (
    lock: ProspectReference & { extendLock: boolean },
    { account, service },
  ) => {
    const { campaign, prospect } = findProspect(account, lock);
    checkLock(service, campaign, prospect);
    if (lock.extendLock) takeLock(campaign, prospect);
    else freeLock(campaign, prospect);
  },

  'POST /mobile/power-dialer/call/log-attempt': logAttempt,
  'POST /mobile/power-dialer/call/log-outcome': logOutcome,
  'POST /mobile/power-dialer/call/log-invalid-number': logInvalidNumber,

  'POST /mobile/power-dialer/call/log': (
    call: ProspectReference & { callId: string },
    { account },
  ): CampaignCallDetails => {
    const { campaign, prospect } = findProspect(account, call);
    const { firstName, lastName, company, attempts, maxCallAttempts } = prospect;
    const index = attempts.findIndex(({ callId }) => callId === call.callId);
    const { salesPitch, callOutcome, notes } = attempts[index] ?? {};
    return {
      campaignName: campaign.name,
      prospect: { firstName, lastName, company },
      salesPitch,
      callOutcome,
      callAttempts: index + 1,
      maxCallAttempts,
      prospectNote: notes,
    };
  },

  'POST /mobile/power-dialer/prospect/get-history': (reference: ProspectReference, { account }): ProspectHistory => {
    const { attempts, maxCallAttempts } = findProspect(account, reference).prospect;
    const history = attempts.map(({ id, isOwn, callOutcome, salesPitch, notes, startedAt, endedAt }, index) => ({
      callAttemptId: id,
      attemptNumber: index + 1,
      employeeId: isOwn ? account.user.userId : 'colleague',
      callOutcome,
      salesPitch,
      notes,
      startedAt,
      endedAt,
    }));
    return { history: history.reverse(), maxCallAttempts };
  },
};

/** Lets a person try how the program handles a lost lock. */
export const colleagueRequests: AnonymousRequests = {
  'POST /power-dialer/take-prospect': (_body, { service }) =>
    takeHeldProspects(service.accounts.flatMap(({ powerDialer }) => powerDialer.campaigns)),
};
