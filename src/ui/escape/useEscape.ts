import { useEffect, useEffectEvent } from 'react';
import { isPageCovered } from '../dialog-order/dialogOrder.ts';
import { isEscapeHandled } from './handledEscape.ts';

/** Hears each Escape on the page that no open list or dialog takes. */
export function useEscape(isListening: boolean, onEscape: () => void): void {
  const handleEscape = useEffectEvent(onEscape);
  useEffect(() => {
    if (!isListening) return;
    const onKeyDown = (event: KeyboardEvent) => {
      const isOurs = !event.isComposing && !isEscapeHandled(event) && !isPageCovered();
      if (event.code === 'Escape' && isOurs) handleEscape();
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [isListening]);
}
