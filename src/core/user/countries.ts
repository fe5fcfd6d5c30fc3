import type { Language } from '../intl.ts';
import type { Country, CountryList } from './types.ts';

const FIRST_LETTERS: Record<Language, RegExp> = { EN: /^[a-z]/i, FR: /^[a-zàâæçéèêëîïôœùûüÿ]/i };

const createComparison = (language: Language) => {
  const beginsAsUsual = (name: string) => FIRST_LETTERS[language].test(name);
  return ({ name: first }: Country, { name: second }: Country): number => {
    if (!first || !second) return 0;
    if (typeof first !== 'string' || typeof second !== 'string') throw new Error('key for should be string');
    return Number(beginsAsUsual(second)) - Number(beginsAsUsual(first)) || first.localeCompare(second);
  };
};

/** By name, with those at the end that begin with no letter of the language. */
export const sortCountries = (countries: Partial<CountryList>, language: Language = 'EN'): CountryList => ({
  ...countries,
  supported: (countries.supported ?? []).toSorted(createComparison(language)),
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
  const named = supported.map((country) => ({ ...country, name: findName(country.code) ?? country.name }));
  return sortCountries({ supported: named }, language).supported;
}
