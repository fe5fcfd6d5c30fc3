/*
 * Keeps one flag that starts as valid, so an untouched field shows no error; a check sets it, and
 * a reset clears it when the text changes.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { isValidEmail } from '#core/contacts/isValidEmail.ts';

/** Validates an e-mail address on request, not while it is typed. */
export function useEmailValidation({ email }: { email: string }) {
  const { formatMessage } = useIntl();
  const [isValid, setIsValid] = useState(true);
  return {
    emailErrorMessage: isValid ? '' : formatMessage({ id: 'General.Validations.email_invalid' }),
    emailCheckValidity() {
      // Returned as well as stored, because the caller needs the answer before the next render.
      const isEmailValid = isValidEmail(email);
      setIsValid(isEmailValid);
      return { isEmailValid };
    },
    emailResetValidity: () => setIsValid(true),
  };
}
