import { useEffect, useEffectEvent } from 'react';
import { isEscapeHandled } from './handledEscape.ts';

/** Hears each Escape on the page that no open list has taken. */
export function useEscape(isListening: boolean, onEscape: () => void): void {
  const handleEscape = useEffectEvent(onEscape);
  useEffect(() => {
    if (!isListening) return;
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.code === 'Escape' && !isEscapeHandled(event)) handleEscape();
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [isListening]);
}
