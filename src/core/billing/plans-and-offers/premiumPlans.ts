import { SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';
import { readStoredJson } from '../../storage.ts';
import { isObject } from '../../values.ts';
import type { ListedPrice } from '../purchase/types.ts';
import { AppProductType, type AvailableOffer, type PremiumPlan } from './types.ts';

/** Kept for the way back from a payment page, and for the purchase events. */
export const saveSelectedPremiumPlan = (plan: PremiumPlan) =>
  sessionStorage.setItem(SESSION_STORAGE_KEYS.SELECTED_PREMIUM_PLAN, JSON.stringify(plan));

export function getSelectedPremiumPlan(): PremiumPlan | undefined {
  const stored = readStoredJson(sessionStorage, SESSION_STORAGE_KEYS.SELECTED_PREMIUM_PLAN);
  return isObject(stored) ? (stored as PremiumPlan) : undefined;
}

export const filterPremiumProducts = (offers: AvailableOffer[] = []) =>
  offers.filter(({ appProductType }) => appProductType === AppProductType.PREMIUM);

/** The screens compare a monthly and a yearly plan. No other is shown, and so none must be sold. */
export const isPlanShown = ({ month }: PremiumPlan) => month === 1 || month === 12;

/** Puts each price together with the offer that it belongs to. */
export const mergePricesWithOffers = (prices: ListedPrice[] = [], offers: AvailableOffer[] = []): PremiumPlan[] =>
  prices.map((price) => {
    const offer = offers.find(({ offerProductId }) => offerProductId === price.productId);
    if (!offer) {
      throw new Error(
        `Dev Error: ProductPrices and Offers doesn't match: No matching offer found for productId: ${price.productId}`,
      );
    }
    const { offerProductId: _, month, ...details } = offer;
    const monthlyPrice = price.price / month;
    return { ...details, ...price, month, monthlyPrice, yearlyPrice: monthlyPrice * 12 };
  });

/** Prefers the plan chosen before, then one with a free trial, then one of the same period. */
export function pickDefaultPremiumPlan(plans: PremiumPlan[], current: PremiumPlan): PremiumPlan | undefined {
  const chosenBefore = getSelectedPremiumPlan();
  return (
    plans.find(({ productId }) => productId === chosenBefore?.productId) ??
    plans.find(({ trialAvailable, month }) => trialAvailable && month === current.month) ??
    plans.find(({ trialAvailable }) => trialAvailable) ??
    plans.find(({ month }) => month === current.month) ??
    plans.find(({ appProductType }) => appProductType === AppProductType.PREMIUM)
  );
}
