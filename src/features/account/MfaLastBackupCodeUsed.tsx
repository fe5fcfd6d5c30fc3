import { useState } from 'react';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { LastBackupCodeGeneratePopup } from './last-backup-code/LastBackupCodeGeneratePopup.tsx';
import { LastBackupCodeWarningPopup } from './last-backup-code/LastBackupCodeWarningPopup.tsx';
import { MfaBackupCodesPopup } from './mfa/MfaBackupCodesPopup.tsx';

/** Leads a user without backup codes to new ones, before they are needed. */
export default function MfaLastBackupCodeUsed() {
  const { close } = useModalInstance();
  const [isPasswordAsked, setIsPasswordAsked] = useState(false);
  const [recoveryCodes, setRecoveryCodes] = useState<string[]>([]);

  if (recoveryCodes.length > 0) {
    return (
      <PopupVertical size="large">
        <MfaBackupCodesPopup recoveryCodes={recoveryCodes} onClose={close} />
      </PopupVertical>
    );
  }
  return isPasswordAsked ? (
    <LastBackupCodeGeneratePopup setRecoveryCodes={setRecoveryCodes} onClose={close} />
  ) : (
    <LastBackupCodeWarningPopup onGenerateClick={() => setIsPasswordAsked(true)} onClose={close} />
  );
}
