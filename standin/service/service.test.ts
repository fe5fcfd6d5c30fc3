import { afterEach, beforeEach, expect, test } from 'vitest';
import { Refusal } from './requests.ts';
import { type LocalService, startService } from './service.ts';

const device = { mobileToken: 'device-1', locale: 'EN' };
const clientHeaders = { 'x-user-agent': 'b2b-web/4.87.42', 'x-instance-id': device.mobileToken };

let service: LocalService;

beforeEach(async () => {
  service = await startService({ port: 0 });
});
afterEach(() => service.close());

const get = (path: string, headers: Record<string, string>) => fetch(service.origin + path, { headers });

const post = (path: string, body: unknown, headers: Record<string, string> = clientHeaders) =>
  fetch(service.origin + path, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...headers },
    body: JSON.stringify(body),
  });

async function signIn() {
  const [account] = service.state.accounts;
  const login = { email: account?.user.email, password: account?.password, device };
  const { sessionToken } = await (await post('/mobile/anonymous/onboarding/v2/login', login)).json();
  const verification = { sessionToken: sessionToken.token, device };
  const { accessToken } = await (await post('/mobile/anonymous/onboarding/mfa/verify', verification)).json();
  return { ...clientHeaders, authorization: `Basic ${accessToken}` };
}

test('the demo account signs in, reads its own record, and is refused after its log-out', async () => {
  const headers = await signIn();

  const user = await get('/mobile/get-user', headers);
  expect(user.status).toBe(200);
  expect(await user.json()).toMatchObject({ email: service.state.accounts[0]?.user.email });

  expect((await post('/mobile/logout', {}, headers)).status).toBe(200);
  expect((await get('/mobile/get-user', headers)).status).toBe(401);
});

test('a wrong password is a handled error, with its code', async () => {
  const answer = await post('/mobile/anonymous/onboarding/v2/login', {
    email: 'demo@zelvo.example',
    password: 'x',
    device,
  });
  expect(answer.status).toBe(209);
  expect(await answer.json()).toEqual({ code: 'validation.invalid' });
});

test.each([
  { fault: 'no token', change: { authorization: '' }, status: 401 },
  { fault: 'the token of another device', change: { 'x-instance-id': 'device-2' }, status: 401 },
  { fault: 'no client version', change: { 'x-user-agent': '' }, status: 400 },
])('a request with $fault is refused', async ({ change, status }) => {
  const headers = await signIn();
  expect((await get('/mobile/get-user', { ...headers, ...change })).status).toBe(status);
});

test.each([
  { origin: 'zelvo://app', allowed: 'zelvo://app' },
  { origin: 'https://app.zelvo.localhost', allowed: 'https://app.zelvo.localhost' },
  { origin: 'http://127.0.0.1:5173', allowed: 'http://127.0.0.1:5173' },
  { origin: 'https://elsewhere.example', allowed: null },
])('a page of $origin may ask: $allowed', async ({ origin, allowed }) => {
  const preflight = await fetch(`${service.origin}/mobile/get-user`, { method: 'OPTIONS', headers: { origin } });
  expect(preflight.headers.get('access-control-allow-origin')).toBe(allowed);
});

test.each([
  { path: '/mobile/authenticated/category/get-color-names', list: 'colorNames' },
  { path: '/mobile/call-tags', list: 'callTags' },
  { path: '/mobile/devices/list', list: 'devices' },
  { path: '/mobile/get-credit-app-product-ids', list: 'productCredits' },
  { path: '/mobile/get-user-announcements', list: 'announcements' },
  { path: '/mobile/integrations/active', list: 'integrationsEnabled' },
  { path: '/mobile/purchase/authenticated/credit-card/list', list: 'creditCards' },
  { path: '/mobile/purchase/authenticated/receipts/list', list: 'categories' },
  { path: '/mobile/v2/get-simple-contacts?offset=0&limit=500', list: 'data' },
  { path: '/mobile/v2/get-voicemails?limit=50', list: 'data' },
  { path: '/mobile/v2/list-countries-for-dialer', list: 'supported' },
  { path: '/mobile/v2/list-countries-for-numbers', list: 'supported' },
  { path: '/mobile/v3/get-categories?inclCounter=true', list: 'categories' },
])('the demo user has something to see: $path', async ({ path, list }) => {
  const answer = await (await get(path, await signIn())).json();
  expect(answer[list].length).toBeGreaterThan(0);
});

test('whatever is pushed by hand is kept until the client has it and deletes it', async () => {
  const headers = await signIn();
  await post('/push', { type: 'CALLLOG_READ' });
  await post('/push', { type: 'USER_CHANGE', payload: { firstName: 'Zoé' } });

  const { pushRecords, lastId } = await (await get('/mobile/push/get-pushes?lastId=1', headers)).json();
  expect(pushRecords).toHaveLength(1);
  const message = JSON.parse(Buffer.from(pushRecords[0].payload, 'base64').toString());
  expect(message).toMatchObject({ type: 'USER_CHANGE', payload: '{"firstName":"Zoé"}' });

  await post('/mobile/push/delete-pushes', { lastPushId: lastId }, headers);
  expect(await (await get('/mobile/push/get-pushes?lastId=', headers)).json()).toEqual({ pushRecords: [], lastId });
});

test('a test makes the next answer fail, break off or come late, and only that one', async () => {
  const headers = await signIn();
  const { interruptions } = service;
  const getUser = () => get('/mobile/get-user', headers);

  interruptions.failNext('GET /mobile/get-user', new Refusal(423, 'user-blocked'));
  const refused = await getUser();
  expect([refused.status, await refused.text()]).toEqual([423, 'user-blocked']);

  interruptions.cutNext('GET /mobile/get-user');
  await expect((await getUser()).text()).rejects.toThrow('terminated');

  const before = await (await getUser()).json();
  const held = interruptions.holdNext('GET /mobile/get-user');
  const late = getUser();
  await held.arrived;
  await post('/mobile/change-name', { firstName: 'Zoé', lastName: 'Martin' }, headers);
  expect(await (await getUser()).json()).toMatchObject({ firstName: 'Zoé' });
  held.release();
  expect(await (await late).json()).toEqual(before);
});
