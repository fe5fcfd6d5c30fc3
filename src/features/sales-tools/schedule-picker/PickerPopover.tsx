import type { Placement } from '@popperjs/core';
import { type KeyboardEvent, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { IconButton } from '#ui/button/IconButton.tsx';
import { markEscapeHandled } from '#ui/escape/handledEscape.ts';
import { Popover } from '#ui/popover/Popover.tsx';
import { Portal } from '#ui/popover/Portal.tsx';
import type { PopperModifiers } from '#ui/popover/useDropdownPopper.ts';
import styles from './PickerPopover.module.css';

/** In a low window the panel covers its field instead of leaving the window. */
const STAY_IN_WINDOW: PopperModifiers = [
  { name: 'preventOverflow', options: { altAxis: true, tether: false, padding: 8 } },
];

type Props = {
  isOpen: boolean;
  onOpenChange: (isOpen: boolean) => void;
  icon: ReactNode;
  triggerLabel: string;
  triggerTestId: string;
  label: string;
  placement: Placement;
  portalId: string;
  /** They are mounted anew at each opening. The first one with a `tabindex` of 0 takes the focus. */
  children: ReactNode;
};

/** The panel is in a portal at the end of the page, so Tab must cycle inside it. */
function keepTabInside(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== 'Tab') return;
  const stops = [...event.currentTarget.querySelectorAll<HTMLElement>('button:enabled, [tabindex="0"]')];
  if (event.shiftKey) stops.reverse();
  if (event.target !== stops.at(-1)) return;
  event.preventDefault();
  stops[0]?.focus();
}

/** The button inside a field of the picker, and the panel that it opens. Escape closes the panel, not the dialog. */
export function PickerPopover(props: Props) {
  const { isOpen, onOpenChange, icon, triggerLabel, triggerTestId, label, placement, portalId, children } = props;
  const panel = useRef<HTMLDivElement>(null);

  const closeOnEscape = useEffectEvent((event: globalThis.KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    markEscapeHandled(event);
    onOpenChange(false);
  });

  useEffect(() => {
    if (isOpen) panel.current?.querySelector<HTMLElement>('[tabindex="0"]')?.focus({ preventScroll: true });
  }, [isOpen]);

  useEffect(() => {
    if (!isOpen) return;
    const listener = (event: globalThis.KeyboardEvent) => closeOnEscape(event);
    window.addEventListener('keydown', listener, true);
    return () => window.removeEventListener('keydown', listener, true);
  }, [isOpen]);

  return (
    <Popover
      isOpen={isOpen}
      isLazy
      placement={placement}
      gutter={8}
      popperModifiers={STAY_IN_WINDOW}
      onClickedOutside={() => onOpenChange(false)}
    >
      <Popover.Trigger aria-haspopup="dialog" onClick={() => onOpenChange(!isOpen)}>
        <IconButton colorScheme="black" aria-label={triggerLabel} testId={triggerTestId} className={styles.trigger}>
          {icon}
        </IconButton>
      </Popover.Trigger>
      <Portal id={portalId}>
        <Popover.Content ref={panel} aria-label={label} className={styles.layer} onKeyDown={keepTabInside}>
          <div className={styles.panel}>{children}</div>
        </Popover.Content>
      </Portal>
    </Popover>
  );
}
