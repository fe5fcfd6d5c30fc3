/*
 * Asks for the password and hands it to onGenerate. The request itself belongs to the caller, and
 * its progress and error come back through the `request` prop. The typed value lives in
 * useMfaPopupInputs, which also gets that error together with the message for the field.
 */
import { useIntl } from 'react-intl';
import { testIds } from '#core/testIds.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { MfaPopupForm } from '../mfa/MfaPopupForm.tsx';
import { MfaPopupPasswordInput } from '../mfa/MfaPopupPasswordInput.tsx';
import { mfaPopupIllustration } from '../mfa/mfaPopupIllustration.tsx';
import { useMfaPopupInputs } from '../mfa/useMfaPopupInputs.ts';

/**
 * These are message ids, which MfaPopupForm translates; `as const` keeps them literal so that they
 * fit its MessageId type.
 */
const TEXTS = {
  title: 'Modals.MfaLastBackupCodeUsed.second_screen_title',
  description: 'Modals.MfaLastBackupCodeUsed.second_screen_description',
  cancel: 'Modals.MfaLastBackupCodeUsed.cancel_button',
  submit: 'Modals.MfaLastBackupCodeUsed.second_screen_generate_button',
} as const;
const TEST_IDS = {
  title: testIds.modalMfaLastBackupCodeGenerateTitle,
  cancel: testIds.modalMfaLastBackupCodeGenerateButtonCancel,
  submit: testIds.modalMfaLastBackupCodeGenerateButtonGenerate,
};

type Props = {
  request: { isLoading: boolean; error?: unknown };
  onGenerate: (proof: { password: string }) => void;
  onClose: () => void;
};

/** The password is the only proof left to ask for. */
export function LastBackupCodeGeneratePopup({ request: { isLoading, error }, onGenerate, onClose }: Props) {
  const errorMessage = useIntl().formatMessage({ id: 'Mfa.password_invalid' });
  const {
    inputs: { password },
    setInputValue,
  } = useMfaPopupInputs({ inputs: { password: { errorMessage } }, responseError: error });

  // The password is sent exactly as typed, without trimming, since a space may be part of it.
  // While the request runs, onCancel is undefined, which disables the cancel button in
  // MfaPopupForm.
  return (
    <PopupVertical size="large">
      <MfaPopupForm
        texts={TEXTS}
        propTestIds={TEST_IDS}
        illustration={mfaPopupIllustration}
        canSubmit={password.value !== ''}
        isSubmitting={isLoading}
        onSubmit={() => onGenerate({ password: password.value })}
        onCancel={isLoading ? undefined : onClose}
      >
        <MfaPopupPasswordInput
          autoFocus
          value={password.value}
          error={password.errorMessage}
          onChange={(value) => setInputValue({ name: 'password', value })}
        />
      </MfaPopupForm>
    </PopupVertical>
  );
}
