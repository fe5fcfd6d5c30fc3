import { once } from 'node:events';
import type { AnonymousRequests } from './requests.ts';
import type { ServiceState } from './state.ts';

/** Positions on the channel follow the ids of the pushes; the client takes 0 for "from now on". */
const FIRST_POSITION = 100;

const positionOf = (id: string) => ({ t: String(FIRST_POSITION + Number(id)), r: 1 });

/** The device to which the channel belongs, when the request has its key. */
const findSubscriber = ({ sessions }: ServiceState, channel: string, authKey: string | null) =>
  [...sessions.values()].find(
    ({ account, userDeviceId, authKey: validKey }) =>
      channel === `zelvo${account.user.userId}-mc.${userDeviceId}` && authKey === validKey,
  );

const denyAccess = (channel: string) =>
  Response.json(
    { error: true, status: 403, message: 'Forbidden', service: 'Access Manager', payload: { channels: [channel] } },
    { status: 403 },
  );

/** The messaging service that carries live pushes. It uses long polling: each request waits until a push comes. */
export const pushChannelRequests: AnonymousRequests = {
  'GET /v2/subscribe/*': async ({ auth, tt }: { auth?: string; tt?: string }, { service, signal, url }) => {
    const [, , , key = '', channel = ''] = url.pathname.split('/').map(decodeURIComponent);
    const subscriber = findSubscriber(service, channel, auth ?? null);
    if (!subscriber) return denyAccess(channel);

    const { account, userDeviceId } = subscriber;
    const { pushes } = account;
    if (!Number(tt)) return { t: positionOf(pushes.lastId), m: [] };

    const seenId = String(Number(tt) - FIRST_POSITION);
    if (pushes.since(seenId).length === 0) await once(pushes, 'push', { signal });
    const messages = pushes
      .since(seenId, userDeviceId)
      .map(({ id, payload }) => ({ a: '1', f: 0, p: positionOf(id), k: key, c: channel, d: payload }));
    return { t: positionOf(pushes.lastId), m: messages };
  },

  'GET /v2/presence/*': () => ({ status: 200, message: 'OK', service: 'Presence' }),

  /** Asked for to learn whether the network is back. */
  'GET /time/0': () => [Date.now() * 10_000],
};
