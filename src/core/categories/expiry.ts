import { dayjs } from '../dates.ts';
import { isCategoryExpired } from './availability.ts';
import type { Category } from './types.ts';

const DAYS_FROM_EXPIRY_TO_DELETION = 30;

export const getDaysLeftBeforeDeletion = (expirationDate: string): number =>
  Math.round(DAYS_FROM_EXPIRY_TO_DELETION - dayjs().diff(expirationDate, 'day', true));

/** Puts expired numbers in their place by date; the others keep their order. */
export function sortCategoriesByExpiry(categories: Category[]): Category[] {
  const inOneYear = dayjs().add(1, 'year').valueOf();
  const getExpiry = ({ virtualPhoneNumber: { expirationDate } }: Category) =>
    expirationDate ? dayjs(expirationDate).valueOf() : inOneYear;
  return categories.toSorted((first, second) =>
    isCategoryExpired(first) || isCategoryExpired(second) ? getExpiry(first) - getExpiry(second) : 0,
  );
}
