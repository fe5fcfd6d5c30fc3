import { padTwoDigits } from '../text.ts';

type GroupedItems<Item> = {
  /** By day, such as `2025-02-03`. */
  dates: Record<string, Item[]>;
  /** The days, in the order of their first items. */
  datesId: string[];
};

/** The day on the user's clock. `Date` is used directly because a conversation can hold thousands of messages. */
function toLocalDay(time: string): string {
  const date = new Date(time);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(padTwoDigits).join('-');
}

/**
 * Sorts by a time and groups by its local day, newest first unless asked otherwise. Of items with the same
 * time the first counts as the newest, as in the lists of the service.
 */
export function groupItemsByDate<Item>(items: Item[], timeField: keyof Item, isAscending = false): GroupedItems<Item> {
  const readTime = (item: Item): string => {
    const time = item[timeField];
    if (typeof time !== 'string') throw new Error('key should be string');
    return time;
  };
  const isBefore = (first: Item, second: Item) => readTime(first) < readTime(second);
  const newestFirst = items.toSorted(
    (first, second) => Number(isBefore(first, second)) - Number(isBefore(second, first)),
  );

  const dates: Record<string, Item[]> = {};
  for (const item of isAscending ? newestFirst.toReversed() : newestFirst) {
    const date = toLocalDay(readTime(item));
    dates[date] ??= [];
    dates[date].push(item);
  }
  return { dates, datesId: Object.keys(dates) };
}
