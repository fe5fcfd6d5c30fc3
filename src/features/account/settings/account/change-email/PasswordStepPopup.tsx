import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { InputPassword } from '#components/inputs/InputPassword.tsx';
import { Alert } from '#ui/alert/Alert.tsx';
import { ChangeEmailStep } from './ChangeEmailStep.tsx';
import styles from './PasswordStepPopup.module.css';

type Props = {
  email: string;
  password: string;
  /** Why the service refused the password; empty while it has not. */
  error: string;
  isLoading: boolean;
  onChange: (password: string) => void;
  onConfirm: () => void;
  onCancel: () => void;
};

const TEXTS = {
  heading: 'Features.ChangeEmail.PasswordStepPopup.heading',
  info: 'Features.ChangeEmail.PasswordStepPopup.new_email',
  cancel: 'Features.ChangeEmail.PasswordStepPopup.button_cancel',
  confirm: 'Features.ChangeEmail.PasswordStepPopup.button_change_email',
} as const;

export function PasswordStepPopup({ password, error, onChange, ...step }: Props) {
  const { formatMessage } = useIntl();
  const input = useRef<HTMLInputElement>(null);
  useEffect(() => input.current?.focus(), []);

  return (
    <ChangeEmailStep {...step} texts={TEXTS} canConfirm={password !== ''}>
      {error && (
        <Alert variant="translucent" colorScheme="danger" size="small" className={styles.error}>
          {error}
        </Alert>
      )}
      <InputPassword
        ref={input}
        value={password}
        onChange={onChange}
        label={formatMessage({ id: 'Features.ChangeEmail.PasswordStepPopup.password_label' })}
        placeholder={formatMessage({ id: 'Features.ChangeEmail.PasswordStepPopup.password_placeholder' })}
        autoComplete="current-password"
        error={error}
        isErrorMessageHidden
        hasToggleVisibility
      />
    </ChangeEmailStep>
  );
}
