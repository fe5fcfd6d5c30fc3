import { truncateDecimals } from '../amounts.ts';
import type { ListedPrice } from '../purchase/types.ts';
import type { CreditPack, CreditProduct } from './types.ts';

export const collectProductIds = (entries: { productId?: string }[]): string[] =>
  entries.flatMap(({ productId }) => (productId ? [productId] : []));

function percentOf(part: number, total: number): number {
  if (total === 0) throw new Error('Total cannot be zero.');
  return (part / total) * 100;
}

/** Puts packs and prices together, cheapest first, with what each saves against the price of a credit in the cheapest. */
export function computeCreditPackDiscounts(packs: CreditPack[], prices: ListedPrice[]): CreditProduct[] {
  const [cheapest, ...others] = packs
    .flatMap((pack) => {
      const price = prices.find(({ productId }) => productId === pack.productId);
      return price ? [{ ...price, ...pack }] : [];
    })
    .toSorted((a, b) => a.price - b.price);
  if (!cheapest) return [];

  return [
    { ...cheapest, priceWithoutIncreasedQuantityDiscount: null, discountPercentFromIncreasedQuantity: null },
    ...others.map((pack) => {
      const priceWithoutDiscount = cheapest.price * (pack.credits / cheapest.credits);
      const discountPercent = 100 - truncateDecimals(percentOf(pack.price, priceWithoutDiscount), 0);
      return {
        ...pack,
        priceWithoutIncreasedQuantityDiscount: priceWithoutDiscount,
        discountPercentFromIncreasedQuantity: Math.max(discountPercent, 0),
      };
    }),
  ];
}
