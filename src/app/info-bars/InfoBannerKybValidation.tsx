/*
 * Tells a business user in which countries verification is due and how many of their numbers are
 * held up by it. The blocked country codes and the user's categories come from separate selectors
 * and are matched by country code.
 */
import { FormattedMessage } from 'react-intl';
import { selectKybBlockedCountryCodes } from '#core/categories/kycSelectors.ts';
import { selectCategories } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { createCountryNamer } from '#core/user/countries.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import { Banner } from './Banner.tsx';

/** Names the countries whose numbers are blocked until the business is verified there. */
export function InfoBannerKybValidation() {
  const countryCodes = useAppSelector(selectKybBlockedCountryCodes);
  const categories = useAppSelector(selectCategories);
  const language = useAppSelector(selectUserLanguage);
  const { isUserB2B } = useUserCapabilities();
  if (!isUserB2B || countryCodes.size === 0) return null;

  // A code for which the namer gives nothing is dropped, so that no empty place stands between the
  // commas.
  const countryNames = [...countryCodes].map(createCountryNamer(language)).filter(Boolean);
  // The number's code is put in upper case before the lookup, so fr finds FR in the set.
  const isBlocked = ({ virtualPhoneNumber }: Category) =>
    countryCodes.has(virtualPhoneNumber.countryIsoCode.toUpperCase());
  return (
    <Banner colorScheme="warning">
      <FormattedMessage
        id="KybValidation.banner_description"
        values={{
          count: categories.filter(isBlocked).length,
          countries: countryNames.join(', '),
          countryCount: countryCodes.size,
        }}
      />
    </Banner>
  );
}
