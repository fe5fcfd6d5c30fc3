import { once } from 'node:events';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type LocalService, startService } from '../service.ts';
import { openRawPhone, RawPhone, readHeader } from './RawPhone.ts';

const CALLER = '33639980001';
const CALLEE = '33639980002';
const CALLEE_ADDRESS = `sip:${CALLEE}@sip.example`;

let service: LocalService;

const openPhone = (user: string, name?: string) => openRawPhone(service, user, name);

beforeEach(async () => {
  service = await startService({ port: 0 });
});
afterEach(() => service.close());

test.each([
  { login: 'its secret', user: CALLER, secret: undefined, status: 200 },
  { login: 'a wrong secret', user: CALLER, secret: 'wrong', status: 401 },
  { login: 'the login of somebody else', user: CALLEE, secret: undefined, status: 403 },
])('a phone that registers with $login gets $status', async ({ user, secret, status }) => {
  const { sipUsername, sipSecret } = service.state.sip.logins.create(CALLER);
  const answer = await new RawPhone(service).register(user, { username: sipUsername, secret: secret ?? sipSecret });
  expect(answer).toMatch(`SIP/2.0 ${status}`);
});

test('two phones call each other, and all that they say reaches the other one', async () => {
  const [caller, callee] = [await openPhone(CALLER), await openPhone(CALLEE)];

  caller.ask('INVITE', CALLEE_ADDRESS, { 'X-zelvo-uuid': 'this call\r\nX-zelvo-uuid: an earlier call' });
  const invite = await callee.receive('INVITE sip:phone@phone.invalid');
  expect(readHeader(invite, 'From')).toMatch(`<sip:+${CALLER}@`);
  expect(invite.match(/^X-zelvo-uuid:.*$/gim)).toEqual(['X-zelvo-uuid: this call']);
  callee.reply(invite, '180 Ringing');
  await caller.receive('SIP/2.0 180');
  callee.reply(invite, '200 OK');
  const accepted = await caller.receive('SIP/2.0 200');
  const dialog = { To: readHeader(accepted, 'To') };
  caller.ask('ACK', CALLEE_ADDRESS, dialog);
  await callee.receive('ACK');

  caller.ask('INFO', CALLEE_ADDRESS, { ...dialog, CSeq: '2 INFO', 'Content-Type': 'application/json' }, '{"mos":4}');
  const info = await callee.receive('INFO');
  expect(info).toMatch(/Content-Type: application\/json.*\{"mos":4\}$/s);
  callee.reply(info, '200 OK');
  await caller.receive('SIP/2.0 200');

  const callersView = { 'Call-ID': readHeader(invite, 'Call-ID'), From: `${readHeader(invite, 'To')};tag=callee` };
  callee.ask('INVITE', 'sip:service@sip.example', { ...callersView, To: readHeader(invite, 'From') });
  caller.reply(await caller.receive('INVITE'), '200 OK');
  await callee.receive('SIP/2.0 200');

  caller.ask('BYE', CALLEE_ADDRESS, { ...dialog, CSeq: '3 BYE', Reason: 'SIP ;cause=200; text="Normal Clearing"' });
  await caller.receive('SIP/2.0 200');
  expect(readHeader(await callee.receive('BYE'), 'Reason')).toContain('Normal Clearing');
});

test('a caller learns why there is no call', async () => {
  const caller = await openPhone(CALLER);
  const call = (id: string) => caller.ask('INVITE', CALLEE_ADDRESS, { 'Call-ID': id });

  call('nobody has this number');
  await caller.receive('SIP/2.0 404');

  const callee = await openPhone(CALLEE);
  call('the callee declines');
  callee.reply(await callee.receive('INVITE'), '486 Busy Here');
  await callee.receive('ACK');
  await caller.receive('SIP/2.0 486 Busy Here');

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  call('the phone does not react');
  await callee.receive('INVITE');
  vi.advanceTimersByTime(32_000);
  vi.useRealTimers();
  await caller.receive('SIP/2.0 408');

  callee.close();
  await vi.waitFor(() => expect(service.state.sip.registrar.find(CALLEE)).toBeUndefined());
  call('the phone has left');
  await caller.receive('SIP/2.0 480');
});

test('a caller gives up, and the phone stops ringing', async () => {
  const [caller, callee] = [await openPhone(CALLER), await openPhone(CALLEE)];
  caller.ask('INVITE', CALLEE_ADDRESS);
  const invite = await callee.receive('INVITE');
  callee.reply(invite, '180 Ringing');

  caller.ask('CANCEL', CALLEE_ADDRESS);
  await caller.receive('SIP/2.0 487');
  const cancel = await callee.receive('CANCEL');
  expect(readHeader(cancel, 'Via')).toBe(readHeader(invite, 'Via'));
});

const callFromPhone = async (
  number: string | undefined,
  isWithheld = false,
): Promise<{ transactionId: string; target: string }> => {
  const response = await fetch(`${service.origin}/phone/call`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ from: CALLER, to: number, isWithheld }),
  });
  return response.json();
};

test('a user is told of a call, gets it once their program has registered, and finds it in the history', async () => {
  const [account] = service.state.accounts;
  if (!account) throw new Error('There is no user');
  const readPush = async () => {
    const [{ payload }] = await once(account.pushes, 'push');
    const { type, payload: content } = JSON.parse(Buffer.from(payload, 'base64').toString());
    return { type, ...JSON.parse(content) };
  };
  const caller = await openPhone(CALLER);
  const to = account.categories[0]?.virtualPhoneNumber.number;
  const told = readPush();
  const { transactionId, target } = await callFromPhone(to);
  caller.ask('INVITE', target, { 'X-zelvo-uuid': transactionId });
  const push = await told;
  expect(push).toMatchObject({ type: 'VOIP_CALLING', transactionId, calleeId: to, callerId: `+${CALLER}` });

  const program = new RawPhone(service);
  const { sipUsername: username, sipSecret: secret } = push.sipCredentials;
  await program.register(account.user.userId, { username, secret });
  expect(readHeader(await program.receive('INVITE'), 'X-zelvo-uuid')).toBe(transactionId);

  const cancelled = readPush();
  caller.ask('CANCEL', target);
  expect(await cancelled).toMatchObject({ type: 'CALLING_CANCELLED', transactionId });
  await program.receive('CANCEL');
  expect(account.callLogs[0]).toMatchObject({ callId: push.callId, incoming: true, duration: 0, status: 'UNKNOWN' });
});

test.each(['shows', 'withholds'])('a blocked caller who %s the number is refused without a trace', async (number) => {
  const [account] = service.state.accounts;
  if (!account) throw new Error('There is no user');
  account.blockedNumbers = [CALLER];
  const callCount = account.callLogs.length;
  const [caller] = [await openPhone(CALLER), await openPhone(account.user.userId)];

  const isWithheld = number === 'withholds';
  const { transactionId, target } = await callFromPhone(account.categories[0]?.virtualPhoneNumber.number, isWithheld);
  caller.ask('INVITE', target, { 'X-zelvo-uuid': transactionId });
  await caller.receive('SIP/2.0 603');
  expect([account.pushes.lastId, account.callLogs.length]).toEqual(['', callCount]);
});

test("a user's second device rings, even if their program registers before the call arrives", async () => {
  const [account] = service.state.accounts;
  if (!account) throw new Error('There is no user');
  const [caller, device] = [await openPhone(CALLER), await openPhone(account.user.userId)];

  const { transactionId, target } = await callFromPhone(account.categories[0]?.virtualPhoneNumber.number);
  await openPhone(account.user.userId, 'program');
  caller.ask('INVITE', target, { 'X-zelvo-uuid': transactionId });
  expect(readHeader(await device.receive('INVITE'), 'X-zelvo-uuid')).toBe(transactionId);
});

test('when the connection of a phone breaks in a call, the other one is hung up', async () => {
  const [caller, callee] = [await openPhone(CALLER), await openPhone(CALLEE)];
  caller.ask('INVITE', CALLEE_ADDRESS);
  callee.reply(await callee.receive('INVITE'), '200 OK');
  await caller.receive('SIP/2.0 200');

  caller.close();
  await callee.receive('BYE');
});

test('a phone can still answer what the other one asked before it left', async () => {
  const [caller, callee] = [await openPhone(CALLER), await openPhone(CALLEE)];
  caller.ask('INVITE', CALLEE_ADDRESS);
  callee.reply(await callee.receive('INVITE'), '200 OK');
  const dialog = { To: readHeader(await caller.receive('SIP/2.0 200'), 'To') };

  caller.ask('INVITE', CALLEE_ADDRESS, { ...dialog, CSeq: '2 INVITE' });
  const change = await callee.receive('INVITE');
  caller.ask('BYE', CALLEE_ADDRESS, { ...dialog, CSeq: '3 BYE' });
  await callee.receive('BYE');
  callee.reply(change, '200 OK', { 'Content-Type': 'application/sdp' }, 'v=0\r\nm=audio 9 RTP/AVP 0\r\n');
  expect(readHeader(await caller.receive('SIP/2.0 200'), 'CSeq')).toBe('3 BYE');
  expect(readHeader(await caller.receive('SIP/2.0 200'), 'CSeq')).toBe('2 INVITE');
});

test('a test has the next request refused, left without an answer, or its connection cut', async () => {
  const phone = await openPhone(CALLER);
  const { faults, registrar } = service.state.sip;
  const options = (id: string) => phone.ask('OPTIONS', 'sip:sip.example', { 'Call-ID': id });

  faults.add({ method: 'OPTIONS', fault: 503 });
  options('refused');
  await phone.receive('SIP/2.0 503');

  faults.add({ method: 'OPTIONS', fault: 'silence' });
  options('ignored');
  options('answered');
  expect(readHeader(await phone.receive('SIP/2.0'), 'Call-ID')).toBe('answered');

  faults.add({ method: 'OPTIONS', fault: 'cut' });
  options('cut');
  await vi.waitFor(() => expect(registrar.find(CALLER)).toBeUndefined());
});
