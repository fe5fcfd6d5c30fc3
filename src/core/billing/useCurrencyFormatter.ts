import { useCallback } from 'react';
import { useIntl } from 'react-intl';
import { truncateDecimals } from './amounts.ts';

export type CurrencyFormatter = (amount: number, currencyCode: string) => string;

/** Writes an amount in the interface language. It is cut after the cents, never rounded up. */
export function useCurrencyFormatter(): CurrencyFormatter {
  const { formatNumber } = useIntl();
  return useCallback(
    (amount, currency) =>
      formatNumber(truncateDecimals(amount, 2), { style: 'currency', currency, maximumFractionDigits: 2 }),
    [formatNumber],
  );
}
