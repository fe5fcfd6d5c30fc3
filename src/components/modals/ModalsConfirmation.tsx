/*
 * Builds a question with two answers from `ModalCore`, `Dialog` and `ModalsConfirmationButtons`.
 * The type decides the look: a table gives the drawing, and a list tells whether the confirm
 * button is red or has the colour of the user's edition. No state is kept here: `isOpen` and
 * `isLoading` come down as props, and the clicks go back up through the two handlers.
 */
import type { MouseEventHandler, ReactNode } from 'react';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import { DialogHeading } from '#ui/modal-frame/DialogHeading.tsx';
import { Illustration } from '../illustrations/Illustration.tsx';
import accentStyles from './brandAccent.module.css';
import { ModalCore } from './ModalCore.tsx';
import { ModalSize } from './ModalSize.ts';
import styles from './ModalsConfirmation.module.css';
import { ModalsConfirmationButtons } from './ModalsConfirmationButtons.tsx';
import {
  CONFIRMATION_ILLUSTRATIONS,
  DESTRUCTIVE_CONFIRMATION_TYPES,
  ModalsConfirmationColorScheme,
  type ModalsConfirmationType,
} from './ModalsConfirmationType.ts';

type Props = {
  isOpen: boolean;
  type: ModalsConfirmationType;
  /**
   * Also names the dialog for a screen reader, through `DialogHeading`.
   */
  title: string;
  /** Line breaks in a text show. */
  content: ReactNode;
  confirmButtonText: string;
  cancelButtonText: string;
  onConfirm: MouseEventHandler;
  /**
   * The one way out without confirming, as Escape and the overlay are switched off below. The
   * parent has to set `isOpen` to false in it.
   */
  onCancel: MouseEventHandler;
  className?: string;
  /** True while the action runs. Both buttons do nothing meanwhile. */
  isLoading?: boolean;
};

/** Asks the user to confirm an action. Only its two buttons react, and its parent closes it. */
export function ModalsConfirmation({
  isOpen,
  type,
  title,
  content,
  confirmButtonText,
  cancelButtonText,
  onConfirm,
  onCancel,
  className,
  isLoading = false,
}: Props) {
  const { isUserB2B } = useUserCapabilities();
  const isDestructive = DESTRUCTIVE_CONFIRMATION_TYPES.includes(type);
  // Serves twice: as the colour of the button and as the key of the accent class for the drawing.
  // For a business user, `LACK_OF_CREDITS` gives `brand-b2b` to both, while `DELETE_CONTACT` gives
  // a `destructive` button and a drawing without an accent class.
  const brandScheme = isUserB2B ? ModalsConfirmationColorScheme.B2B : ModalsConfirmationColorScheme.B2C;
  // Undefined for `DEFAULT`: the drawing is left out, but the box around it is still rendered.
  const illustration = CONFIRMATION_ILLUSTRATIONS[type];

  return (
    <ModalCore isOpen={isOpen} size={ModalSize.XL} canEscClose={false} canOverlayClose={false} className={className}>
      <Dialog className={styles.dialog}>
        <div className={styles.illustration}>
          {illustration && (
            <Illustration name={illustration} className={isDestructive ? undefined : accentStyles[brandScheme]} />
          )}
        </div>
        <div className={styles.content}>
          <div className={styles.text}>
            <DialogHeading type="h3" className={styles.title}>
              {title}
            </DialogHeading>
            {content}
          </div>
          <div className={styles.buttons}>
            <ModalsConfirmationButtons
              colorScheme={isDestructive ? ModalsConfirmationColorScheme.DESTRUCTIVE : brandScheme}
              confirmText={confirmButtonText}
              cancelText={cancelButtonText}
              onConfirm={onConfirm}
              onCancel={onCancel}
              isLoading={isLoading}
            />
          </div>
        </div>
      </Dialog>
    </ModalCore>
  );
}
