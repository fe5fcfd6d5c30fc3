import type { CampaignCallDetails, ProspectHistory, ProspectReference } from '#core/power-dialer/types.ts';
import { findProspect } from './power-dialer/campaigns.ts';
import type { Requests } from './requests.ts';

export const powerDialerRequests: Requests = {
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
