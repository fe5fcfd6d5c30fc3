import { removeAccents } from '#core/contacts/search.ts';
import type { Country } from '#core/user/types.ts';

const normalize = (text: string) => removeAccents(text).toLowerCase();

/** Matches the digits of the calling code, with or without "+", or the country's code, or the beginning of its name. */
export function filterCountries(countries: Country[], query: string): Country[] {
  const searched = normalize(query.replace(/^\+/, ''));
  if (/^\d+$/.test(searched)) return countries.filter(({ phoneCode }) => phoneCode.includes(searched));
  return countries.filter(({ code, name }) => normalize(code) === searched || normalize(name).startsWith(searched));
}
