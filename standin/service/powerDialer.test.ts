import { afterEach, expect, test, vi } from 'vitest';
import type { NextProspectResult } from '#core/power-dialer/types.ts';
import { createDemoAccount } from './accounts.ts';
import { findProspect } from './power-dialer/campaigns.ts';
import { takeHeldProspects } from './power-dialer/locks.ts';
import { powerDialerRequests } from './powerDialer.ts';
import type { Context } from './requests.ts';
import { createServiceState } from './state.ts';

const NOT_LOCKED = expect.objectContaining({ status: 209, body: { code: 'prospect-not-locked-by-caller' } });
const reference = { campaignId: 'campaign-1', prospectId: 'prospect-1' };

/** The user holds the first prospect. Every request is about that one. */
function startCampaign() {
  const account = createDemoAccount('http://localhost', 0);
  const context = { account, service: createServiceState(() => {}) } as Context;
  const send = (path: string, fields = {}) =>
    powerDialerRequests[`POST /mobile/power-dialer/${path}`]?.({ ...reference, ...fields } as never, context);
  const getNext = () => (send('prospect/get-next') as NextProspectResult).prospect?.id;
  getNext();
  return { account, send, getNext, prospect: findProspect(account, reference).prospect };
}

afterEach(() => {
  vi.useRealTimers();
});

test('a lock lasts two minutes from its last extension', () => {
  vi.useFakeTimers();
  const { send } = startCampaign();
  const extendAfter = (delayMs: number) => () => {
    vi.advanceTimersByTime(delayMs);
    send('prospect/lock', { extendLock: true });
  };
  expect(extendAfter(119_000)).not.toThrow();
  expect(extendAfter(119_000)).not.toThrow();
  expect(extendAfter(120_000)).toThrow(NOT_LOCKED);
});

test.each([
  { path: 'prospect/lock', fields: { extendLock: true } },
  { path: 'prospect/lock', fields: { extendLock: false } },
  { path: 'prospect/skip', fields: {} },
  { path: 'call/log-outcome', fields: { callOutcome: 'WON' } },
])('$path with $fields is refused once a colleague has the prospect', ({ path, fields }) => {
  const { account, send, getNext } = startCampaign();
  takeHeldProspects(account.powerDialer.campaigns);
  expect(() => send(path, fields)).toThrow(NOT_LOCKED);
  expect(getNext()).toBe('prospect-2');
});

test.each([
  { path: 'call/log-outcome', callOutcome: 'WON', isCompleted: true },
  { path: 'call/log-outcome', callOutcome: 'UNDECIDED', isCompleted: false },
  { path: 'call/log-invalid-number', callOutcome: 'INVALID_NUMBER', isCompleted: true },
])(
  'an attempt that ends as $callOutcome counts once, however often it is sent',
  ({ path, callOutcome, isCompleted }) => {
    const { send, getNext, prospect } = startCampaign();
    const attempt = { callId: 'call', callTransactionId: 'transaction' };
    send('call/log-attempt', attempt);
    send('call/log-attempt', attempt);
    expect(getNext()).toBe('prospect-1');

    send(path, { callOutcome });
    send(path, { callOutcome });
    expect(prospect).toMatchObject({ isCompleted, attempts: [{ callId: 'call', callOutcome }] });
    expect(getNext()).toBe('prospect-2');
  },
);
