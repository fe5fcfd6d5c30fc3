/**
 * Drops what follows the last wanted decimal, without rounding up. Binary noise goes first, since 83.88 / 12 is
 * 6.989999… and must read 6.99. The cut is made in the text, because 19.99 * 100 is 1998.999….
 */
export function truncateDecimals(amount: number, decimals: number): number {
  const [whole, fraction = ''] = amount.toFixed(8).split('.');
  return Number(`${whole}.${fraction.slice(0, decimals)}`);
}

export const applyDiscount = (price: number, percent = 0) => price - (price * percent) / 100;
