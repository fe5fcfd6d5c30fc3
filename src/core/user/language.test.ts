/*
 * Checks which language is chosen at the start, and that a change takes effect only once the
 * service is known to have saved it. The store, the texts, the dates and the page are looked at
 * separately, as each keeps the language in its own place.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { answerLater } from '#testing/answerLater.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { dayjs } from '../dates.ts';
import { getIntl } from '../intl.ts';
import { changeLanguage, initLanguage } from './language.ts';
import { localizationService } from './localizationService.ts';
import { selectUserLanguage, selectUserStatuses } from './selectors.ts';
import { updateUserData } from './state.ts';

/**
 * Takes the place of the document, of which `showLocale` sets only this attribute.
 */
const page = { documentElement: { lang: '' } };
const startOnSystem = (language: string) => {
  vi.stubGlobal('navigator', { language });
  vi.stubGlobal('document', page);
};

afterEach(() => vi.unstubAllGlobals());

// The kept language wins if it is readable, then the system's, then English. With `xx` kept and
// `fr-CA` as system, `xx` is passed over and the part before the hyphen gives `FR`.
test.each([
  { stored: 'fr', system: 'en-US', locale: 'FR' },
  { stored: 'xx', system: 'fr-CA', locale: 'FR' },
  { stored: 'xx', system: 'xx-XX', locale: 'EN' },
  { stored: undefined, system: 'fr', locale: 'FR' },
])('with $stored kept and a system in $system the program speaks $locale', ({ stored, system, locale }) => {
  startOnSystem(system);
  if (stored) localStorage.setItem('locale', stored);
  expect(localizationService.getLocale()).toBe(locale);
});

test('texts, dates and the page take up the language at the start', () => {
  startOnSystem('fr-FR');
  const store = createTestStore();

  store.dispatch(initLanguage());

  expect(selectUserLanguage(store.getState())).toBe('FR');
  expect(getIntl().locale).toBe('fr');
  expect(dayjs('2025-02-03').format('MMMM')).toBe('février');
  expect(page.documentElement.lang).toBe('fr');
  // The start stores nothing, so a user who chose no language still follows the system when its
  // language changes.
  expect(localStorage.getItem('locale')).toBeNull();
});

test('a language that the service did not save is not taken up', async () => {
  startOnSystem('en-US');
  const refusal = { code: 'internal.error' };
  const store = createTestStore({ services: { userService: { updateLanguage: () => Promise.reject(refusal) } } });

  // The caller must get the very object that the service rejected with, not a wrapped one.
  await expect(store.dispatch(changeLanguage('FR'))).rejects.toBe(refusal);

  expect(selectUserLanguage(store.getState())).toBe('EN');
  expect(selectUserStatuses(store.getState()).updateLanguage).toBe('FAILED');
});

test('a language is taken up when a push tells that it was saved, although the answer is lost', async () => {
  startOnSystem('en-US');
  // Holds the answer back until `refuse` is called, so the push can arrive while the request is
  // still open.
  const { request, refuse } = answerLater<unknown>();
  const store = createTestStore({ services: { userService: { updateLanguage: request } } });

  const change = store.dispatch(changeLanguage('FR'));
  // Must come before `refuse`: the change counts as made because the pushed locale already equals
  // the requested one when the answer is lost.
  store.dispatch(updateUserData({ communicationLocale: 'FR' }));
  refuse({ code: 'unknown_error' });
  await change;

  expect(selectUserLanguage(store.getState())).toBe('FR');
});
