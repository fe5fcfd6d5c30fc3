import { type ComponentProps, type MouseEvent, useEffect, useEffectEvent, useState } from 'react';

const isFinger = ({ nativeEvent }: MouseEvent) => 'pointerType' in nativeEvent && nativeEvent.pointerType === 'touch';

/**
 * The handlers for a tooltip's reference. A hover tooltip follows the mouse and the keyboard's focus. A finger cannot
 * hover, so its press opens every tooltip.
 */
export function useTooltipTriggers(
  reference: HTMLElement | null,
  opensOnHover: boolean,
  request: (isVisible: boolean) => void,
): ComponentProps<'span'> {
  const [hasKeyboardFocus, setHasKeyboardFocus] = useState(false);

  const release = () => {
    if (!hasKeyboardFocus) return;
    setHasKeyboardFocus(false);
    if (!reference?.matches(':hover')) request(false);
  };

  // An element that is disabled or removed while it has the focus sends no "blur".
  const releaseIfElsewhere = useEffectEvent(() => {
    if (!reference?.contains(document.activeElement)) release();
  });
  useEffect(() => {
    if (!hasKeyboardFocus) return;
    const listener = () => releaseIfElsewhere();
    document.addEventListener('focusin', listener);
    return () => document.removeEventListener('focusin', listener);
  }, [hasKeyboardFocus]);

  const onClick = (event: MouseEvent) => {
    if (opensOnHover && !isFinger(event)) return;
    event.stopPropagation();
    request(true);
  };
  if (!opensOnHover) return { onClick };

  return {
    onClick,
    onPointerEnter(event) {
      if (!isFinger(event)) request(true);
    },
    onPointerLeave(event) {
      if (!isFinger(event) && !hasKeyboardFocus) request(false);
    },
    onFocus({ currentTarget }) {
      if (!currentTarget.querySelector(':focus-visible')) return;
      setHasKeyboardFocus(true);
      request(true);
    },
    onBlur: release,
  };
}
