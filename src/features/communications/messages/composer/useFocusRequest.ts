import { useEffect, useEffectEvent, useReducer } from 'react';

/** Gives a function that focuses an element after the next render, which may be the one that shows or enables it. */
export function useFocusRequest(findElement: () => HTMLElement | null, hasFocusInitially: boolean): () => void {
  const [requestCount, requestFocus] = useReducer((count) => count + 1, hasFocusInitially ? 1 : 0);
  const focus = useEffectEvent(() => findElement()?.focus());
  useEffect(() => {
    if (requestCount > 0) focus();
  }, [requestCount]);
  return requestFocus;
}
