/*
 * Reduces the user's numbers to two answers, whether SMS and whether MMS can be sent. Numbers
 * blocked by their country are dropped first, then the given id narrows the list, and one capable
 * number is enough for a yes. The names of the returned fields depend on whether an id was given.
 */
import { excludeKybBlockedCategories } from '#core/categories/availability.ts';
import { selectKybBlockedCountryCodes } from '#core/categories/kycSelectors.ts';
import { selectCategories } from '#core/categories/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';

/** Whether a message can be sent from the given number; without one, whether from any of the user's numbers. */
export function useCategoryMessagingCapabilities(): {
  canAnyOfCategoriesSendSMS: boolean;
  canAnyOfCategoriesSendMMS: boolean;
};
export function useCategoryMessagingCapabilities(categoryId: string | undefined): {
  canCategorySendSMS?: boolean;
  canCategorySendMMS?: boolean;
};
export function useCategoryMessagingCapabilities(categoryId?: string) {
  const categories = useAppSelector(selectCategories);
  const blockedCountryCodes = useAppSelector(selectKybBlockedCountryCodes);
  // An id that is blocked or unknown leaves an empty list, for which `some` gives false.
  const numbers = excludeKybBlockedCategories(categories, blockedCountryCodes)
    .filter(({ id }) => !categoryId || id === categoryId)
    .map(({ virtualPhoneNumber }) => virtualPhoneNumber);
  // The strict comparison turns a missing flag into a plain false.
  const canSendSMS = numbers.some(({ smsSupported }) => smsSupported === true);
  const canSendMMS = numbers.some(({ mmsSupported }) => mmsSupported === true);

  return categoryId
    ? { canCategorySendSMS: canSendSMS, canCategorySendMMS: canSendMMS }
    : { canAnyOfCategoriesSendSMS: canSendSMS, canAnyOfCategoriesSendMMS: canSendMMS };
}
