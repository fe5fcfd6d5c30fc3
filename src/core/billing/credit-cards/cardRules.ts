import { dayjs } from '../../dates.ts';
import type { CreditCardInfo } from './types.ts';

/** A card is good until the end of its month. One without a date counts as expired. */
export function isCreditCardExpired({ year = 2014, month = 1 }: { year?: number; month?: number }): boolean {
  const now = dayjs();
  return year === now.year() ? month < now.month() + 1 : year < now.year();
}

const isExpired = ({ expiryYear, expiryMonth }: CreditCardInfo) =>
  isCreditCardExpired({ year: expiryYear, month: expiryMonth });

export const filterValidCreditCards = (cards: CreditCardInfo[]) => cards.filter((card) => !isExpired(card));

function getCreditCardSortRank(card: CreditCardInfo): number {
  if (isExpired(card)) return 0;
  return card.default ? 1000 : 100;
}

/** The default card first and the expired ones last; otherwise as the service lists them. */
export const sortCreditCards = (cards: CreditCardInfo[]) =>
  cards.toSorted((a, b) => getCreditCardSortRank(b) - getCreditCardSortRank(a));

export const findDefaultCreditCard = (cards: CreditCardInfo[]) => cards.find((card) => card.default);

export const findOldestCreditCard = (cards: CreditCardInfo[]): CreditCardInfo | undefined =>
  cards.toSorted((a, b) => dayjs(a.created).diff(b.created))[0];

export const getDaysSinceCreated = ({ created }: Pick<CreditCardInfo, 'created'>) =>
  Math.round(dayjs().diff(created, 'day', true));
