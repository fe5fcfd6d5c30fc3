import { selectKybBlockedCountryCodes } from '#core/categories/kycSelectors.ts';
import type { Category } from '#core/categories/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';

/** Whether the business has yet to be verified for the number's country. */
export function useIsCategoryKybBlocked({ virtualPhoneNumber }: Category): boolean {
  const { isUserB2B } = useUserCapabilities();
  const blockedCountryCodes = useAppSelector(selectKybBlockedCountryCodes);
  return isUserB2B && blockedCountryCodes.has(virtualPhoneNumber.countryIsoCode.toUpperCase());
}
