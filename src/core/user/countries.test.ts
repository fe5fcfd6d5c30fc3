/*
 * Checks the order of countries and their translated names, including entries that have no usual
 * first letter or no translation.
 */
import { expect, test } from 'vitest';
import { sortCountries, translateCountries } from './countries.ts';
import type { Country } from './types.ts';

const country = (name: string) => ({ code: '', name, phoneCode: '' }) satisfies Country;

// By `localeCompare` alone, Åland would come first. The English check of the first letter outranks
// it.
test('countries that begin with no plain Latin letter come last', () => {
  const { supported } = sortCountries({ supported: ['Zambia', 'Åland', 'Belgium'].map(country) });
  expect(supported.map(({ name }) => name)).toEqual(['Belgium', 'Zambia', 'Åland']);
});

test('an answer without countries gives none', () => {
  expect(sortCountries({}).supported).toEqual([]);
});

// `Atlantis` is no two-letter code, so it keeps its given name and is sorted by that. É is a usual
// letter in French, so États-Unis follows Espagne instead of being set apart.
test('countries have their names in the language of the screens, and keep one that this does not have', () => {
  const supported = ['US', 'DE', 'BE', 'Atlantis', 'ES'].map((code) => ({
    code,
    name: `English ${code}`,
    phoneCode: '',
  }));
  const names = translateCountries({ supported }, 'FR').map(({ name }) => name);
  expect(names).toEqual(['Allemagne', 'Belgique', 'English Atlantis', 'Espagne', 'États-Unis']);
});
