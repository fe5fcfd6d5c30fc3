import { type RefObject, useLayoutEffect, useState } from 'react';
import type { ToastPosition } from './toastState.ts';

/**
 * The corner for the toasts that belong at the bottom right. They change to the other corner when they would cover
 * an element marked `data-main-action`, such as a filled button, and that corner has none.
 *
 * @param pileHeight The height of those toasts together; 0 when there are none.
 */
export function useFreeCorner(layerRef: RefObject<HTMLElement | null>, pileHeight: number): ToastPosition {
  const [corner, setCorner] = useState<ToastPosition>('bottom-right');

  useLayoutEffect(() => {
    const layer = layerRef.current;
    if (!layer) return;
    if (pileHeight === 0) return setCorner('bottom-right');

    const other = corner === 'bottom-right' ? 'top-right' : 'bottom-right';
    const giveWay = () => {
      if (coversMainAction(layer, corner, pileHeight) && !coversMainAction(layer, other, pileHeight)) setCorner(other);
    };
    giveWay();

    // A page or a dialog can bring its button while the toasts are shown.
    const observer = new MutationObserver(giveWay);
    observer.observe(document.body, { childList: true, subtree: true });
    addEventListener('animationend', giveWay);
    addEventListener('resize', giveWay);
    return () => {
      observer.disconnect();
      removeEventListener('animationend', giveWay);
      removeEventListener('resize', giveWay);
    };
  }, [layerRef, corner, pileHeight]);

  return corner;
}

function coversMainAction(layer: HTMLElement, corner: ToastPosition, pileHeight: number) {
  const card = layer.firstElementChild?.getBoundingClientRect();
  if (!card) return false;
  const bounds = layer.getBoundingClientRect();
  const top = corner === 'top-right' ? bounds.top : bounds.bottom - pileHeight;

  return [...document.querySelectorAll('[data-main-action]')].some((action) => {
    const box = action.getBoundingClientRect();
    return box.right > card.left && box.bottom > top && box.top < top + pileHeight && !action.closest('[inert]');
  });
}
