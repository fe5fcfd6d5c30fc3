/*
 * Picks the calculator's starting country and narrows its lists of countries and numbers to a
 * typed search.
 */
import type { Category } from '#core/categories/types.ts';
import { normalizePhoneNumber } from '#core/phone/phoneNumbers.ts';
import type { Country } from '#core/user/types.ts';

const DEFAULT_CALCULATOR_COUNTRY = 'FR';

/**
 * With an empty list the fallback is returned too.
 */
export const getDefaultCalculatorCountry = (userCountryCode: string, countries: Pick<Country, 'code'>[]) =>
  countries.some(({ code }) => code === userCountryCode) ? userCountryCode : DEFAULT_CALCULATOR_COUNTRY;

/**
 * Ignores case, and an empty search matches everything.
 */
const hasMatch = (texts: string[], search: string) =>
  texts.some((text) => text.toLowerCase().includes(search.toLowerCase()));

/**
 * The plus sign is part of the searched text, so both "33" and "+33" find phone code 33.
 */
export const filterCountries = (countries: Country[], search: string) =>
  countries.filter(({ name, code, phoneCode }) => hasMatch([name, code, `+${phoneCode}`], search));

export const filterCategoriesBySearch = (categories: Category[], search: string) =>
  categories.filter(({ name, virtualPhoneNumber: { countryIsoCode, number } }) =>
    hasMatch([name, countryIsoCode, `+${normalizePhoneNumber(number)}`], search),
  );
