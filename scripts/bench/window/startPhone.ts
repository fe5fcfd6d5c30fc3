import { chromium } from 'playwright-core';
import { openPhone } from '#standin/service/phone/openPhone.ts';
import { getLaunchOptions } from '../../chromium.mjs';
import { service } from './startProgram.ts';

export const PHONE_NUMBER = '+33639980001';

/** The other end of the calls, in a browser of its own. */
export async function startPhone() {
  const browser = await chromium.launch(getLaunchOptions());
  return { ...(await openPhone(browser, service, PHONE_NUMBER)), quit: () => browser.close() };
}
