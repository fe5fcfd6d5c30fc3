/*
 * Ties a Popper instance to the reference and the bubble, from the first showing until unmount.
 * One effect builds the instance and rebuilds it when an element or option changes; the other
 * recomputes the position at each showing, since the page may have moved while the bubble was
 * hidden.
 */
import { createPopper, type Instance, type Placement, type PositioningStrategy } from '@popperjs/core';
import { useEffect, useRef, useState } from 'react';
import type { PopperModifiers } from '../popover/useDropdownPopper.ts';

type Options = {
  reference: HTMLElement | null;
  bubble: HTMLElement | null;
  arrow: HTMLElement | null;
  isShown: boolean;
  placement: Placement;
  strategy: PositioningStrategy;
  gutter: number;
  popperModifiers?: PopperModifiers;
};

/** Positions the bubble only once it has been shown, so that tooltips that never open cost nothing. */
export function useTooltipPopper(options: Options): void {
  const { reference, bubble, arrow, isShown, placement, strategy, gutter, popperModifiers } = options;
  const popper = useRef<Instance>(null);
  const [wasShown, setWasShown] = useState(isShown);
  // Set during render, where the guard prevents a loop. It never returns to false, so hiding keeps
  // the instance.
  if (isShown && !wasShown) setWasShown(true);

  useEffect(() => {
    if (!wasShown || !reference || !bubble) return;
    const instance = createPopper(reference, bubble, {
      placement,
      strategy,
      modifiers: [
        { name: 'arrow', options: { element: arrow } },
        { name: 'offset', options: { offset: [0, gutter] } },
        { name: 'flip', options: { fallbackPlacements: ['auto'] } },
        ...(popperModifiers ?? []),
      ],
    });
    popper.current = instance;
    return () => {
      instance.destroy();
      popper.current = null;
    };
  }, [wasShown, reference, bubble, arrow, placement, strategy, gutter, popperModifiers]);

  // Must stay after the effect that creates the instance, as effects run in order.
  useEffect(() => {
    if (isShown) void popper.current?.update();
  }, [isShown]);
}
