import { type MouseEvent, useEffect, useEffectEvent, useState } from 'react';

type Options = {
  onShortPress: () => void;
  onLongPress: () => void;
  /** From this time on, a press is a long one. */
  thresholdMs: number;
};

/**
 * Tells a short press of a button from a long one. The long one counts while the button is still held. A release
 * beside the button ends the press without a result.
 */
export function useKeyPress({ onShortPress, onLongPress, thresholdMs }: Options) {
  const [pressedButton, setPressedButton] = useState<Element | null>(null);
  const reportShortPress = useEffectEvent(onShortPress);
  const reportLongPress = useEffectEvent(onLongPress);

  useEffect(() => {
    if (!pressedButton) return;
    let isLong = false;
    const timer = setTimeout(() => {
      isLong = true;
      reportLongPress();
    }, thresholdMs);
    const endPress = ({ target }: Event) => {
      setPressedButton(null);
      if (!isLong && pressedButton.contains(target as Node)) reportShortPress();
    };
    window.addEventListener('mouseup', endPress);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('mouseup', endPress);
    };
  }, [pressedButton, thresholdMs]);

  return {
    onMouseDown: ({ button, currentTarget }: MouseEvent) => {
      if (button === 0) setPressedButton(currentTarget);
    },
  };
}
