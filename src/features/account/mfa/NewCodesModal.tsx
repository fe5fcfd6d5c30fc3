import type { ReactNode } from 'react';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { MfaBackupCodesPopup } from './MfaBackupCodesPopup.tsx';

type Props = {
  isOpen: boolean;
  onClose: () => void;
  /** The request that makes new backup codes. */
  request: { isLoading: boolean; data?: { recoveryCodes?: string[] }; reset: () => void };
  /** Renders the form that sends it. `onCancel` is `undefined` while the request runs. */
  children: (onCancel?: () => void) => ReactNode;
};

/**
 * A dialog that ends in new backup codes. It stays open while its request runs: the old codes are void from then on, and
 * this is the only time that the user sees the new ones.
 */
export function NewCodesModal({ isOpen, onClose, request, children }: Props) {
  const recoveryCodes = request.data?.recoveryCodes ?? [];
  const close = () => {
    request.reset();
    onClose();
  };
  const closeWhenIdle = request.isLoading ? undefined : close;

  return (
    <Modal isOpen={isOpen} onClose={closeWhenIdle}>
      <PopupVertical size="large">
        {recoveryCodes.length > 0 ? (
          <MfaBackupCodesPopup recoveryCodes={recoveryCodes} onClose={close} />
        ) : (
          children(closeWhenIdle)
        )}
      </PopupVertical>
    </Modal>
  );
}
