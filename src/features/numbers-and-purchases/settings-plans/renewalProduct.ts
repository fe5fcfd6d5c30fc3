import { useState } from 'react';
import { isCategoryPlanAutoRenewable, isUserOfferAutoRenewable } from '#core/billing/plans-and-offers/renewal.ts';
import {
  selectAvailableOffers,
  selectAvailablePlans,
  selectPlansAndOffersStatuses,
  selectRenewalPeriodSubscriptionId,
} from '#core/billing/plans-and-offers/selectors.ts';
import type { UserOffer } from '#core/billing/plans-and-offers/types.ts';
import { selectCategoryStatistics, selectFetchCategoriesStatisticsStatus } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { selectUserCapabilities } from '#core/user/capabilities.ts';

/** What has a renewal period: the user's premium offer, or one number. */
export type Product = Partial<UserOffer> | Category;

export const isUserOffer = (product: Product): product is Partial<UserOffer> => !('virtualPhoneNumber' in product);

/** An offer holds its periods itself; those of a number are in its statistics. */
const useDurations = (product: Product) =>
  useAppSelector((state) => (isUserOffer(product) ? product : selectCategoryStatistics(product.id)(state)));

function selectPlansOf(state: RootState, product: Product) {
  if (!isUserOffer(product)) return selectAvailablePlans(state)[product.virtualPhoneNumber.number];
  const offers = selectAvailableOffers(state);
  return offers.length > 0 ? offers : undefined;
}

/** `availablePlans` is `undefined` until they have loaded. */
export function useRenewalPeriodPlans(product: Product) {
  const { planDuration, nextPlanDuration } = useDurations(product) ?? {};
  const availablePlans = useAppSelector((state) => selectPlansOf(state, product));
  return { availablePlans, subscriptionId: product.subscriptionId, planDuration, nextPlanDuration };
}

function selectIsAutoRenewable(state: RootState, product: Product): boolean {
  if (isUserOffer(product)) return isUserOfferAutoRenewable({ offer: product });
  const categoryStatistics = selectCategoryStatistics(product.id)(state);
  return categoryStatistics !== undefined && isCategoryPlanAutoRenewable({ category: product, categoryStatistics });
}

/** Both the statistics and the offer can mark a subscription, so the mark counts only when both have loaded. */
function selectIsMarked(state: RootState, { subscriptionId }: Product): boolean {
  const hasOffer = selectPlansAndOffersStatuses(state).fetchUserOffer === RequestStatus.SUCCEEDED;
  return (
    selectFetchCategoriesStatisticsStatus(state) === RequestStatus.SUCCEEDED &&
    (hasOffer || !selectUserCapabilities(state).isUserPremium) &&
    subscriptionId === selectRenewalPeriodSubscriptionId(state)
  );
}

export function useRenewalPeriodInfo(product: Product) {
  const { planDuration = 1, nextPlanDuration } = useDurations(product) ?? {};
  const isPlanAutoRenewable = useAppSelector((state) => selectIsAutoRenewable(state, product));
  const isMarked = useAppSelector((state) => selectIsMarked(state, product));
  return {
    isPlanAutoRenewable,
    /** Present only while a change to another period waits for the next renewal. */
    nextRenewalPeriod: isPlanAutoRenewable && nextPlanDuration !== planDuration ? nextPlanDuration : undefined,
    shouldOpenModal: isPlanAutoRenewable && isMarked,
  };
}

/** The dialog opens whenever `isModalOpenByDefault` turns true, and only the user closes it. */
export function useModalOpenState({ isModalOpenByDefault }: { isModalOpenByDefault: boolean }) {
  const [isModalOpen, setIsModalOpen] = useState(isModalOpenByDefault);
  const [lastDefault, setLastDefault] = useState(isModalOpenByDefault);
  if (lastDefault !== isModalOpenByDefault) {
    setLastDefault(isModalOpenByDefault);
    if (isModalOpenByDefault) setIsModalOpen(true);
  }
  return {
    isModalOpen,
    onModalOpenHandler: () => setIsModalOpen(true),
    onModalCloseHandler: () => setIsModalOpen(false),
  };
}
