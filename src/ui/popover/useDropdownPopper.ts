import { createPopper, type Options, type Placement, type PositioningStrategy } from '@popperjs/core';
import { useEffect } from 'react';

export type PopperModifiers = Options['modifiers'];

export type PopperInstanceProps = {
  placement?: Placement;
  strategy?: PositioningStrategy;
  /** The distance between trigger and list, in pixels. */
  gutter?: number;
  /** Added to the list's own; one with the name of an own modifier overrides it. */
  popperModifiers?: PopperModifiers;
};

type DropdownOptions = {
  referenceElement: HTMLElement | null;
  dropdownElement: HTMLElement | null;
  isOpen: boolean;
  usePortal?: boolean;
  popperInstanceProps?: PopperInstanceProps;
};

/** Keeps a list beside its trigger, and as wide as the trigger when it is fixed or stands in a portal. */
export function useDropdownPopper({
  referenceElement,
  dropdownElement,
  isOpen,
  usePortal = false,
  popperInstanceProps = {},
}: DropdownOptions): void {
  const { placement = 'bottom', strategy = 'fixed', gutter = 12, popperModifiers } = popperInstanceProps;

  useEffect(() => {
    if (!referenceElement || !dropdownElement) return;
    const popper = createPopper(referenceElement, dropdownElement, {
      placement,
      strategy,
      modifiers: [
        { name: 'flip', options: { fallbackPlacements: ['top'] } },
        { name: 'offset', options: { offset: [0, gutter] } },
        // The boundary lies inside the trigger's border, and the list lines up with its outer edge.
        {
          name: 'preventOverflow',
          options: { boundary: referenceElement, padding: -referenceElement.clientLeft },
        },
        { ...setDropdownWidth, enabled: strategy === 'fixed' || usePortal },
        setDropdownRoom(gutter),
        // A closed list follows no scrolling.
        { name: 'eventListeners', enabled: isOpen },
        ...(popperModifiers ?? []),
      ],
    });
    // The list is positioned synchronously, so that the row that gets the focus is scrolled to its final place.
    popper.forceUpdate();
    // A list that opens together with the dialog around it is placed anew once that has come to rest.
    const update = () => void popper.update();
    if (isOpen) window.addEventListener('animationend', update);
    return () => {
      window.removeEventListener('animationend', update);
      popper.destroy();
    };
  }, [referenceElement, dropdownElement, isOpen, usePortal, placement, strategy, gutter, popperModifiers]);
}

// Both run before the place is worked out: a narrower list wraps its rows, and so gets higher.

const setDropdownWidth: PopperModifiers[number] = {
  name: 'setDropdownWidth',
  phase: 'beforeRead',
  fn({ state: { elements, rects } }) {
    elements.popper.style.width = `${rects.reference.width}px`;
    rects.popper.width = rects.reference.width;
    rects.popper.height = elements.popper.offsetHeight;
  },
};

/** In a low or zoomed window the list gets no higher than the roomier side of its trigger, and scrolls. */
export const setDropdownRoom = (gutter: number): PopperModifiers[number] => ({
  name: 'setDropdownRoom',
  enabled: true,
  phase: 'beforeRead',
  fn({ state: { elements, rects } }) {
    const { top, bottom } = elements.reference.getBoundingClientRect();
    const room = Math.max(top, window.innerHeight - bottom) - gutter;
    elements.popper.style.setProperty('--dropdown-room', `${room}px`);
    rects.popper.height = elements.popper.offsetHeight;
  },
});
