export const maskCardNumber = (last4: string) => `•••• •••• •••• ${last4}`;

/** A card is valid through the last day of its month, in local time. One without a readable date counts as valid. */
export function isCardExpired({ month, year }: { month: string; year: string }) {
  // Months count from 0 here, so this is the first day of the month after.
  const firstDayAfter = new Date(Number.parseInt(year, 10), Number.parseInt(month, 10), 1);
  return firstDayAfter <= new Date();
}
