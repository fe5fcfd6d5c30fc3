/*
 * Holds the state that the dialog frame and its form share while an account is deleted. The form
 * hands over the password, confirm dispatches the deletion with it and with the reason given by
 * the parent, and isDeleting flows back down to the frame and to the form's buttons.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { ModalCore } from '#components/modals/ModalCore.tsx';
import { ModalSize } from '#components/modals/ModalSize.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { deleteAccount } from '#core/user/deleteAccount.ts';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import { ModalsAccountDeletionContent } from './ModalsAccountDeletionContent.tsx';

type Props = { isOpen: boolean; deletionReasonId: string; onClose: () => void };

/** Asks twice before it deletes the account. It cannot be closed while the deletion runs. */
export function ModalsAccountDeletion({ isOpen, deletionReasonId, onClose }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isDeleting, setIsDeleting] = useState(false);

  const confirm = async (password: string) => {
    setIsDeleting(true);
    // Formatted here because formatMessage comes from a hook, so the action receives a finished
    // string and needs no access to the language.
    const errorNotification = formatMessage({ id: 'ErrorCodes.password_invalid' });
    await dispatch(deleteAccount({ password, errorNotification, deletionReasonId }));
    // Reached when the awaited dispatch resolves. The buttons and the ways to close work again,
    // which matters when the dialog is still open.
    setIsDeleting(false);
  };

  return (
    <ModalCore
      isOpen={isOpen}
      size={ModalSize.L}
      canEscClose={!isDeleting}
      canOverlayClose={!isDeleting}
      onRequestClose={onClose}
    >
      <Dialog>
        <ModalsAccountDeletionContent isDeleting={isDeleting} onConfirm={confirm} onCancel={onClose} />
      </Dialog>
    </ModalCore>
  );
}
