const CURRENCY_SYMBOLS: Record<string, string> = { eur: '€', gbp: '£', usd: '$' };

const getCurrencySymbol = (currencyCode: string) => CURRENCY_SYMBOLS[currencyCode.toLowerCase()] ?? '€';

/** `9,50€`: always two decimals, and no space before the symbol. */
export function formatPrice({
  price,
  currencyCode,
  locale = 'fr',
}: {
  price: number;
  currencyCode: string;
  locale?: string;
}): string {
  const amount = price.toLocaleString(locale, { minimumFractionDigits: 2, maximumFractionDigits: 2 });
  return `${amount}${getCurrencySymbol(currencyCode)}`;
}
