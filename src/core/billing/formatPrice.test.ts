import { expect, test } from 'vitest';
import { formatPrice } from './formatPrice.ts';

test.each([
  { price: 9.5, currencyCode: 'EUR', text: '9,50€' },
  { price: 12, currencyCode: 'usd', text: '12,00$' },
  { price: 9.999, currencyCode: 'GBP', locale: 'en', text: '10.00£' },
  { price: 7, currencyCode: 'CHF', text: '7,00€' },
])('$price $currencyCode is written $text', ({ text, ...price }) => {
  expect(formatPrice(price)).toBe(text);
});
