/*
 * Opens two phone pages in one browser against a running service, and follows a call from dialing
 * to hanging up. It then tries a number that cannot be called.
 */
import { chromium } from 'playwright-core';
import { afterAll, test, vi } from 'vitest';
import { getLaunchOptions } from '../../../scripts/chromium.mjs';
import { startService } from '../service.ts';
import { openPhone } from './openPhone.ts';

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });

const service = await startService({ port: 0 });
const browser = await chromium.launch(getLaunchOptions());
afterAll(async () => {
  await browser.close();
  await service.close();
});

test('two phones call each other, and each hears the tone of the other', async () => {
  // The last digits differ, so the tones do too: 500 Hz for Ann and 600 Hz for Ben.
  const ann = await openPhone(browser, service, '+33639980001');
  const ben = await openPhone(browser, service, '+33639980002');

  await ann.call('+33639980002');
  await ben.says('Called by +33 6 39 98 00 01');
  await ben.answer();
  await ann.hears(ben.tone);
  await ben.hears(ann.tone);

  await ben.hangUp();
  await ann.says('Call ended');

  await ann.call('nobody');
  await ann.says('No call to this number is possible');
});
