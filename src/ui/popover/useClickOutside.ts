import { useEffect, useEffectEvent } from 'react';

type Press = MouseEvent | TouchEvent;

/** Calls the handler when the pointer is pressed outside all elements. While one of them is missing, nothing counts. */
export function useClickOutside(
  elements: (Element | null | undefined)[],
  onPressOutside: (event: Press) => void,
  isEnabled = true,
): void {
  const onPress = useEffectEvent((event: Press) => {
    if (isEnabled && elements.every((element) => element && !element.contains(event.target as Node))) {
      onPressOutside(event);
    }
  });

  useEffect(() => {
    const listener = (event: Press) => onPress(event);
    document.addEventListener('mousedown', listener);
    document.addEventListener('touchstart', listener);
    return () => {
      document.removeEventListener('mousedown', listener);
      document.removeEventListener('touchstart', listener);
    };
  }, []);
}
