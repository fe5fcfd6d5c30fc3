import { expect, test } from 'vitest';
import { mergePricesWithOffers, pickDefaultPremiumPlan, saveSelectedPremiumPlan } from './premiumPlans.ts';
import type { PremiumPlan } from './types.ts';

const price = { productId: 'yearly', price: 60, currencyCode: 'EUR' };

test('a plan joins an offer with its price', () => {
  const offer = { offerProductId: 'yearly', appProductType: 'PREMIUM' as const, month: 12, trialAvailable: true };
  expect(mergePricesWithOffers([price], [offer])).toEqual([
    { ...price, appProductType: 'PREMIUM', trialAvailable: true, month: 12, monthlyPrice: 5, yearlyPrice: 60 },
  ]);
  expect(() => mergePricesWithOffers([price], [])).toThrow('No matching offer found for productId: yearly');
});

const plan = (productId: string, month: number, trialAvailable = false): PremiumPlan => ({
  ...price,
  productId,
  month,
  trialAvailable,
  appProductType: 'PREMIUM',
  monthlyPrice: 5,
  yearlyPrice: 60,
});

test.each([
  { rule: 'the one chosen before', plans: [plan('trial', 12, true), plan('stored', 1)], picked: 'stored' },
  { rule: 'a trial of the same period', plans: [plan('a', 1, true), plan('b', 12, true)], picked: 'b' },
  { rule: 'any trial', plans: [plan('a', 12), plan('b', 1, true)], picked: 'b' },
  { rule: 'the same period', plans: [plan('a', 1), plan('b', 12)], picked: 'b' },
  { rule: 'the first premium plan', plans: [plan('a', 1), plan('b', 3)], picked: 'a' },
  { rule: 'nothing', plans: [], picked: undefined },
])('preselected: $rule', ({ plans, picked }) => {
  saveSelectedPremiumPlan(plan('stored', 1));
  expect(pickDefaultPremiumPlan(plans, plan('current', 12))?.productId).toBe(picked);
});

test('a stored plan that cannot be read counts as none', () => {
  sessionStorage.setItem('selectedPremiumPlan', '{');
  expect(pickDefaultPremiumPlan([plan('a', 12)], plan('current', 12))?.productId).toBe('a');
});
