import { type Ref, type RefCallback, useCallback } from 'react';

/** One ref that hands the element to several, for instance to a component and to its caller. */
export const mergeRefs =
  <T>(...refs: (Ref<T> | undefined)[]): RefCallback<T> =>
  (element) => {
    const cleanups = refs.map((ref) => attach(ref, element));
    return () => {
      for (const cleanUp of cleanups) cleanUp();
    };
  };

/** Like `mergeRefs`, but the result keeps its identity as long as both refs do. */
export const useMergedRefs = <T>(first: Ref<T> | undefined, second: Ref<T> | undefined): RefCallback<T> =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: what mergeRefs returns depends on its arguments only.
  useCallback(mergeRefs(first, second), [first, second]);

function attach<T>(ref: Ref<T> | undefined, element: T | null): () => void {
  if (typeof ref === 'function') {
    const cleanUp = ref(element);
    return typeof cleanUp === 'function' ? cleanUp : () => void ref(null);
  }
  if (ref) ref.current = element;
  return () => {
    if (ref) ref.current = null;
  };
}

/** The ref of what must be in sight as soon as it opens, such as the buttons below a field. */
export function scrollIntoView(element: HTMLElement | null): void {
  element?.scrollIntoView({ block: 'nearest' });
}
