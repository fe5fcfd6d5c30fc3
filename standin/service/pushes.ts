import type { Requests } from './requests.ts';

export const pushRequests: Requests = {
  'GET /mobile/push/get-pushes': ({ lastId }: { lastId: string }, { account: { pushes } }) => ({
    pushRecords: pushes.since(lastId).map(({ payload }) => ({ payload })),
    lastId: pushes.lastId,
  }),

  'POST /mobile/push/delete-pushes': ({ lastPushId }: { lastPushId: string }, { account: { pushes } }) =>
    pushes.deleteUpTo(lastPushId),
};
