import { useState } from 'react';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { gotNoAnswer, normalizeApiError } from '#core/http/errors.ts';
import { useOnSuccess } from '#core/useOnSuccess.ts';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { CodeVerification } from './CodeVerification.tsx';
import { useChangeEmailMutation, useChangeEmailSendCodeMutation } from './changeEmailApi.ts';
import { PasswordStepPopup } from './PasswordStepPopup.tsx';

type Props = {
  /** The new address. */
  email: string;
  isOpen: boolean;
  onClose: () => void;
};

/** Changes the user's e-mail address, against the password and a code that is sent to the new address. */
export const ChangeEmailPopup = ({ email, isOpen, onClose }: Props) => (
  <Modal isOpen={isOpen} onClose={onClose}>
    <PopupVertical size="large">
      <ChangeEmailSteps email={email} onClose={onClose} />
    </PopupVertical>
  </Modal>
);

function ChangeEmailSteps({ email, onClose }: Omit<Props, 'isOpen'>) {
  const [step, setStep] = useState<'password' | 'code'>('password');
  const [password, setPassword] = useState('');
  const [passwordError, setPasswordError] = useState('');
  const [code, setCode] = useState('');
  const [sendCode, { isLoading: isSendingCode }] = useChangeEmailSendCodeMutation();
  const [changeEmail, { isLoading: isChanging, isSuccess }] = useChangeEmailMutation();

  useOnSuccess(isSuccess, onClose);

  /** Gives true when the service refused something other than the password. */
  const verifyCode = async (): Promise<boolean> => {
    const { error } = await changeEmail({ email, emailVerificationCode: code, password });
    if (!error || gotNoAnswer(error)) return false;
    const { errorCode, errorDescription = '' } = normalizeApiError(error);
    if (errorCode !== API_ERROR_CODES.MFA.PASSWORD_INVALID) return true;
    setPasswordError(errorDescription);
    setStep('password');
    return false;
  };

  const confirmPassword = async () => {
    if (code === '') {
      const { error } = await sendCode({ email });
      if (!error) setStep('code');
      return;
    }
    // The code was typed before the service refused the first password. From here it cannot be corrected: without it,
    // the next attempt begins with a new one.
    if (await verifyCode()) setCode('');
  };

  return step === 'password' ? (
    <PasswordStepPopup
      email={email}
      password={password}
      error={passwordError}
      isLoading={isSendingCode || isChanging}
      onChange={(text) => {
        setPassword(text);
        setPasswordError('');
      }}
      onConfirm={confirmPassword}
      onCancel={onClose}
    />
  ) : (
    <CodeVerification
      email={email}
      code={code}
      isLoading={isChanging}
      onChange={setCode}
      onConfirm={verifyCode}
      onCancel={onClose}
    />
  );
}
