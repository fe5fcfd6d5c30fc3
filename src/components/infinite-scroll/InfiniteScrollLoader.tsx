import { type ReactNode, useRef } from 'react';
import { useFailurePause } from './useFailurePause.ts';
import { useIntersectionObserver } from './useIntersectionObserver.ts';

type Props = {
  loadMore: () => void;
  isLoading: boolean;
  /** Whether the last load failed: the next one then waits, so that a lost connection brings no flood of requests. */
  hasFailed: boolean;
  /** Shows while loading. */
  loader: ReactNode;
  loaderWrapperClassName?: string;
};

/** Stands after the last item of a list, as long as there are more, and asks for them whenever it is in view. */
export function InfiniteScrollLoader({ loadMore, isLoading, hasFailed, loader, loaderWrapperClassName }: Props) {
  const sentinel = useRef<HTMLDivElement>(null);
  const isPaused = useFailurePause({ isLoading, hasFailed });

  // The callback is new at each render on purpose: if a page did not fill the list, the sentinel is still in view, and
  // must ask for the next page.
  useIntersectionObserver({
    ref: sentinel,
    options: { threshold: 0.1 },
    callbackOnIntersect: () => {
      if (!isLoading && !isPaused) loadMore();
    },
  });

  return (
    <div ref={sentinel} className={loaderWrapperClassName}>
      {isLoading && loader}
    </div>
  );
}
