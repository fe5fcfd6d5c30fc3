import { type RefObject, useEffectEvent, useId, useLayoutEffect, useMemo, useSyncExternalStore } from 'react';
import { isItsTurn, isPageCovered, openInOrder, subscribeToDialogs, takeNumber, waitInOrder } from './dialogOrder.ts';

/** Whether a dialog covers the page. */
export const useIsPageCovered = () => useSyncExternalStore(subscribeToDialogs, isPageCovered);

/** Whether a dialog may be shown. One that comes by itself must wait until the others have closed. */
export function useDialogTurn(isOpen: boolean, comesByItself: boolean): boolean {
  const id = useId();
  const isQueued = isOpen && comesByItself;
  useLayoutEffect(() => (isQueued ? waitInOrder(id) : undefined), [id, isQueued]);
  const hasTurn = useSyncExternalStore(subscribeToDialogs, () => isItsTurn(id));
  return isOpen && (hasTurn || !comesByItself);
}

/** While it is shown, the dialog is on top of all that opened before it. */
export function useDialogOrder(layer: RefObject<HTMLElement | null>, isShown: boolean, onEscape: () => void): void {
  const handleEscape = useEffectEvent(onEscape);
  // Taken during the render, where a dialog comes before the one that it opens with itself.
  const number = useMemo(() => (isShown ? takeNumber() : undefined), [isShown]);
  useLayoutEffect(
    () => (number ? openInOrder({ number, layer: layer.current, onEscape: () => handleEscape() }) : undefined),
    [layer, number],
  );
}
