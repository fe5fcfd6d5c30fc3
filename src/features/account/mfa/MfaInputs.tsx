/*
 * Provides the two code fields of the two-factor dialogs; the caller holds their values and
 * errors.
 */
import { useIntl } from 'react-intl';
import { InputCommon } from '#components/inputs/InputCommon.tsx';
import { OTP_CONSTANTS } from '#core/session/codeTiming.ts';
import { OTPInput } from '#ui/otp-input/OTPInput.tsx';

type Props = { value: string; error?: string; onChange: (value: string) => void };

/**
 * The number of boxes comes from the same constant that the forms compare the length with before
 * they allow submission.
 */
export function MfaPopupCodeInput({ value, error, onChange }: Props) {
  const label = useIntl().formatMessage({ id: 'Modals.MfaEmailVerification.title' });
  return (
    <OTPInput
      autoFocus
      count={OTP_CONSTANTS.OTP_CODE_LENGTH}
      aria-label={label}
      value={value}
      errorMessage={error}
      onChange={onChange}
    />
  );
}

/**
 * The placeholder only hints at the format; nothing here enforces it.
 */
export function MfaPopupBackupCodeInput(props: Props & { autoFocus?: boolean }) {
  const label = useIntl().formatMessage({ id: 'Mfa.backup_code_input_label' });
  return <InputCommon {...props} label={label} placeholder="XXXX-XXXX-XXXX" autoComplete="off" />;
}
