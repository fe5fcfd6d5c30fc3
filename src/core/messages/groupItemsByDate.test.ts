import { expect, test } from 'vitest';
import { dayjs } from '../dates.ts';
import { groupItemsByDate } from './groupItemsByDate.ts';

/** A time on the user's clock, as it is written two hours further west. */
const write = (localTime: string) =>
  dayjs(localTime)
    .utcOffset(dayjs(localTime).utcOffset() - 120)
    .format();

const items = ['2025-02-03T09:00', '2025-02-04T00:30', '2025-02-03T10:00'].map((time) => ({ createdAt: write(time) }));

test.each([
  { isAscending: true, days: ['2025-02-03', '2025-02-04'], first: write('2025-02-03T09:00') },
  { isAscending: false, days: ['2025-02-04', '2025-02-03'], first: write('2025-02-03T10:00') },
])('messages stand under their local days (oldest first: $isAscending)', ({ isAscending, days, first }) => {
  const { dates, datesId } = groupItemsByDate(items, 'createdAt', isAscending);
  expect(datesId).toEqual(days);
  expect(dates['2025-02-03']?.[0]?.createdAt).toBe(first);
});

test.each([
  { isAscending: true, order: ['first', 'second'] },
  { isAscending: false, order: ['second', 'first'] },
])('two messages of one second keep their order (oldest first: $isAscending)', ({ isAscending, order }) => {
  const createdAt = write('2025-02-03T09:00');
  const newestFirst = [
    { id: 'second', createdAt },
    { id: 'first', createdAt },
  ];
  const { dates } = groupItemsByDate(newestFirst, 'createdAt', isAscending);
  expect(dates['2025-02-03']?.map(({ id }) => id)).toEqual(order);
});
