import { type MouseEvent, type ReactNode, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { classNames } from '../classNames.ts';
import { useDialogOrder } from '../dialog-order/useDialogOrder.ts';
import { useBodyScrollLock } from '../scroll-lock/useBodyScrollLock.ts';
import { keepFocus } from './dialogFocus.ts';
import { FrameOpenContext } from './FrameOpenContext.ts';
import styles from './ModalFrame.module.css';
import { useFadeOut } from './useFadeOut.ts';

export type ModalFrameProps = {
  isOpen: boolean;
  canOverlayClose?: boolean;
  canEscClose?: boolean;
  /** Escape or a click beside the box asks to close; the owner decides. */
  onRequestClose?: (event?: MouseEvent) => void;
  /** Dialogs that come by themselves may open above this one. */
  isBackdrop?: boolean;
  /** The box has faded out, and leaves the page now. */
  onCloseAnimationEnd?: () => void;
  className?: string;
  classNameLayer?: string;
  classNameOverlay?: string;
  testId?: string;
  overlayTestId?: string;
  children: ReactNode;
};

/** A box above the dimmed page. It stays until it has faded out, and comes back when it is opened meanwhile. */
export function ModalFrame({
  isOpen,
  canOverlayClose = true,
  canEscClose = true,
  onRequestClose,
  isBackdrop,
  onCloseAnimationEnd,
  className,
  classNameLayer,
  classNameOverlay,
  testId,
  overlayTestId,
  children,
}: ModalFrameProps) {
  const layer = useRef<HTMLDivElement>(null);
  const box = useRef<HTMLDivElement>(null);
  const [isShown, setIsShown] = useState(isOpen);
  if (isOpen && !isShown) setIsShown(true);

  useBodyScrollLock(isShown);
  useDialogOrder(layer, isOpen, () => canEscClose && onRequestClose?.(), isBackdrop);
  useFadeOut(box, isShown && !isOpen, () => {
    onCloseAnimationEnd?.();
    setIsShown(false);
  });

  if (!isShown) return null;
  return createPortal(
    <div ref={layer} className={classNames(styles.root, !isOpen && styles.closing, classNameLayer)}>
      {/* biome-ignore lint/a11y: keyboard users close the dialog with Escape. */}
      <div
        className={classNames(styles.overlay, classNameOverlay)}
        data-testid={overlayTestId || undefined}
        onMouseDown={keepFocus}
        onClick={isOpen && canOverlayClose ? onRequestClose : undefined}
      />
      {/* A box that fades out ignores further clicks. */}
      <div ref={box} inert={!isOpen} className={classNames(styles.box, className)} data-testid={testId || undefined}>
        <FrameOpenContext value={isOpen}>{children}</FrameOpenContext>
      </div>
    </div>,
    document.body,
  );
}
