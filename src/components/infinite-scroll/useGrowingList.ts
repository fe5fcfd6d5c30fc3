import { type UIEvent, useLayoutEffect, useRef, useState } from 'react';

const ITEMS_PER_STEP = 40;
/** The next items are there before the user has scrolled to the end. */
const LOOK_AHEAD_PX = 400;

/**
 * Gives the first items of a long list, and more as the user scrolls, which keeps each keystroke of a search fast. A
 * new search starts at the top again.
 */
export function useGrowingList<Item>(items: Item[], searchTerm: string) {
  const [count, setCount] = useState(ITEMS_PER_STEP);
  const scrolledList = useRef<Element>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect must run when the search term changes.
  useLayoutEffect(() => {
    scrolledList.current?.scrollTo(0, 0);
    setCount(ITEMS_PER_STEP);
  }, [searchTerm]);

  return {
    shownItems: items.slice(0, count),
    onScroll({ currentTarget }: UIEvent) {
      scrolledList.current = currentTarget;
      const { scrollTop, clientHeight, scrollHeight } = currentTarget;
      const isNearEnd = scrollTop + clientHeight > scrollHeight - LOOK_AHEAD_PX;
      if (isNearEnd && count < items.length) setCount(count + ITEMS_PER_STEP);
    },
  };
}
