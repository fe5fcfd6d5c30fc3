import { type RefObject, useEffectEvent, useLayoutEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { flushSync } from 'react-dom';
import { isPageCovered, openInOrder, subscribeToDialogs, takeNumber } from './dialogOrder.ts';
import { type DialogTurn, waitForTurn } from './dialogTurns.ts';

/** Whether a dialog covers the page. */
export const useIsPageCovered = () => useSyncExternalStore(subscribeToDialogs, isPageCovered);

/** Whether a dialog may be shown. One that comes by itself must wait for its turn. */
export function useDialogTurn(isOpen: boolean, comesByItself: DialogTurn | undefined): boolean {
  const [hasTurn, setHasTurn] = useState(false);
  useLayoutEffect(() => {
    if (!isOpen || !comesByItself) return;
    // At once: a note that is being written goes on in the dialog, and no letter may get lost on the way.
    const endTurn = waitForTurn(comesByItself, () => flushSync(() => setHasTurn(true)));
    return () => {
      endTurn();
      setHasTurn(false);
    };
  }, [isOpen, comesByItself]);
  return isOpen && (hasTurn || !comesByItself);
}

/** While it is shown, the dialog is on top of all that opened before it. */
export function useDialogOrder(
  layer: RefObject<HTMLElement | null>,
  isShown: boolean,
  onEscape: () => void,
  isBackdrop = false,
): void {
  const handleEscape = useEffectEvent(onEscape);
  // Taken during the render, where a dialog comes before the one that it opens with itself.
  const number = useMemo(() => (isShown ? takeNumber() : undefined), [isShown]);
  useLayoutEffect(() => {
    if (!number) return;
    return openInOrder({ number, layer: layer.current, onEscape: () => handleEscape(), isBackdrop });
  }, [layer, number, isBackdrop]);
}
