import { type AnonymousRequests, Refusal, type Requests } from './requests.ts';

export const pushRequests: Requests = {
  'GET /mobile/push/get-pushes': ({ lastId }: { lastId: string }, { account: { pushes }, session }) => ({
    pushRecords: pushes.since(lastId, session.userDeviceId).map(({ payload }) => ({ payload })),
    lastId: pushes.lastId,
  }),

  'POST /mobile/push/delete-pushes': ({ lastPushId }: { lastPushId: string }, { account: { pushes } }) =>
    pushes.deleteUpTo(lastPushId),
};

/** Lets a person try a push: `curl` can send any push to the user's devices. */
export const pushAnything: AnonymousRequests = {
  'POST /push': (
    { type, payload = {}, email }: { type: string; payload?: unknown; email?: string },
    { service: { accounts } },
  ) => {
    const account = email ? accounts.find(({ user }) => user.email === email) : accounts[0];
    if (!account) throw new Refusal(404, `Nobody has signed in as ${email}`);
    account.pushes.add(type, payload);
  },
};
