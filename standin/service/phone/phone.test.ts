import { chromium } from 'playwright-core';
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { findChromium } from '../../../scripts/chromium.mjs';
import { type LocalService, startService } from '../service.ts';
import { openPhone } from './openPhone.ts';

vi.setConfig({ testTimeout: 30_000 });

const browser = await chromium.launch({
  executablePath: findChromium(),
  args: ['--autoplay-policy=no-user-gesture-required'],
});
afterAll(() => browser.close());

let service: LocalService;
beforeEach(async () => {
  service = await startService({ port: 0 });
});
afterEach(() => service.close());

const ANN = '+33639980001';
const BEN = '+33639980002';

test('two phones call each other, and each hears the tone of the other', async () => {
  const ann = await openPhone(browser, service, ANN);
  const ben = await openPhone(browser, service, BEN);

  await ann.call(BEN);
  await ben.says('Called by +33 6 39 98 00 01');
  await ben.answer();
  await ann.hears(ben.tone);
  await ben.hears(ann.tone);

  await ben.hangUp();
  await ann.says('Call ended');
});

/** A phone in place of our user's program, in a call with Ann; and how the user hands calls on. */
async function startUserCall() {
  const [account] = service.state.accounts;
  const category = account?.categories[0];
  if (!account || !category) throw new Error('There is no user with a number');
  const steps: string[] = [];
  account.pushes.on('push', ({ payload }) => {
    const { type, payload: content } = JSON.parse(Buffer.from(payload, 'base64').toString());
    if (type === 'CALL_TRANSFER') steps.push(JSON.parse(content).status);
  });
  service.state.sessions.set('token', { account, mobileToken: 'device', userDeviceId: 'device', device: {} });
  const post = async (path: string, body: unknown) => {
    const headers = {
      authorization: 'Basic token',
      'x-instance-id': 'device',
      'x-user-agent': 'b2b-web/4.87.42',
      'content-type': 'application/json',
    };
    const answer = await fetch(`${service.origin}/mobile${path}`, {
      method: 'POST',
      headers,
      body: JSON.stringify(body),
    });
    expect(answer.status).toBe(200);
    return answer.json();
  };

  const user = await openPhone(browser, service, category.virtualPhoneNumber.number, { answersItself: true });
  const ann = await openPhone(browser, service, ANN);
  const ben = await openPhone(browser, service, BEN);
  await ann.call(category.virtualPhoneNumber.number);
  await ann.hears(user.tone);

  const transferToBen = (isWarmTransfer: boolean): Promise<{ transferCallId: string }> =>
    post('/initiate-call-transfer', {
      categoryId: category.id,
      calleeNumber: BEN,
      transferredCallId: service.state.calls[0]?.id,
      isWarmTransfer,
    });
  return { account, user, ann, ben, post, transferToBen, steps };
}

test('our user speaks with the one who is to take over, goes back, and then connects the two others', async () => {
  const { account, user, ann, ben, post, transferToBen, steps } = await startUserCall();

  const first = await transferToBen(true);
  await ben.says('Called by');
  await ann.page.getByText('Silence').waitFor();
  await ben.answer();
  await user.hears(ben.tone);
  await ben.hears(user.tone);
  await post('/calls/transfer-cancel', first);
  await user.hears(ann.tone);
  await ann.hears(user.tone);
  expect(steps).toEqual(['START', 'ANSWERED', 'END']);

  const second = await transferToBen(true);
  await ben.answer();
  await user.hears(ben.tone);
  await post('/calls/transfer-complete', second);
  await user.hangUp();
  await ann.hears(ben.tone);
  await ben.hears(ann.tone);
  expect(account.callLogs[0]).toMatchObject({ secondPartyPhone: ANN, isTransferredCall: true, transfereeNumber: BEN });
});

test('our user hands a call on at once', async () => {
  const { user, ann, ben, transferToBen } = await startUserCall();
  await transferToBen(false);
  await user.says('Call ended');
  await ben.answer();
  await ann.hears(ben.tone);
  await ben.hears(ann.tone);
});
