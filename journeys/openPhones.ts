/*
 * Starts one Chromium for the calling test file and opens three phones in it, one after another;
 * `openPhoneOf` opens further numbers in the same browser.
 */
import { chromium } from 'playwright-core';
import { afterAll } from 'vitest';
import { openPhone } from '#standin/service/phone/openPhone.ts';
import { redirectUsualOrigin } from '#standin/service/usualAddress.ts';
import { getLaunchOptions } from '../scripts/chromium.mjs';

/** The phones of Ann, Ben and Élodie; Élodie is among the user's contacts. */
export async function openPhones(service: { origin: string }) {
  const browser = await chromium.launch(getLaunchOptions(redirectUsualOrigin(service)));
  // Tied to the calling file's tests, so call this function while they are being collected.
  afterAll(() => browser.close());
  const openPhoneOf = (number: string) => openPhone(browser, service, number);
  return {
    openPhoneOf,
    ann: await openPhoneOf('+33639980001'),
    ben: await openPhoneOf('+33639980002'),
    elodie: await openPhoneOf('+33639981001'),
  };
}
