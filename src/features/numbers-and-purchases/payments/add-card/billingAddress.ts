/*
 * Defines the holder data sent with a new card, how it is validated, and which country it starts
 * with. The country steers the rest: it decides whether city and street are required, and the form
 * uses the same check to show those fields.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { isSupportedCountry } from 'libphonenumber-js';
import type { Resolver } from 'react-hook-form';
import { applyDefaultValidationSchema } from '#components/validation/applyDefaultValidationSchema.ts';
import { DEFAULT_REGION } from '#core/phone/phoneNumbers.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { selectUserCountryIsoCode } from '#core/user/selectors.ts';
import { selectUserGeoInfo } from '#core/user/user-geo-info/selectors.ts';

export type CardHolder = {
  firstName: string;
  lastName: string;
  countryIsoCode: string;
  zipCode: string;
  /**
   * Present in a validated result only for countries that need the full address.
   */
  city?: string;
  address?: string;
};

const UNKNOWN_COUNTRY = 'ZZ';

/** The banks of these countries compare the street and the city too. */
const FULL_ADDRESS_COUNTRIES = ['AU', 'CA', 'GB', 'NZ', 'US'];

export const requiresFullBillingAddress = (countryCode: string) => FULL_ADDRESS_COUNTRIES.includes(countryCode);

/**
 * For GB all six fields are required; for FR only the names, the country and the zip code.
 */
const createSchema = (countryCode: string) =>
  applyDefaultValidationSchema(({ string }) => {
    // Trimming comes before the check, so a value of spaces alone counts as missing.
    const text = string().trim().required();
    const shortAddress = { firstName: text, lastName: text, countryIsoCode: text, zipCode: text };
    return requiresFullBillingAddress(countryCode) ? { ...shortAddress, city: text, address: text } : shortAddress;
  });

/** Fields that the country does not need are dropped from the result. */
export const billingAddressResolver: Resolver<CardHolder> = (values, context, options) => {
  // Built anew on each run, because the country may have changed since the last one.
  const resolve = yupResolver(createSchema(values.countryIsoCode), { stripUnknown: true }) as Resolver<CardHolder>;
  return resolve(values, context, options);
};

/** The country that a new card is expected to come from. */
export function selectCardCountryCode(state: RootState): string {
  const userCountry = selectUserCountryIsoCode(state);
  // The placeholder code counts as no country, and the search goes on with the location.
  if (userCountry && userCountry !== UNKNOWN_COUNTRY) return userCountry;
  const { countryCode } = selectUserGeoInfo(state);
  // A location code that libphonenumber-js does not know gives way to the default region.
  return isSupportedCountry(countryCode) ? countryCode : DEFAULT_REGION;
}
