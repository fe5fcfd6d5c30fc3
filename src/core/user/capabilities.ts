/*
 * Derives from the account and its categories a flat set of flags for what the user may do. The
 * selector feeds the stored user and the category check into the plain function, and the hook
 * gives components the result.
 */
import { selectHasCategories } from '../categories/selectors.ts';
import { createSelector } from '../sessionMemo.ts';
import { isProjectB2B } from '../settings.ts';
import { useAppSelector } from '../store/hooks.ts';
import { selectUserData } from './selectors.ts';
import { AccountType, type UserData } from './types.ts';

/** Tells what the account lets its user do. Until the user is known, it answers as for a business without numbers. */
export function getUserCapabilities(
  { userId, b2bUser, accountType }: Pick<UserData, 'userId' | 'b2bUser' | 'accountType'>,
  hasCategories: boolean,
) {
  // Once the user is known, a missing `b2bUser` counts as a consumer.
  const isUserB2B = userId ? b2bUser === true : isProjectB2B;
  const isUserPremium = accountType === AccountType.PREMIUM;
  const hasFullAccount = isUserB2B || isUserPremium;
  // A starter with categories gets `true && false`, so no calls; a business without categories
  // gets none either, but keeps several devices.
  const canUseNumbers = hasCategories && hasFullAccount;
  return {
    canUserSendSMS: canUseNumbers,
    canUserReceiveSMS: canUseNumbers,
    canUserMakeCalls: canUseNumbers,
    canUserReceiveCalls: canUseNumbers,
    hasCategories,
    hasUserMultiDeviceSupport: hasFullAccount,
    isUserStarter: accountType === AccountType.STARTER,
    isUserPremium,
    isUserB2B,
    isUserB2C: !isUserB2B,
    isConnectPlan: accountType === AccountType.ZIVODUZU_1,
    isAdvancedPlan: accountType === AccountType.ZIVODUZU_2,
    isMaxPlan: accountType === AccountType.ZIVODUZU_3,
  };
}

/**
 * The selectors stand in the order of the function's parameters, to which their results are
 * passed.
 */
export const selectUserCapabilities = createSelector([selectUserData, selectHasCategories], getUserCapabilities);

export const useUserCapabilities = () => useAppSelector(selectUserCapabilities);
