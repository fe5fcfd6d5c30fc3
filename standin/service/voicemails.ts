import { findRecord, pageAfter } from './records.ts';
import type { Requests } from './requests.ts';

interface PageQuery {
  offset?: string;
  limit: string;
  onlyNotListened: string;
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
