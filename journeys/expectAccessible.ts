import axe from 'axe-core';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { listSeriousFaults } from '../src/testing/accessibility.ts';

/** Runs `axe-core` once no fade runs, since fades change the contrast. Also tells whether one began meanwhile. */
const runAxe = (page: Page, selector: string) =>
  page.evaluate(async (selector) => {
    const isFade = ({ playState, effect }: Animation) =>
      playState === 'running' && effect?.getTiming().iterations === 1;
    while (document.getAnimations().some(isFade)) await new Promise(requestAnimationFrame);

    let hasFadeBegun = false;
    addEventListener(
      'animationstart',
      () => {
        hasFadeBegun = true;
      },
      { once: true },
    );
    const { run } = (globalThis as unknown as { axe: typeof axe }).axe;
    const { violations } = await run(selector, { resultTypes: ['violations'] });
    // The event comes with the next frame.
    await new Promise(requestAnimationFrame);
    return { violations, hasFadeBegun };
  }, selector);

/** Checks the page, or a part of it. A failed run is repeated if a fade disturbed it, as that of an expiring toast. */
export async function expectAccessible(page: Page, selector = 'html') {
  await page.evaluate(axe.source);
  let result = await runAxe(page, selector);
  while (result.hasFadeBegun && listSeriousFaults(result.violations).length > 0) result = await runAxe(page, selector);
  expect(listSeriousFaults(result.violations)).toEqual([]);
}
