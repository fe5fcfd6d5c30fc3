import { type RefObject, useEffect, useEffectEvent } from 'react';
import { pixelToSlot } from './slots.ts';

type Options = {
  isDragging: boolean;
  viewportRef: RefObject<HTMLElement | null>;
  gridRef: RefObject<HTMLElement | null>;
  onMove: (slot: number) => void;
};

/** Scrolls by as much as the pointer is above or below the viewport. */
function autoScroll(viewport: HTMLElement, pointerY: number) {
  const { top, bottom } = viewport.getBoundingClientRect();
  if (pointerY < top) viewport.scrollTop -= top - pointerY;
  else if (pointerY > bottom) viewport.scrollTop += pointerY - bottom;
}

/** During a gesture, follows the pointer over the whole document and gives it the resize cursor. */
export function useDrag({ isDragging, viewportRef, gridRef, onMove }: Options): void {
  const onMouseMove = useEffectEvent(({ clientY }: MouseEvent) => {
    if (!viewportRef.current || !gridRef.current) return;
    autoScroll(viewportRef.current, clientY);
    const { top, height } = gridRef.current.getBoundingClientRect();
    onMove(pixelToSlot(clientY - top, height));
  });

  useEffect(() => {
    if (!isDragging) return;
    const listener = (event: MouseEvent) => onMouseMove(event);
    document.addEventListener('mousemove', listener);
    document.body.style.cursor = 'ns-resize';
    return () => {
      document.removeEventListener('mousemove', listener);
      document.body.style.cursor = '';
    };
  }, [isDragging]);
}
