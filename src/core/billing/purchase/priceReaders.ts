import { asId, asNumber, listOf, type Reader, recordOf, required } from '../../readers.ts';
import type { ListedPrice } from './types.ts';

/** Reads a count that a price is divided by, such as its months. */
export const asPositive: Reader<number> = (value) => {
  const number = asNumber(value);
  return number !== undefined && number > 0 ? number : undefined;
};

const readListedPrice = recordOf<ListedPrice>({
  productId: required(asId),
  price: required(asNumber),
  currencyCode: required(asId),
  discountPrice: asNumber,
  discountPercentage: asNumber,
  months: asPositive,
});

export const readProductPrices = recordOf<{ productPrices?: ListedPrice[] }>({
  productPrices: listOf(readListedPrice),
});
