import { useEffect, useEffectEvent } from 'react';
import { isEscapeHandled } from './handledEscape.ts';

/** Hears each Escape on the page that no open list has taken. One that ends an input method's composition is not heard. */
export function useEscape(isListening: boolean, onEscape: () => void): void {
  const handleEscape = useEffectEvent(onEscape);
  useEffect(() => {
    if (!isListening) return;
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.code === 'Escape' && !event.isComposing && !isEscapeHandled(event)) handleEscape();
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [isListening]);
}
