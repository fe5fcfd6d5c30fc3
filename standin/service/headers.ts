import type { IncomingHttpHeaders } from 'node:http';
import { Refusal } from './requests.ts';
import type { ServiceState } from './state.ts';

const PAGE_ORIGINS = /^(zelvo:\/\/app|https:\/\/app\.zelvo\.localhost|http:\/\/(127\.0\.0\.1|localhost)(:\d+)?)$/;

/** What lets a page of another origin ask this service, and read its answers. */
export function corsHeaders({ origin = '' }: IncomingHttpHeaders): Record<string, string> {
  if (!PAGE_ORIGINS.test(origin)) return {};
  return {
    'access-control-allow-origin': origin,
    'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
    'access-control-allow-headers': 'authorization, content-type, x-instance-id, x-user-agent',
    'access-control-expose-headers': 'zelvo-sequence',
    'access-control-max-age': '600',
  };
}

/** Only requests of the API carry headers of the program; uploads, recordings and the channels do not. */
export function checkClientHeaders(path: string, headers: IncomingHttpHeaders) {
  const isWebSite = path.startsWith('/web-site/');
  if (!isWebSite && !path.startsWith('/mobile/')) return;
  if (!/^b2b-web\/\d+\.\d+\.\d+$/.test(String(headers['x-user-agent']))) throw new Refusal(400, 'user-agent.invalid');
  if (isWebSite && headers.authorization) throw new Refusal(400, 'authorization.unexpected');
}

/** The session whose token the request carries. */
export function findSessionByToken({ authorization = '' }: IncomingHttpHeaders, { sessions }: ServiceState) {
  const session = sessions.get(/^Basic (.+)$/.exec(authorization)?.[1] ?? '');
  if (!session) throw new Refusal(401);
  return session;
}

/** Like `findSessionByToken`, but the request must come from the device that opened the session. */
export function findSession(headers: IncomingHttpHeaders, service: ServiceState) {
  const session = findSessionByToken(headers, service);
  if (session.mobileToken !== headers['x-instance-id']) throw new Refusal(401);
  return session;
}
