import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js';
import type { countryNames } from './countryNames.ts';

/** The countries whose name contains the text, in the order of their codes. One without a name is never found. */
export const findCountries = (
  countries: string[],
  names: (typeof countryNames)[keyof typeof countryNames],
  searched: string,
): string[] => countries.filter((code) => names[code]?.toLowerCase().includes(searched.toLowerCase())).sort();

/** Such as "+(33) FR". A few uninhabited places have no calling code. */
export const getCallingCodeLabel = (code: string): string =>
  isSupportedCountry(code) ? `+(${getCountryCallingCode(code)}) ${code}` : code;
