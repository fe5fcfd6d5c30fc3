import { pageAfter } from './pages.ts';
import type { Requests } from './requests.ts';

interface PageQuery {
  offset?: string;
  limit: string;
}

export const messageRequests: Requests = {
  'GET /mobile/v4/retrieve-threads': ({ offset, limit }: PageQuery, { account }) =>
    pageAfter(account.threads, offset, Number(limit)),
  'GET /mobile/v2/get-voicemails': ({ offset, limit }: PageQuery, { account: { voicemails } }) => ({
    data: pageAfter(voicemails, offset, Number(limit)),
    totalCount: voicemails.length,
  }),
};
