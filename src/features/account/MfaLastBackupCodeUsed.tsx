/*
 * Moves one dialog through three steps: a warning, a request for the password, and the list of new
 * codes. The first change is local state, while the last follows from the data of the request.
 */
import { useState } from 'react';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { LastBackupCodeGeneratePopup } from './last-backup-code/LastBackupCodeGeneratePopup.tsx';
import { LastBackupCodeWarningPopup } from './last-backup-code/LastBackupCodeWarningPopup.tsx';
import { useNewBackupCodes } from './last-backup-code/useNewBackupCodes.ts';
import { MfaBackupCodesPopup } from './mfa/MfaBackupCodesPopup.tsx';

/** Leads a user without backup codes to new ones, before they are needed. */
export default function MfaLastBackupCodeUsed() {
  const { close } = useModalInstance();
  const { generate, request } = useNewBackupCodes();
  // Read only at mount. If a request already exists when the dialog is mounted again, it opens at
  // the password step instead of the warning.
  const [isPasswordAsked, setIsPasswordAsked] = useState(!request.isUninitialized);

  // Checked before the local step, so that codes that have arrived are shown whichever step the
  // dialog was at.
  if (request.data) {
    return (
      <PopupVertical size="large">
        <MfaBackupCodesPopup recoveryCodes={request.data.recoveryCodes} onClose={close} />
      </PopupVertical>
    );
  }
  return isPasswordAsked ? (
    <LastBackupCodeGeneratePopup request={request} onGenerate={generate} onClose={close} />
  ) : (
    <LastBackupCodeWarningPopup onGenerateClick={() => setIsPasswordAsked(true)} onClose={close} />
  );
}
