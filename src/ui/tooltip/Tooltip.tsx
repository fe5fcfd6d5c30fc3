/*
 * Renders the children in a reference span and the explanation in a bubble that stays mounted and
 * is shown or hidden by class. Pointer, focus, press, close button and outside click all end in
 * one request function, which tells the callbacks and stores the wish unless the parent controls
 * it. What shows is then derived from that wish or isOpen, and from isDisabled. The elements are
 * held in state and handed to the hooks for positions, triggers and outside clicks.
 */
import type { Placement, PositioningStrategy } from '@popperjs/core';
import { type CSSProperties, type ReactNode, useState } from 'react';
import { classNames } from '../classNames.ts';
import { Portal } from '../popover/Portal.tsx';
import { useClickOutside } from '../popover/useClickOutside.ts';
import type { PopperModifiers } from '../popover/useDropdownPopper.ts';
import styles from './Tooltip.module.css';
import { TooltipCloseButton } from './TooltipCloseButton.tsx';
import { useTooltipPopper } from './useTooltipPopper.ts';
import { useTooltipTriggers } from './useTooltipTriggers.ts';

export const TooltipEventType = { HOVER: 'hover', CLICK: 'click' } as const;
export type TooltipEventType = (typeof TooltipEventType)[keyof typeof TooltipEventType];

export const TooltipSize = { SMALL: 'small', MEDIUM: 'medium' } as const;
export type TooltipSize = (typeof TooltipSize)[keyof typeof TooltipSize];

export type TooltipProps = {
  children?: ReactNode;
  content?: ReactNode;
  size?: TooltipSize;
  eventType?: TooltipEventType;
  placement?: Placement;
  position?: PositioningStrategy;
  /** The distance between what it explains and the bubble, in pixels. */
  gutter?: number;
  /** The bubble wraps its text at this width, in pixels. */
  width?: number;
  zIndex?: CSSProperties['zIndex'];
  isDisabled?: boolean;
  /**
   * Read at the first render alone; a later change has no effect.
   */
  isVisibleByDefault?: boolean;
  /** If given, the parent controls whether the bubble shows. */
  isOpen?: boolean;
  useTransition?: boolean;
  transitionDuration?: number;
  /**
   * Null or 0 shows the bubble without delay.
   */
  transitionInDelayMs?: number | null;
  usePortal?: boolean;
  showArrow?: boolean;
  closeable?: boolean;
  shouldCloseOnClickOutside?: boolean;
  /** Both are told of each request, also when the owner decides or a delay swallows it. */
  callbackOnShow?: () => void;
  callbackOnHide?: () => void;
  /**
   * Pass a stable array: the popper is built anew whenever its identity changes.
   */
  popperModifiers?: PopperModifiers;
  className?: string;
  style?: CSSProperties;
  referenceClassName?: string;
  referenceStyle?: CSSProperties;
};

/** Explains its children in a small bubble beside them. */
export function Tooltip({
  children,
  content,
  size = TooltipSize.MEDIUM,
  eventType = TooltipEventType.HOVER,
  placement = 'top',
  position = 'fixed',
  gutter = 5,
  width = 385,
  zIndex = 'var(--layer-tooltip)',
  isDisabled = false,
  isVisibleByDefault = false,
  isOpen,
  useTransition = true,
  transitionDuration = 250,
  transitionInDelayMs = 250,
  usePortal = false,
  showArrow = false,
  closeable = false,
  shouldCloseOnClickOutside = true,
  callbackOnShow,
  callbackOnHide,
  popperModifiers,
  className,
  style,
  referenceClassName,
  referenceStyle,
}: TooltipProps) {
  // State and not refs, because the hooks below must run again once the elements exist.
  const [reference, setReference] = useState<HTMLElement | null>(null);
  const [bubble, setBubble] = useState<HTMLElement | null>(null);
  const [holder, setHolder] = useState<HTMLElement | null>(null);
  const [arrow, setArrow] = useState<HTMLElement | null>(null);
  // A tooltip that starts disabled forgets its default, so enabling it later does not open it.
  const [isRequested, setIsRequested] = useState(isVisibleByDefault && !isDisabled);
  // Disabling wins over the parent: isOpen true with isDisabled true shows nothing.
  const isShown = (isOpen ?? isRequested) && !isDisabled;

  const request = (isVisible: boolean) => {
    // Leaves before the callbacks, so a disabled tooltip reports no requests.
    if (isDisabled) {
      // The pointer may leave meanwhile, and the bubble must not come back without it.
      setIsRequested(false);
      return;
    }
    if (isVisible) callbackOnShow?.();
    else callbackOnHide?.();
    // Under a parent's control nothing is stored, so the bubble changes only when isOpen does.
    if (isOpen === undefined) setIsRequested(isVisible);
  };

  // The bubble may sit in a portal, outside the reference, so its content is listed too. Otherwise
  // a press on it would count as outside.
  useClickOutside([holder, reference], () => request(false), isShown && shouldCloseOnClickOutside);
  useTooltipPopper({ reference, bubble, arrow, isShown, placement, strategy: position, gutter, popperModifiers });

  const triggers = useTooltipTriggers(reference, eventType === TooltipEventType.HOVER, request);
  // The delay holds for appearing only. Once isShown is false the style is dropped and the bubble
  // starts to hide at once.
  const hasDelay = isShown && eventType === TooltipEventType.HOVER && transitionInDelayMs;

  // Built once and placed below either in the portal or right after the reference.
  const bubbleElement = (
    <span
      ref={setBubble}
      role="tooltip"
      data-tooltip-placement={placement}
      className={classNames(
        styles.bubble,
        size === TooltipSize.SMALL && styles.small,
        useTransition && styles.fading,
        isShown && styles.shown,
        eventType === TooltipEventType.HOVER && !closeable && styles.hint,
        className,
      )}
      style={{
        zIndex,
        transitionDuration: `${transitionDuration}ms`,
        transitionDelay: hasDelay ? `${transitionInDelayMs}ms` : undefined,
        maxWidth: width,
        ...style,
      }}
    >
      <span
        ref={setHolder}
        data-testid="tooltip-content"
        className={classNames(styles.content, closeable && styles.closeable)}
      >
        {closeable && <TooltipCloseButton className={styles.close} onClick={() => request(false)} />}
        {content}
      </span>
      {showArrow && <span ref={setArrow} data-testid="tooltip-arrow" className={styles.arrow} />}
    </span>
  );

  return (
    <>
      <span
        ref={setReference}
        data-testid="tooltip-reference"
        className={classNames(styles.reference, isDisabled && styles.disabled, referenceClassName)}
        style={referenceStyle}
        {...triggers}
      >
        {children}
      </span>
      {usePortal ? <Portal id="tooltip-portal">{bubbleElement}</Portal> : bubbleElement}
    </>
  );
}
