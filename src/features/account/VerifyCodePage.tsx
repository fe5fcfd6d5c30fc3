/*
 * Takes the code of a login's second step, sends it for verification, and can ask for another one.
 * The login session is read from storage at mount, and its token goes with both requests. Their
 * failures meet in handleFailure, which lets the user try again, leaves an expired login, or locks
 * the page after too many attempts. A successful verification triggers no navigation here.
 */
import { type FormEvent, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { Navigate, useNavigate } from 'react-router';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { AppRoute } from '#core/constants/routes.ts';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { normalizeApiError } from '#core/http/errors.ts';
import { OTP_CONSTANTS, timestampAfterSeconds } from '#core/session/codeTiming.ts';
import { useOnboardingRequestMfaCodeMutation, useOnboardingVerifySessionTokenMutation } from '#core/session/mfaApi.ts';
import { clearMfaLoginSession, getMfaLoginSession, saveMfaResendCodeTimestamp } from '#core/session/mfaSession.ts';
import { Button } from '#ui/button/Button.tsx';
import { OTPInput } from '#ui/otp-input/OTPInput.tsx';
import { ResendCode } from './mfa/ResendCode.tsx';
import { LoginHeader } from './sign-in/LoginHeader.tsx';
import { SignInCard } from './sign-in/SignInCard.tsx';
import { TooManyAttempts } from './sign-in/TooManyAttempts.tsx';
import { tellFailure } from './sign-in/tellFailure.ts';
import { useExpiredLogin } from './sign-in/useExpiredLogin.ts';
import styles from './VerifyCodePage.module.css';

const { MFA } = API_ERROR_CODES;

/** The second step of a login: the code that has come by e-mail. */
export default function VerifyCodePage() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const leaveExpiredLogin = useExpiredLogin();
  // Read once and then kept, so that clearing the stored session later does not change what this
  // page shows.
  const [session] = useState(getMfaLoginSession);
  // A missing or unreadable time gives NaN, and zero is falsy too; both fall back to the present,
  // so a new code can be requested at once.
  const [canResendAt, setCanResendAt] = useState(() => Number(session?.resendCodeTimestamp) || Date.now());
  const [code, setCode] = useState('');
  const [isCodeRefused, setIsCodeRefused] = useState(false);
  // A new key mounts the field again, which focuses it.
  const [fieldKey, setFieldKey] = useState(0);
  const [hasTooManyAttempts, setHasTooManyAttempts] = useState(false);
  const [verify, verification] = useOnboardingVerifySessionTokenMutation();
  const [requestCode, { isLoading: isRequestingCode }] = useOnboardingRequestMfaCodeMutation();

  // Only the first method offered is used. An empty list gives undefined and is treated like a
  // missing session.
  const methodType = session?.availableMethods[0]?.type;
  // These returns stand after the hooks, because React needs the same hooks in the same order at
  // every render.
  if (!session || !methodType) return <Navigate to={AppRoute.ROOT} />;
  if (hasTooManyAttempts) return <TooManyAttempts />;
  const { sessionToken, deviceInfo: device } = session;

  // Serves both verifying and resending, so a code's case must make sense after either request.
  const handleFailure = (error: unknown) => {
    switch (normalizeApiError(error).errorCode) {
      case MFA.CODE_INVALID_VERIFY:
        // The three updates belong together: the message appears, the wrong digits go, and the new
        // key brings the focus back for another try.
        setIsCodeRefused(true);
        setCode('');
        setFieldKey((key) => key + 1);
        break;
      case MFA.SESSION_INVALID:
        leaveExpiredLogin();
        break;
      case MFA.TOO_MANY_RESEND_CODE_ATTEMPTS:
      case MFA.TOO_MANY_VERIFY_CODE_ATTEMPTS:
        setHasTooManyAttempts(true);
        // Clears only the stored session. The copy in state remains, so the check for a session
        // still passes and TooManyAttempts is shown instead of a redirect.
        clearMfaLoginSession();
        break;
      default:
        tellFailure(error);
    }
  };

  const onSubmit = async (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    // unwrap turns a failed result into a rejection, which the catch needs. After a success the
    // button keeps its loading look through isSuccess, so it does not seem ready for a second
    // submit.
    await verify({ methodType, sessionToken, code, device }).unwrap().catch(handleFailure);
  };

  const onResend = async () => {
    // The field is focused at once, because the user may get and type the code before the answer comes.
    setFieldKey((key) => key + 1);
    try {
      const { resendInSeconds } = await requestCode({ methodType, sessionToken }).unwrap();
      // Without a waiting time in the answer, the stored time and the countdown stay as they were.
      if (resendInSeconds === undefined) return;
      // The time is stored, so that the countdown survives a reload.
      saveMfaResendCodeTimestamp(resendInSeconds);
      // An answer of 30 puts the next possible resend 30 seconds from now. State is updated
      // besides the storage because storage was read only at mount.
      setCanResendAt(timestampAfterSeconds(resendInSeconds));
    } catch (error) {
      // A resend can also find the session invalid or the limit reached, and then ends the same
      // way as a verification.
      handleFailure(error);
    }
  };

  // The button waits for a full code and is disabled while a new one is being requested, since the
  // code in the field may be about to be replaced.
  return (
    <SignInCard>
      <LoginHeader>
        <LoginHeader.Title>
          <FormattedMessage id="Login.MFA.VerifyCode.title" />
        </LoginHeader.Title>
        <LoginHeader.Description>
          <FormattedMessage id="Login.MFA.VerifyCode.description" />
        </LoginHeader.Description>
      </LoginHeader>
      <form onSubmit={onSubmit} className={styles.form}>
        <OTPInput
          key={fieldKey}
          autoFocus
          className={styles.code}
          count={OTP_CONSTANTS.OTP_CODE_LENGTH}
          value={code}
          errorMessage={isCodeRefused ? formatMessage({ id: 'ErrorCodes.invalid_mfa_code' }) : ''}
          errorMessageClassName={styles.codeError}
          aria-label={formatMessage({ id: 'Modals.MfaEmailVerification.title' })}
          onChange={(newCode) => {
            // The first edit after a refusal also removes the error, which was about the earlier
            // code.
            setCode(newCode);
            setIsCodeRefused(false);
          }}
        />
        <ResendCode canResendAt={canResendAt} isLoading={isRequestingCode} onClick={onResend} />
        <p className={styles.backup}>
          <FormattedMessage id="Login.MFA.VerifyCode.cant_access_your_email" />
          <TextButton onClick={() => navigate(AppRoute.BACKUP_CODE)}>
            <FormattedMessage id="Login.MFA.VerifyCode.use_backup_code" />
          </TextButton>
        </p>
        <Button
          type="submit"
          size="large"
          disabled={code.length < OTP_CONSTANTS.OTP_CODE_LENGTH || isRequestingCode}
          loading={verification.isLoading || verification.isSuccess}
        >
          <FormattedMessage id="Login.MFA.VerifyCode.btn_label_verify_code" />
        </Button>
      </form>
    </SignInCard>
  );
}
