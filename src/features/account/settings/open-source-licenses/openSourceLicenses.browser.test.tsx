/*
 * Tests the licenses page against a replaced window.fetch, in French. The cases cover how the text
 * and its date are shown, and which answers count as failures.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import OpenSourceLicensesPage from '../../OpenSourceLicensesPage.tsx';

const showLicenses = async (body: string, { status = 200, type = 'text/plain; charset=utf-8' } = {}) => {
  // Built anew for each call, since the body of a Response can be read only once.
  const response = new Response(body, { status, headers: { 'content-type': type } });
  vi.spyOn(window, 'fetch').mockResolvedValue(response);
  await renderApp(<OpenSourceLicensesPage />, { language: 'FR' });
};

// Gives window.fetch back after each test, so that no answer leaks into the next one.
afterEach(() => void vi.restoreAllMocks());

test.each([
  { text: 'Last updated: 2025-01-31\n\n<b>MIT</b>\n', subtitle: 'Dernière mise à jour\u00a0: 31/01/2025' },
  { text: 'Last updated:\n<b>MIT</b>', subtitle: undefined },
  { text: '<b>MIT</b>', subtitle: undefined },
])('$text is shown as it stands, under its date', async ({ text, subtitle }) => {
  await showLicenses(text);
  await expect.element(page.getByText('<b>MIT</b>', { exact: true })).toBeVisible();
  // Without a match, query gives null and the optional chaining turns it into undefined, the value
  // expected for texts without a date. This includes the prefix with nothing after it.
  expect(page.getByText('Dernière mise à jour').query()?.textContent).toBe(subtitle);
});

// Each case breaks one condition and keeps the default for the other: a 404 with plain text, and a
// 200 with HTML.
test.each([{ status: 404 }, { type: 'text/html' }])('an answer that is no text is a failure: %o', async (answer) => {
  await showLicenses('<html></html>', answer);
  await expect.element(page.getByText("Oups, une erreur s'est produite")).toBeVisible();
});
