/*
 * Runs the dialog that trades a backup code or the password for a new set of codes. The outer
 * component owns the request and gives it both to NewCodesModal and to the form. The form keeps
 * the typed values and passes a single proof to `generate`; a refusal comes back to it as
 * request.error.
 */
import { useIntl } from 'react-intl';
import { useMfaGenerateBackupCodesMutation } from '#core/session/mfaApi.ts';
import { testIds } from '#core/testIds.ts';
import { MfaPopupBackupCodeInput } from './MfaInputs.tsx';
import { MfaPopupForm, MfaPopupSeparator } from './MfaPopupForm.tsx';
import { MfaPopupPasswordInput } from './MfaPopupPasswordInput.tsx';
import { mfaPopupIllustration } from './mfaPopupIllustration.tsx';
import { NewCodesModal } from './NewCodesModal.tsx';
import { useMfaPopupInputs } from './useMfaPopupInputs.ts';

const TEXTS = {
  title: 'Modals.MfaGenerateBackupCodes.title',
  description: 'Modals.MfaGenerateBackupCodes.description',
  cancel: 'Modals.MfaGenerateBackupCodes.cancel_button',
  submit: 'Modals.MfaGenerateBackupCodes.generate_button',
} as const;
const TEST_IDS = {
  title: testIds.modalMfaGenerateBackupCodesTitle,
  cancel: testIds.modalMfaGenerateBackupCodesButtonCancel,
  submit: testIds.modalMfaGenerateBackupCodesButtonGenerate,
};

/** Replaces the backup codes. The user must enter one of them, or the password. */
export function MfaGenerateBackupCodesModal({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  // The request is held here and not in the form, because NewCodesModal needs it as well.
  const [generate, request] = useMfaGenerateBackupCodesMutation();
  // The form is passed as a function, since NewCodesModal decides which cancel handler it gets.
  // When that handler is undefined, the cancel button is disabled.
  return (
    <NewCodesModal isOpen={isOpen} onClose={onClose} request={request}>
      {(onCancel) => <MfaGenerateBackupCodesPopup request={request} onGenerate={generate} onCancel={onCancel} />}
    </NewCodesModal>
  );
}

type PopupProps = {
  request: { isLoading: boolean; error?: unknown };
  /**
   * A backup code travels as `code` here, whereas MfaDisableMethod sends it as `recoveryCode` and
   * uses `code` for the one-time code. The two shapes are not interchangeable.
   */
  onGenerate: (proof: { code: string } | { password: string }) => void;
  onCancel?: () => void;
};

function MfaGenerateBackupCodesPopup({ request, onGenerate, onCancel }: PopupProps) {
  const { formatMessage } = useIntl();
  // Each input has its own message, because the refused proof may have been either of them.
  const {
    inputs: { backupCode, password },
    setInputValue,
  } = useMfaPopupInputs({
    inputs: {
      backupCode: { errorMessage: formatMessage({ id: 'Mfa.invalid_code' }) },
      password: { errorMessage: formatMessage({ id: 'Mfa.password_invalid' }) },
    },
    responseError: request.error,
  });

  // One non-empty input is enough. If both are filled in, the backup code is used: " abcd-1 " with
  // a password gives { code: 'abcd-1' }. Only the backup code is trimmed; the password goes out as
  // typed.
  return (
    <MfaPopupForm
      texts={TEXTS}
      propTestIds={TEST_IDS}
      illustration={mfaPopupIllustration}
      canSubmit={backupCode.value !== '' || password.value !== ''}
      isSubmitting={request.isLoading}
      onSubmit={() => onGenerate(backupCode.value ? { code: backupCode.value.trim() } : { password: password.value })}
      onCancel={onCancel}
    >
      <MfaPopupBackupCodeInput
        autoFocus
        value={backupCode.value}
        error={backupCode.errorMessage}
        onChange={(value) => setInputValue({ name: 'backupCode', value })}
      />
      <MfaPopupSeparator />
      <MfaPopupPasswordInput
        value={password.value}
        error={password.errorMessage}
        onChange={(value) => setInputValue({ name: 'password', value })}
      />
    </MfaPopupForm>
  );
}
