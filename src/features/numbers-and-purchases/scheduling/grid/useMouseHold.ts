import { type MouseEvent, useEffect, useEffectEvent, useState } from 'react';

const MAIN_BUTTON = 0;

type Options = { onPress: (event: MouseEvent<HTMLElement>) => void; onRelease: () => void };

/** Follows the main mouse button from a press on an element to its release anywhere. */
export function useMouseHold({ onPress, onRelease }: Options) {
  const [isHold, setIsHold] = useState(false);

  const onMouseUp = useEffectEvent((event: globalThis.MouseEvent) => {
    if (event.button !== MAIN_BUTTON) return;
    setIsHold(false);
    onRelease();
  });
  useEffect(() => {
    if (!isHold) return;
    const listener = (event: globalThis.MouseEvent) => onMouseUp(event);
    document.addEventListener('mouseup', listener);
    return () => document.removeEventListener('mouseup', listener);
  }, [isHold]);

  const onMouseDown = (event: MouseEvent<HTMLElement>) => {
    if (event.button !== MAIN_BUTTON) return;
    // A drag would otherwise select text.
    event.preventDefault();
    setIsHold(true);
    onPress(event);
  };

  return { onMouseDown };
}
