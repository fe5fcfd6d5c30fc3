import { expect, test } from 'vitest';
import { comparePremiumPlans, computePlanPricePeriods } from './planComparison.ts';
import type { PremiumPlan } from './types.ts';

const plan = (month: number, price: number, discountPercentage?: number): PremiumPlan => ({
  productId: `premium-${month}`,
  currencyCode: 'EUR',
  month,
  price,
  discountPercentage,
  monthlyPrice: price / month,
  yearlyPrice: (price / month) * 12,
});

test('the yearly plan comes first, and only the cheaper plan tells what it saves', () => {
  const [yearly, monthly, ...others] = comparePremiumPlans([plan(1, 10), plan(3, 27), plan(12, 96, 25)]);
  expect(yearly).toMatchObject({
    hasPriceAdvantage: true,
    percentageSaved: 20,
    priceInAdvantage: 96,
    priceInDisadvantage: 120,
    priceDifference: 24,
    priceWithDiscount: 72,
  });
  expect(monthly).toEqual({ ...plan(1, 10), hasPriceAdvantage: false, priceWithDiscount: 10 });
  expect(others).toEqual([]);
});

test('a plan alone saves nothing', () => {
  expect(comparePremiumPlans([plan(12, 96)])).toEqual([
    { ...plan(12, 96), hasPriceAdvantage: false, priceWithDiscount: 96 },
  ]);
});

test.each([
  { prices: { 1: 10, 3: 33, 12: 96 }, savings: [0, -10, 20] },
  { prices: { 1: 0, 12: 96 }, savings: [0, 0] },
  { prices: {}, savings: [] },
])('periods priced $prices save $savings percent', ({ prices, savings }) => {
  const plans = Object.entries(prices).map(([months, price]) => ({
    months: Number(months),
    price,
    currencyCode: 'EUR',
  }));
  expect(computePlanPricePeriods(plans).map((period) => period.savings)).toEqual(savings);
});
