import type { Language } from '../intl.ts';
import type { Country, CountryList } from './types.ts';

const beginsWithLatinLetter = (text: string) => /^[a-z]/i.test(text);

const compareByName = ({ name: first }: Country, { name: second }: Country): number => {
  if (!first || !second) return 0;
  if (typeof first !== 'string' || typeof second !== 'string') throw new Error('key for should be string');
  return Number(beginsWithLatinLetter(second)) - Number(beginsWithLatinLetter(first)) || first.localeCompare(second);
};

/** By name, with those that begin with no plain Latin letter at the end. */
export const sortCountries = (countries: Partial<CountryList>): CountryList => ({
  ...countries,
  supported: (countries.supported ?? []).toSorted(compareByName),
});

/** `Intl.DisplayNames` throws for a code of any other form. */
const COUNTRY_CODE = /^[A-Z]{2}$/i;

/** Gives the function that finds a country's name by its code. */
export function createCountryNamer(language: Language): (code: string) => string | undefined {
  const names = new Intl.DisplayNames(language, { type: 'region', fallback: 'none' });
  return (code) => (COUNTRY_CODE.test(code) ? names.of(code) : undefined);
}

/** Names the countries in a language. One that it has no name for keeps that of the service. */
export function translateCountries({ supported }: CountryList, language: Language): Country[] {
  const findName = createCountryNamer(language);
  return sortCountries({
    supported: supported.map((country) => ({ ...country, name: findName(country.code) ?? country.name })),
  }).supported;
}
