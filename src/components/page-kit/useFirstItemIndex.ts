import { type RefObject, useState } from 'react';
import { findVisibleRows, getRowIndex } from './renderedRows.ts';

/** The index must stay positive however many rows arrive above. */
const START_INDEX = 1_000_000;

type Options<Row> = {
  data: readonly Row[];
  getKey: (row: Row) => string;
  filterKey?: string;
  scroller: RefObject<HTMLElement | null>;
};

/**
 * Gives Virtuoso's `firstItemIndex`. It falls by the number of rows that arrived above those in view, and the library
 * then scrolls by as much, so that a scrolled user sees no jump. At the top of the list new rows simply show.
 */
export function useFirstItemIndex<Row>({ data, getKey, filterKey, scroller }: Options<Row>): number {
  const [shown, setShown] = useState({ data, filterKey, firstItemIndex: START_INDEX });
  if (shown.data === data && shown.filterKey === filterKey) return shown.firstItemIndex;

  const countArrivedAbove = (element: HTMLElement) => {
    const moves = findVisibleRows(element).flatMap((rowElement) => {
      const oldIndex = getRowIndex(rowElement);
      const row = shown.data[oldIndex];
      if (row === undefined) return [];
      const key = getKey(row);
      const newIndex = data[oldIndex] === row ? oldIndex : data.findIndex((other) => getKey(other) === key);
      return newIndex === -1 ? [] : [newIndex - oldIndex];
    });
    // The median ignores a row in view that has itself moved to the top.
    return moves.sort((first, second) => first - second)[Math.floor(moves.length / 2)] ?? 0;
  };

  const element = scroller.current;
  const keepsPlace = element && element.scrollTop > 0 && shown.filterKey === filterKey;
  const firstItemIndex = shown.firstItemIndex - (keepsPlace ? countArrivedAbove(element) : 0);
  setShown({ data, filterKey, firstItemIndex });
  return firstItemIndex;
}
