import { findOwner, isBlocked, type Route } from './owners.ts';
import { findRecord, pageAfter } from './records.ts';
import type { Requests } from './requests.ts';
import type { ServiceState } from './state.ts';

interface PageQuery {
  offset?: string;
  limit: string;
  onlyNotListened: string;
}

const LENGTH_SECONDS = 9;

/** Leaves a voicemail for the user who has the number. Returns whether they got it. */
export function leaveVoicemail(service: ServiceState, { from, to }: Route): boolean {
  const owner = findOwner(service, to);
  if (!owner?.category.voicemailEnabled || isBlocked(owner.account, from)) return false;
  const id = crypto.randomUUID();
  const voicemail = {
    id,
    callingPartyPhone: from,
    categoryId: owner.category.id,
    url: `${service.origin}/call-recordings/voicemail-${id}.wav`,
    audioLength: LENGTH_SECONDS,
    created: new Date().toISOString(),
    listened: '',
  };
  owner.account.voicemails.unshift(voicemail);
  owner.account.pushes.add('VOICEMAIL', voicemail);
  return true;
}

export const voicemailRequests: Requests = {
  'GET /mobile/v2/get-voicemails': ({ offset, limit, onlyNotListened }: PageQuery, { account }) => {
    const wanted = account.voicemails.filter(({ listened }) => onlyNotListened !== 'true' || !listened);
    return { data: pageAfter(wanted, offset, Number(limit)), totalCount: wanted.length };
  },

  'POST /mobile/mark-voicemails-as-listened': ({ ids }: { ids: string[] }, { account, push }) => {
    const listened = new Date().toISOString();
    for (const id of ids) Object.assign(findRecord(account.voicemails, id), { listened });
    push('VOICEMAIL_READ', ids);
  },
  'POST /mobile/delete-voicemail': ({ voicemailId }: { voicemailId: string }, { account, push }) => {
    const deleted = findRecord(account.voicemails, voicemailId);
    account.voicemails = account.voicemails.filter((voicemail) => voicemail !== deleted);
    push('VOICEMAIL_DELETE', [voicemailId]);
  },
};
