import { type UIEvent, useState } from 'react';

const ITEMS_PER_STEP = 40;
/** The next items are there before the user has scrolled to the end. */
const LOOK_AHEAD_PX = 400;

/** The first items of a long list, and more of them the further the user scrolls: so each keystroke of a search is quick. */
export function useGrowingList<Item>(items: Item[]) {
  const [count, setCount] = useState(ITEMS_PER_STEP);
  return {
    shownItems: items.slice(0, count),
    onScroll({ currentTarget: { scrollTop, clientHeight, scrollHeight } }: UIEvent) {
      const isNearEnd = scrollTop + clientHeight > scrollHeight - LOOK_AHEAD_PX;
      if (isNearEnd && count < items.length) setCount(count + ITEMS_PER_STEP);
    },
  };
}
