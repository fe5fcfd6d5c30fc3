import { expect, test } from 'vitest';
import { groupItemsByDate } from './groupItemsByDate.ts';

const items = ['2025-02-03T09:00:00Z', '2025-02-04T23:59:00Z', '2025-02-03T10:00:00Z'].map((createdAt) => ({
  createdAt,
}));

test.each([
  { isAscending: true, days: ['2025-02-03', '2025-02-04'], first: '2025-02-03T09:00:00Z' },
  { isAscending: false, days: ['2025-02-04', '2025-02-03'], first: '2025-02-03T10:00:00Z' },
])('messages stand under their days (oldest first: $isAscending)', ({ isAscending, days, first }) => {
  const { dates, datesId } = groupItemsByDate(items, 'createdAt', isAscending);
  expect(datesId).toEqual(days);
  expect(dates['2025-02-03']?.[0]?.createdAt).toBe(first);
});

test.each([
  { isAscending: true, order: ['first', 'second'] },
  { isAscending: false, order: ['second', 'first'] },
])('two messages of one second keep their order (oldest first: $isAscending)', ({ isAscending, order }) => {
  const createdAt = '2025-02-03T09:00:00Z';
  const newestFirst = [
    { id: 'second', createdAt },
    { id: 'first', createdAt },
  ];
  const { dates } = groupItemsByDate(newestFirst, 'createdAt', isAscending);
  expect(dates['2025-02-03']?.map(({ id }) => id)).toEqual(order);
});
