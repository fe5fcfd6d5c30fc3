import { useIntl } from 'react-intl';
import { OTPInput } from '#ui/otp-input/OTPInput.tsx';
import { ChangeEmailStep } from './ChangeEmailStep.tsx';

/** The digits of the code that proves that the new address is the user's. */
const EMAIL_VERIFICATION_CODE_LENGTH = 6;

type Props = {
  email: string;
  code: string;
  isLoading: boolean;
  onChange: (code: string) => void;
  onConfirm: () => void;
  onCancel: () => void;
};

const TEXTS = {
  heading: 'Features.ChangeEmail.CodeVerification.heading',
  info: 'Features.ChangeEmail.CodeVerification.info_text',
  cancel: 'Features.ChangeEmail.CodeVerification.button_cancel',
  confirm: 'Features.ChangeEmail.CodeVerification.button_verify_code',
} as const;

export function CodeVerification({ code, onChange, ...step }: Props) {
  const { formatMessage } = useIntl();
  return (
    <ChangeEmailStep {...step} texts={TEXTS} canConfirm={code.length === EMAIL_VERIFICATION_CODE_LENGTH}>
      <OTPInput
        count={EMAIL_VERIFICATION_CODE_LENGTH}
        value={code}
        onChange={onChange}
        aria-label={formatMessage({ id: TEXTS.heading })}
        autoFocus
      />
    </ChangeEmailStep>
  );
}
