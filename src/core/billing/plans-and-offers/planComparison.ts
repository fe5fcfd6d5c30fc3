import { applyDiscount } from '../amounts.ts';
import type { PremiumPlan, RenewalPlan } from './types.ts';

/** The optional fields are present only in the plan that is cheaper per month. They speak of a whole year. */
type PlanComparison = {
  hasPriceAdvantage: boolean;
  priceWithDiscount: number;
  percentageSaved?: number;
  priceInAdvantage?: number;
  priceInDisadvantage?: number;
  priceDifference?: number;
};

export type ComparedPremiumPlan = PremiumPlan & PlanComparison;

function comparePlanPrices(plan: PremiumPlan, other: PremiumPlan | undefined): PlanComparison {
  const priceWithDiscount = applyDiscount(plan.price, plan.discountPercentage);
  if (!other || plan.monthlyPrice >= other.monthlyPrice) return { hasPriceAdvantage: false, priceWithDiscount };
  return {
    hasPriceAdvantage: true,
    priceWithDiscount,
    percentageSaved: 100 - (plan.monthlyPrice * 100) / other.monthlyPrice,
    priceInAdvantage: plan.yearlyPrice,
    priceInDisadvantage: other.yearlyPrice,
    priceDifference: other.yearlyPrice - plan.yearlyPrice,
  };
}

/** The yearly plan, then the monthly one, each compared with the other. Other periods are left out. */
export function comparePremiumPlans(plans: PremiumPlan[]): ComparedPremiumPlan[] {
  const yearly = plans.find(({ month }) => month === 12);
  const monthly = plans.find(({ month }) => month === 1);
  return [
    yearly && { ...yearly, ...comparePlanPrices(yearly, monthly) },
    monthly && { ...monthly, ...comparePlanPrices(monthly, yearly) },
  ].filter((plan) => plan !== undefined);
}

export type PlanPricePeriod = {
  currencyCode: string;
  /** In months. */
  period: number;
  price: number;
  pricePerMonth: number;
  /** In whole percent; negative for a period that costs more per month. */
  savings: number;
};

/** The savings are measured against the first plan, so callers put the shortest period first. */
export function computePlanPricePeriods(
  plans: Pick<RenewalPlan, 'currencyCode' | 'months' | 'price'>[] = [],
): PlanPricePeriod[] {
  const [first] = plans;
  const reference = first ? first.price / first.months : 0;
  return plans.map(({ currencyCode, months, price }) => {
    const pricePerMonth = price / months;
    const savings = reference > 0 ? Math.round(((reference - pricePerMonth) / reference) * 100) : 0;
    return { currencyCode, period: months, price, pricePerMonth, savings };
  });
}
