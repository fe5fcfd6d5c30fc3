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
