import type { Requests } from './requests.ts';

export const categoryRequests: Requests = {
  'GET /mobile/v3/get-categories': (_query, { account }) => ({ categories: account.categories }),
  'GET /mobile/authenticated/category/v2/schedule': () => ({ enabled: false, type: 'CUSTOM', schedule: [] }),
  'GET /mobile/kyc/status': () => ({ kycRequired: false, description: '', countriesToValidate: [] }),
};
