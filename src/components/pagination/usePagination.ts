import { useState } from 'react';
import { clamp } from '#core/values.ts';

type Options = { totalItemCount: number; itemsPerPage?: number; initialPage?: number };

/**
 * Shows a list that is held in full a page at a time: its items from `currentRangeFloor` to `currentRangeCeiling`, both
 * included. Pages and items count from 0; without items, both and the page are -1.
 */
export function usePagination({ totalItemCount, itemsPerPage = 5, initialPage = 0 }: Options) {
  const [pageIndex, setPageIndex] = useState(initialPage);
  const pageSize = clamp({ value: itemsPerPage, min: 1, max: totalItemCount });
  const totalPageCount = pageSize && Math.ceil(totalItemCount / pageSize);
  const currentPageIndex = clamp({ value: pageIndex, min: 0, max: totalPageCount - 1 });
  // A list that grows again after it shrank stays on the page that it moved to.
  if (pageIndex !== currentPageIndex) setPageIndex(currentPageIndex);

  const currentRangeFloor = pageSize ? currentPageIndex * pageSize : -1;
  return {
    totalItemCount,
    totalPageCount,
    currentPageIndex,
    currentRangeFloor,
    currentRangeCeiling: pageSize ? Math.min(currentRangeFloor + pageSize, totalItemCount) - 1 : -1,
    hasNextPage: currentPageIndex < totalPageCount - 1,
    hasPreviousPage: currentPageIndex > 0,
    hasMoreThanOnePage: totalItemCount > itemsPerPage,
    goToPage: (index: number) => setPageIndex(index),
    goToNextPage: () => setPageIndex(currentPageIndex + 1),
    goToPreviousPage: () => setPageIndex(currentPageIndex - 1),
  };
}
