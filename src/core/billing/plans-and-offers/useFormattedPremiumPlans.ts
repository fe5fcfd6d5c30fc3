import { useMemo } from 'react';
import { useAppSelector } from '../../store/hooks.ts';
import { type CurrencyFormatter, useCurrencyFormatter } from '../useCurrencyFormatter.ts';
import { type ComparedPremiumPlan, comparePremiumPlans } from './planComparison.ts';
import { selectPremiumPlans } from './selectors.ts';

function formatPlan(plan: ComparedPremiumPlan, formatCurrency: CurrencyFormatter) {
  const format = (amount: number) => formatCurrency(amount, plan.currencyCode);
  const formatUnlessZero = (amount: number | undefined) => (amount ? format(amount) : undefined);
  return {
    ...plan,
    price: format(plan.price),
    monthlyPrice: format(plan.monthlyPrice),
    priceWithDiscount: format(plan.priceWithDiscount),
    priceInAdvantage: formatUnlessZero(plan.priceInAdvantage),
    priceInDisadvantage: formatUnlessZero(plan.priceInDisadvantage),
    priceDifference: formatUnlessZero(plan.priceDifference),
    percentageSaved: plan.percentageSaved ? `-${Math.round(plan.percentageSaved)}%` : undefined,
  };
}

export type FormattedPremiumPlan = ReturnType<typeof formatPlan>;

function usePremiumPlanComparison(): ComparedPremiumPlan[] {
  const plans = useAppSelector(selectPremiumPlans);
  return useMemo(() => comparePremiumPlans(plans), [plans]);
}

/** The yearly and the monthly premium plan, with their amounts as texts. */
export function useFormattedPremiumPlans(): FormattedPremiumPlan[] {
  const formatCurrency = useCurrencyFormatter();
  return usePremiumPlanComparison().map((plan) => formatPlan(plan, formatCurrency));
}
