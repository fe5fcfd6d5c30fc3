/*
 * Checks what surrounds the screens: the language of page and tray, reloads, the way to the
 * service, the stamps for the error reporter, and the cache. Nobody signs in. The tests share one
 * page, so the French chosen in the second test stays for those after it, which look for no
 * translated text.
 */
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { defaultStackParser } from '@sentry/react';
import { expect, inject, test } from 'vitest';
import { startProgram } from './startProgram.ts';

const { page, load, service, desk } = await startProgram();

/**
 * Read afresh at each call, and undefined as long as there is no tray or menu.
 */
const getTrayTexts = () => desk.trays[0]?.menu?.labels;

test('the program starts in the language of the system', async () => {
  await page.locator('html[lang=en]').waitFor();
  expect(getTrayTexts()).toContain('Open Zelvo Zivoduzu');
});

test('a language once chosen is kept, and holds for the desktop too', async () => {
  await page.evaluate(() => localStorage.setItem('locale', 'FR'));
  await load();
  await page.locator('html[lang=fr]').waitFor();
  // The tray belongs to the desktop, not to the page, so it may follow a moment after the page has
  // changed.
  await expect.poll(getTrayTexts).toContain('Ouvrir Zelvo Zivoduzu');
});

test('a reload keeps the place in the program', async () => {
  await load('/password-recovery?code=1');
  await load();
  await page.getByRole('heading').first().waitFor();
  expect(page.url()).toMatch(/\/password-recovery\?code=1$/);
});

test('the page reaches the service, with its headers', async () => {
  const status = await page.evaluate(async () => {
    const headers = { 'X-User-Agent': 'b2b-web/4.87.42', 'X-Instance-Id': 'device-1', Authorization: 'Basic none' };
    return (await fetch('http://127.0.0.1:4780/mobile/get-user', { headers })).status;
  });
  // The credentials are meant to be refused. Any status proves that the answer got through, since
  // `fetch` throws when the browser blocks a request.
  expect(status).toBe(401);
  expect(service.received).toContainEqual({ name: 'GET /mobile/get-user', body: {} });
});

test('the error reporter can tell that the scripts of the page are our own', async () => {
  const stamps = await page.evaluate<Record<string, object>>('_sentryModuleMetadata');
  // The keys are stack traces; the file in the first frame of each tells which script the stamp
  // belongs to.
  const files = Object.entries(stamps).map(([stack, stamp]) => [defaultStackParser(stack)[0]?.filename, stamp]);
  const script = await page.locator('script[type=module]').evaluate(({ src }: HTMLScriptElement) => src);
  expect(files).toContainEqual([script, { '_sentryBundlerPluginAppKey:zelvo-zivoduzu': true }]);
});

test('a reload takes unchanged scripts from the cache, and still notices a changed file', async () => {
  const readFile = () => page.evaluate(async () => (await fetch('/changing.txt')).text());
  // The second round fails if the text of the first is served from the cache.
  for (const text of ['before the update', 'after the update']) {
    await writeFile(join(inject('pageFolder'), 'changing.txt'), text);
    expect(await readFile()).toBe(text);
  }

  await load();
  const transferredBytes = await page
    .locator('script[type=module]')
    .evaluate(({ src }: HTMLScriptElement) => performance.getEntriesByName(src)[0]?.toJSON().transferSize);
  // A script from the cache counts few bytes or none, while a full download counts its whole size.
  // Without an entry the value is undefined, and the check fails.
  expect(transferredBytes).toBeLessThan(1000);
});
