import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { renderApp } from '#testing/renderApp.tsx';
import { PaginationControls } from './PaginationControls.tsx';
import { usePagination } from './usePagination.ts';

const Numbers = ({ count }: { count: number }) => <PaginationControls {...usePagination({ totalItemCount: count })} />;

test('twelve items are shown five at a time', async () => {
  const screen = await renderApp(<Numbers count={12} />, { language: 'FR' });
  const previous = screen.getByRole('button', { name: 'Page précédente' });
  const next = screen.getByRole('button', { name: 'Page suivante' });
  await expect.element(screen.getByText('1-5 de 12')).toBeVisible();
  await expect.element(previous).toBeDisabled();

  await next.click();
  await expect.element(screen.getByText('6-10 de 12')).toBeVisible();
  await next.click();
  await expect.element(screen.getByText('11-12 de 12')).toBeVisible();
  await expect.element(next).toBeDisabled();

  await previous.click();
  await expect.element(screen.getByText('6-10 de 12')).toBeVisible();
});

test.each([
  { totalItemCount: 3, itemsPerPage: 5, pages: 1, page: 0, range: [0, 2], hasMoreThanOnePage: false },
  { totalItemCount: 0, itemsPerPage: 5, pages: 0, page: -1, range: [-1, -1], hasMoreThanOnePage: false },
  { totalItemCount: 3, itemsPerPage: 0, pages: 3, page: 2, range: [2, 2], hasMoreThanOnePage: true },
  { totalItemCount: 12, itemsPerPage: 5, pages: 3, page: 2, range: [10, 11], hasMoreThanOnePage: true },
])(
  '$totalItemCount items, $itemsPerPage a page',
  async ({ totalItemCount, itemsPerPage, pages, page, range, ...more }) => {
    const { result } = await renderHook(() => usePagination({ totalItemCount, itemsPerPage, initialPage: 99 }));
    expect(result.current).toMatchObject({
      totalPageCount: pages,
      currentPageIndex: page,
      currentRangeFloor: range[0],
      currentRangeCeiling: range[1],
      hasNextPage: false,
      ...more,
    });
  },
);

test('a list that loses its last page shows the one before, also once it is longer again', async () => {
  const { result, rerender } = await renderHook(
    (totalItemCount = 12) => usePagination({ totalItemCount, initialPage: 2 }),
    { initialProps: 12 },
  );
  await rerender(10);
  expect(result.current.currentPageIndex).toBe(1);
  await rerender(12);
  expect(result.current.currentPageIndex).toBe(1);
});
