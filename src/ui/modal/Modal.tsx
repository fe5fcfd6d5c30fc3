import { type ComponentProps, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { classNames } from '../classNames.ts';
import { isPageCovered } from '../dialog-order/dialogOrder.ts';
import type { DialogTurn } from '../dialog-order/dialogTurns.ts';
import { useDialogOrder, useDialogTurn } from '../dialog-order/useDialogOrder.ts';
import { keepFocus } from '../modal-frame/dialogFocus.ts';
import { useFadeOut } from '../modal-frame/useFadeOut.ts';
import { useBodyScrollLock } from '../scroll-lock/useBodyScrollLock.ts';
import styles from './Modal.module.css';
import { ModalContent } from './ModalContent.tsx';

type Props = Omit<ComponentProps<typeof ModalContent>, 'isClosing'> & {
  isOpen: boolean;
  /** Nobody asked for this dialog, which waits for its turn. */
  comesByItself?: DialogTurn;
  /** Escape or a click beside the dialog asks to close; the owner decides. */
  onClose?: () => void;
  overlayCanClose?: boolean;
  overlayClassName?: string;
  /** The element to render the dialog into. By default it is at the end of the page. */
  portalContainer?: Element | null;
};

/** Shows a card as a dialog above the dimmed page. */
export function Modal({ isOpen, comesByItself, ...others }: Props) {
  const isShown = useDialogTurn(isOpen, comesByItself);
  // If the parent keeps the dialog open after a click outside it, the dialog is mounted again.
  const [dismissals, setDismissals] = useState(0);
  return isShown && <OpenModal key={dismissals} {...others} onFadedOut={() => setDismissals(dismissals + 1)} />;
}
Modal.displayName = 'Modal';

function OpenModal({
  onClose,
  onFadedOut,
  overlayCanClose = true,
  overlayClassName,
  portalContainer,
  ...contentProps
}: Omit<Props, 'isOpen' | 'comesByItself'> & { onFadedOut: () => void }) {
  const layer = useRef<HTMLDivElement>(null);
  const overlay = useRef<HTMLDivElement>(null);
  const [isClosing, setIsClosing] = useState(false);
  const [isDimming] = useState(() => !portalContainer && !isPageCovered());

  useBodyScrollLock(true);
  useDialogOrder(layer, !isClosing, () => onClose?.());
  useFadeOut(overlay, isClosing, () => {
    onFadedOut();
    onClose?.();
  });

  const content = (
    <>
      {/* biome-ignore lint/a11y: keyboard users close the dialog with Escape. */}
      <div
        ref={overlay}
        role="presentation"
        tabIndex={-1}
        className={classNames(
          styles.overlay,
          isDimming && styles.dimming,
          isClosing && styles.closing,
          overlayClassName,
        )}
        onMouseDown={keepFocus}
        onClick={overlayCanClose && onClose ? () => setIsClosing(true) : undefined}
      />
      <ModalContent {...contentProps} isClosing={isClosing} />
    </>
  );
  return portalContainer
    ? createPortal(content, portalContainer)
    : createPortal(
        <div ref={layer} className={styles.layer}>
          {content}
        </div>,
        document.body,
      );
}
