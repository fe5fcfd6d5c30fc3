import axe from 'axe-core';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { listSeriousFaults } from '../src/testing/accessibility.ts';

/** Runs `axe-core` on the page, or on a part of it. It waits for fades to end, because they change the contrast. */
export async function expectAccessible(page: Page, selector = 'html') {
  await page.waitForFunction(() =>
    document
      .getAnimations()
      .every(({ playState, effect }) => playState !== 'running' || effect?.getTiming().iterations !== 1),
  );
  await page.evaluate(axe.source);
  const { violations } = await page.evaluate(
    (selector) => (globalThis as unknown as { axe: typeof axe }).axe.run(selector, { resultTypes: ['violations'] }),
    selector,
  );
  expect(listSeriousFaults(violations)).toEqual([]);
}
