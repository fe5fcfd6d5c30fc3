/*
 * Lets a user complete a login with a backup code. The page works on the MFA login session that is
 * already stored: its token and device info are sent along with the code, and without a session
 * the user is led back to the root route. A refused code becomes an error of the field, an expired
 * or invalid session leaves the login, too many attempts swap the page for a notice, and other
 * failures go to tellFailure.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { FormattedMessage, useIntl } from 'react-intl';
import { Navigate, useNavigate } from 'react-router';
import { applyDefaultValidationSchema } from '#components/validation/applyDefaultValidationSchema.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { normalizeApiError } from '#core/http/errors.ts';
import { useOnboardingVerifySessionTokenMutation } from '#core/session/mfaApi.ts';
import { clearMfaLoginSession, getMfaLoginSession } from '#core/session/mfaSession.ts';
import { MfaMethodType } from '#core/session/types.ts';
import { SUPPORT_EMAIL } from '#core/settings.ts';
import { Button } from '#ui/button/Button.tsx';
import { Input } from '#ui/input/Input.tsx';
import styles from './BackupCodePage.module.css';
import { LoginHeader } from './sign-in/LoginHeader.tsx';
import { SignInCard } from './sign-in/SignInCard.tsx';
import { TooManyAttempts } from './sign-in/TooManyAttempts.tsx';
import { tellFailure } from './sign-in/tellFailure.ts';
import { useExpiredLogin } from './sign-in/useExpiredLogin.ts';

const { MFA } = API_ERROR_CODES;

/** The second step of a login by a backup code, for a user who does not get the e-mail. */
export default function BackupCodePage() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const leaveExpiredLogin = useExpiredLogin();
  // The session is read once, at the first render, and then kept. Clearing the stored one later
  // does not take it away from the page that is open.
  const [session] = useState(getMfaLoginSession);
  const [hasTooManyAttempts, setHasTooManyAttempts] = useState(false);
  const [verify, verification] = useOnboardingVerifySessionTokenMutation();
  // The resolver hands the trimmed code to the submit handler. Input of spaces only enables the
  // button, which compares with the empty string, but is then stopped here as missing.
  const { register, handleSubmit, resetField, setError, watch, formState } = useForm({
    defaultValues: { backupCode: '' },
    resolver: yupResolver(applyDefaultValidationSchema(({ string }) => ({ backupCode: string().trim().required() }))),
  });

  const { backupCode: error } = formState.errors;

  // The early returns come after all the hooks, because React needs the same hooks in the same
  // order at each render. Below this line the session is known to exist.
  if (!session) return <Navigate to={AppRoute.ROOT} />;
  if (hasTooManyAttempts) return <TooManyAttempts />;

  const handleFailure = (error: unknown) => {
    // The thrown value can take different shapes, so the code to switch on is taken from its
    // normalized form.
    switch (normalizeApiError(error).errorCode) {
      case MFA.INVALID_RECOVERY_CODE:
        // The reset has to come first: it also clears the errors of the field, and would wipe out
        // the one set on the next line.
        resetField('backupCode');
        // The type "refused" is not one of the schema's. The input uses it to tell a wrong code
        // from a missing one, and the focus lets the user type again at once.
        setError('backupCode', { type: 'refused' }, { shouldFocus: true });
        break;
      // Either way the token is of no more use, so another code would not help and the login has
      // to start again.
      case MFA.SESSION_EXPIRED:
      case MFA.SESSION_INVALID:
        leaveExpiredLogin();
        break;
      case MFA.TOO_MANY_VERIFY_CODE_ATTEMPTS:
        // The state shows the notice in place of the form. The stored session is dropped as well,
        // so that opening this page again does not resume the blocked login.
        setHasTooManyAttempts(true);
        clearMfaLoginSession();
        break;
      default:
        tellFailure(error);
    }
  };

  const onSubmit = handleSubmit(async ({ backupCode: code }) => {
    const { sessionToken, deviceInfo: device } = session;
    // The promise of the mutation resolves even when the request fails; unwrap turns a failure
    // into a rejection, without which handleFailure would not run. Catching it here also keeps the
    // submit handler from rejecting.
    await verify({ methodType: MfaMethodType.RECOVERY_CODE, sessionToken, code, device }).unwrap().catch(handleFailure);
  });

  // The submit button stays in its loading state after a success too, so that the same code is not
  // sent twice while the page is still shown.
  return (
    <SignInCard>
      <LoginHeader>
        <LoginHeader.Title>
          <FormattedMessage id="Login.MFA.BackupCode.title" />
        </LoginHeader.Title>
        <LoginHeader.Description>
          <FormattedMessage id="Login.MFA.BackupCode.description" />
        </LoginHeader.Description>
      </LoginHeader>
      <form noValidate onSubmit={onSubmit} className={styles.form}>
        <Input
          {...register('backupCode')}
          autoFocus
          autoComplete="off"
          spellCheck={false}
          placeholder="XXXX-XXXX-XXXX"
          aria-label={formatMessage({ id: 'Mfa.backup_code_input_label' })}
          errorMessage={
            error &&
            formatMessage({
              id: error.type === 'refused' ? 'ErrorCodes.invalid_mfa_code' : 'InputErrors.General.required',
            })
          }
        />
        <p className={styles.support}>
          <FormattedMessage id="Login.MFA.BackupCode.support_line" />
          <span>
            <FormattedMessage
              id="Login.MFA.BackupCode.contact"
              values={{
                email: (
                  <a href={`mailto:${SUPPORT_EMAIL}`} target="_blank" rel="noreferrer" className={styles.link}>
                    {SUPPORT_EMAIL}
                  </a>
                ),
              }}
            />
          </span>
        </p>
        <Button
          type="submit"
          size="large"
          disabled={watch('backupCode') === ''}
          loading={verification.isLoading || verification.isSuccess}
        >
          <FormattedMessage id="Login.MFA.BackupCode.btn_verify" />
        </Button>
        <Button variant="ghost" colorScheme="black" onClick={() => navigate(AppRoute.VERIFY_CODE)}>
          <FormattedMessage id="Login.MFA.BackupCode.btn_go_back" />
        </Button>
      </form>
    </SignInCard>
  );
}
