/*
 * Wraps the password field with the label for these dialogs; "current-password" lets a password
 * manager fill in the existing password and not suggest a new one.
 */
import { useIntl } from 'react-intl';
import { InputPassword } from '#components/inputs/InputPassword.tsx';

type Props = { value: string; onChange: (password: string) => void; error?: string; autoFocus?: boolean };

export function MfaPopupPasswordInput(props: Props) {
  const { formatMessage } = useIntl();
  return (
    <InputPassword
      {...props}
      label={formatMessage({ id: 'Mfa.password_input_label' })}
      autoComplete="current-password"
      hasToggleVisibility
    />
  );
}
