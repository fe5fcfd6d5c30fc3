type GroupedItems<Item> = {
  /** By day, such as `2025-02-03`. */
  dates: Record<string, Item[]>;
  /** The days, in the order of their first items. */
  datesId: string[];
};

/**
 * Sorts by a time and groups by the day that its text names, newest first unless asked otherwise. Of items with the same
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
    const [date = ''] = readTime(item).split('T');
    dates[date] ??= [];
    dates[date].push(item);
  }
  return { dates, datesId: Object.keys(dates) };
}
