import { expect, test } from 'vitest';
import { computeCreditPackDiscounts } from './creditPacks.ts';

const computeDiscounts = (prices: Record<number, number>) => {
  const entries = Object.entries(prices).map(([credits, price]) => ({ credits: Number(credits), price }));
  return computeCreditPackDiscounts(
    entries.map(({ credits }) => ({ productId: `pack-${credits}`, credits })),
    // The service may list the prices in another order than the packs.
    entries.toReversed().map(({ credits, price }) => ({ productId: `pack-${credits}`, price, currencyCode: 'EUR' })),
  );
};

test('larger packs show what they save against the cheapest', () => {
  const packs = computeDiscounts({ 10: 10, 50: 40, 100: 70 });
  expect(packs.map((pack) => [pack.credits, pack.discountPercentFromIncreasedQuantity])).toEqual([
    [10, null],
    [50, 20],
    [100, 30],
  ]);
  expect(packs[1]?.priceWithoutIncreasedQuantityDiscount).toBe(50);
});

test('a pack at the price of as many credits in the cheapest, or above it, saves nothing', () => {
  const packs = computeDiscounts({ 5: 5.99, 25: 29.95, 50: 59.89, 100: 125 });
  expect(packs.map((pack) => pack.discountPercentFromIncreasedQuantity)).toEqual([null, 0, 1, 0]);
});

test('a cheapest pack that costs nothing makes no reference', () => {
  expect(() => computeDiscounts({ 10: 0, 50: 40 })).toThrow('Total cannot be zero.');
});

test('a pack without a price is not on sale, and neither is a price without a pack', () => {
  const packs = [
    { productId: 'priced', credits: 5 },
    { productId: 'unpriced', credits: 10 },
  ];
  const prices = ['priced', 'unknown'].map((productId) => ({ productId, price: 6, currencyCode: 'EUR' }));
  expect(computeCreditPackDiscounts(packs, prices).map(({ productId }) => productId)).toEqual(['priced']);
});
