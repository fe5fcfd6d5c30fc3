import type { Requests } from './requests.ts';

export const userRequests: Requests = {
  'GET /mobile/get-user': (_query, { account }) => account.user,
};
