/*
 * Shows the codes that the caller passes in and offers to copy them or to close. A successful copy
 * also closes the popup, while a failed one leaves the codes on screen for another try. Nothing is
 * stored here, so the codes last only as long as the caller keeps them.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { testIdProps, testIds } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { BackupCodesList } from './BackupCodesList.tsx';
import { CopyGlyph } from './CopyGlyph.tsx';
import { MfaPopupBody } from './MfaPopupBody.tsx';
import { MfaPopupInfo } from './MfaPopupInfo.tsx';
import { mfaPopupIllustration } from './mfaPopupIllustration.tsx';

type Props = { onClose: () => void; recoveryCodes: string[] };

/** The content of a dialog that shows new backup codes: the only time that the user sees them. */
export function MfaBackupCodesPopup({ onClose, recoveryCodes }: Props) {
  const { formatMessage } = useIntl();

  // Copies all codes as one text, one code per line and in capitals: ['abcd-1', 'efgh-2'] becomes
  // "ABCD-1", a line break, "EFGH-2".
  const copyCodes = async () => {
    try {
      // The browser may refuse the write, and outside a secure context navigator.clipboard is
      // undefined; both cases throw inside the try and end in the error toast.
      await navigator.clipboard.writeText(recoveryCodes.join('\n').toUpperCase());
    } catch {
      showErrorToast({ message: formatMessage({ id: 'Errors.oops' }) });
      // Leaving here skips onClose, which would take the codes away before the user has a copy.
      return;
    }
    showSuccessToast({ message: formatMessage({ id: 'Modals.MfaBackupCodes.copied_notification' }) });
    onClose();
  };

  // A fragment without a PopupVertical around it: the frame is left to the caller.
  return (
    <>
      <PopupVertical.Header>
        <PopupVertical.Heading {...testIdProps(testIds.modalMfaBackupCodesTitle)}>
          <FormattedMessage id="Modals.MfaBackupCodes.title" />
        </PopupVertical.Heading>
      </PopupVertical.Header>
      <PopupVertical.Body>
        <MfaPopupBody illustration={mfaPopupIllustration}>
          <MfaPopupInfo hasIcon={false}>
            <FormattedMessage id="Modals.MfaBackupCodes.description" />
          </MfaPopupInfo>
          <BackupCodesList codes={recoveryCodes} />
        </MfaPopupBody>
      </PopupVertical.Body>
      <PopupVertical.Footer>
        <Button
          size="large"
          variant="ghost"
          colorScheme="black"
          testId={testIds.modalMfaBackupCodesButtonClose}
          onClick={onClose}
        >
          <FormattedMessage id="Modals.MfaBackupCodes.close_button" />
        </Button>
        <Button
          size="large"
          iconLeft={<CopyGlyph />}
          testId={testIds.modalMfaBackupCodesButtonCopyCodes}
          onClick={copyCodes}
        >
          <FormattedMessage id="Modals.MfaBackupCodes.copy_codes_button" />
        </Button>
      </PopupVertical.Footer>
    </>
  );
}
