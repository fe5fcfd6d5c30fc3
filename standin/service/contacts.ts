import { INTEGRATION_PATHS } from '#core/contacts/integrations/paths.ts';
import type { Requests } from './requests.ts';

export const contactRequests: Requests = {
  'GET /mobile/v2/get-simple-contacts': (
    { offset, limit }: { offset: string; limit: string },
    { account: { contacts } },
  ) => ({ data: contacts.slice(Number(offset), Number(offset) + Number(limit)), totalCount: contacts.length }),
  'GET /mobile/retrieve-blocked-numbers': (_query, { account }) => account.blockedNumbers,
  [`GET /mobile${INTEGRATION_PATHS.ACTIVE}`]: () => ({ integrationsEnabled: [] }),
};
