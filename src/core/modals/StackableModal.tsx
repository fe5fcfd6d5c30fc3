import { type ReactNode, useEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { classNames } from '#ui/classNames.ts';
import { isEscapeHandled } from '#ui/escape/handledEscape.ts';
import styles from './StackableModal.module.css';

type Props = {
  isOpen: boolean;
  canOverlayClose?: boolean;
  canEscClose?: boolean;
  onRequestClose?: () => void;
  onCloseAnimationEnd: () => void;
  classNameOverlay?: string;
  children: ReactNode;
};

/** The overlay and the place of a dialog. It stays until it has faded out. */
export function StackableModal({
  isOpen,
  canOverlayClose = true,
  canEscClose = true,
  onRequestClose,
  onCloseAnimationEnd,
  classNameOverlay,
  children,
}: Props) {
  const [isShown, setIsShown] = useState(isOpen);
  if (isOpen && !isShown) setIsShown(true);

  useEffect(() => {
    if (!isOpen || !canEscClose || !onRequestClose) return;
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.code === 'Escape' && !isEscapeHandled(event)) onRequestClose();
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [isOpen, canEscClose, onRequestClose]);

  if (!isShown) return null;
  return createPortal(
    <div className={classNames(styles.root, !isOpen && styles.closing)}>
      {/* biome-ignore lint/a11y: the keyboard has Escape for it. */}
      <div
        className={classNames(styles.overlay, classNameOverlay)}
        onClick={canOverlayClose ? onRequestClose : undefined}
      />
      <div
        className={styles.content}
        onAnimationEnd={(event) => {
          if (isOpen || event.target !== event.currentTarget) return;
          setIsShown(false);
          onCloseAnimationEnd();
        }}
      >
        {children}
      </div>
    </div>,
    document.body,
  );
}
