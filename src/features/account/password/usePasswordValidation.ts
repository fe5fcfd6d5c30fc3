/*
 * Derives the validity, the error texts and the conditions afresh from the two passwords on each
 * render; it keeps no state, so they cannot disagree.
 */
import { useIntl } from 'react-intl';
import { getPasswordConditions, isStrongPassword, PASSWORD_RULES } from './passwordRules.ts';

type Passwords = { passwordNew: string; passwordRepeat: string };

/** Validates a new password and its repetition. `InputPasswordConditions` shows which rules are not met yet. */
export function usePasswordValidation({ passwordNew, passwordRepeat }: Passwords) {
  const { formatMessage } = useIntl();
  const isTooLong = passwordNew.length > PASSWORD_RULES.MAX_LENGTH;
  // An empty repetition gives no error, as the user has not got there yet, but `isPasswordValid`
  // stays false until both are equal.
  const isMismatch = passwordRepeat !== '' && passwordRepeat !== passwordNew;

  return {
    isPasswordValid: isStrongPassword(passwordNew) && passwordRepeat === passwordNew,
    passwordNewErrorMessage: isTooLong
      ? formatMessage({ id: 'General.Validations.password_too_long' }, { length: PASSWORD_RULES.MAX_LENGTH })
      : '',
    passwordRepeatErrorMessage: isMismatch ? formatMessage({ id: 'General.Validations.password_mismatch' }) : '',
    passwordConditions: getPasswordConditions(passwordNew),
  };
}
