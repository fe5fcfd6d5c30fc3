import { type ComponentProps, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { classNames } from '../classNames.ts';
import { useEscape } from '../escape/useEscape.ts';
import { keepFocus } from '../modal-frame/dialogFocus.ts';
import { useFadeOut } from '../modal-frame/useFadeOut.ts';
import { useBodyScrollLock } from '../scroll-lock/useBodyScrollLock.ts';
import styles from './Modal.module.css';
import { ModalContent } from './ModalContent.tsx';
import { isPageDimmed, useModalMark } from './useModalMark.ts';

type Props = Omit<ComponentProps<typeof ModalContent>, 'isClosing'> & {
  isOpen: boolean;
  /** Escape or a click beside the dialog asks to close; the owner decides. */
  onClose?: () => void;
  overlayCanClose?: boolean;
  overlayClassName?: string;
  /** Where to draw the dialog in place of the end of the page. */
  portalContainer?: Element | null;
};

/** Shows a card as a dialog above the dimmed page. */
export function Modal({ isOpen, ...others }: Props) {
  // A dialog that its owner keeps open after a click beside it comes back afresh.
  const [dismissals, setDismissals] = useState(0);
  return isOpen && <OpenModal key={dismissals} {...others} onFadedOut={() => setDismissals(dismissals + 1)} />;
}
Modal.displayName = 'Modal';

function OpenModal({
  onClose,
  onFadedOut,
  overlayCanClose = true,
  overlayClassName,
  portalContainer,
  ...contentProps
}: Omit<Props, 'isOpen'> & { onFadedOut: () => void }) {
  const overlay = useRef<HTMLDivElement>(null);
  const [isClosing, setIsClosing] = useState(false);
  const [isDimming] = useState(() => !portalContainer && !isPageDimmed());

  useBodyScrollLock(true);
  useModalMark(!portalContainer);
  useEscape(true, () => onClose?.());
  useFadeOut(overlay, isClosing, () => {
    onFadedOut();
    onClose?.();
  });

  const content = (
    <>
      {/* biome-ignore lint/a11y: the keyboard has Escape for it. */}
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
    : createPortal(<div className={styles.layer}>{content}</div>, document.body);
}
