import { afterEach, expect, test } from 'vitest';
import { getIntl, loadMessages, setIntlLocale } from './intl.ts';

await loadMessages('FR');

afterEach(() => setIntlLocale('EN'));

test('texts follow the language, and one without a translation shows in English', () => {
  const english = getIntl();
  setIntlLocale('EN');
  expect(getIntl()).toBe(english);
  expect(getIntl().formatMessage({ id: 'PageTitles.login' })).toBe('Login');

  setIntlLocale('FR');
  expect(getIntl().formatMessage({ id: 'PageTitles.login' })).toBe('Connexion');
  expect(getIntl().formatMessage({ id: 'Feature.QualityAssessment.Header.title' })).toBe(
    english.formatMessage({ id: 'Feature.QualityAssessment.Header.title' }),
  );
});
