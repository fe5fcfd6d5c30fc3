/*
 * Takes a new password twice and sends it with the token from the recovery link. The token check
 * runs on mount, and a refused token disables the fields and the button. Progress and success are
 * read from a status in the store, while failures are caught where the request is sent. A password
 * equal to the old one is reported at the field, other failures in a toast.
 */
import { type FormEvent, useEffect, useRef, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { InputPassword } from '#components/inputs/InputPassword.tsx';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { isApiError } from '#core/http/errors.ts';
import { changeRecoveredPassword } from '#core/session/passwordRecovery.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { setPasswordRecoveryChangeStatus } from '#core/session/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Button } from '#ui/button/Button.tsx';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { InputPasswordConditions } from '../password/InputPasswordConditions.tsx';
import { usePasswordValidation } from '../password/usePasswordValidation.ts';
import { LoginHeader } from '../sign-in/LoginHeader.tsx';
import { SignInCard } from '../sign-in/SignInCard.tsx';
import { BackToLogin } from './BackToLogin.tsx';
import { PasswordChanged } from './PasswordChanged.tsx';
import styles from './PasswordRecovery.module.css';
import { useRecoveryTokenCheck } from './useRecoveryTokenCheck.ts';

/** Where the link from the e-mail leads: the user chooses a new password. */
export function PasswordRecoveryChangePassword() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  // The hook keeps the token in its own state, so it is still there for the submit after the
  // address has lost it.
  const { token, isTokenRefused } = useRecoveryTokenCheck();
  const [passwordNew, setPasswordNew] = useState('');
  const [passwordRepeat, setPasswordRepeat] = useState('');
  // Set when the service refuses the password as the old one, and cleared by the next edit of the
  // new password.
  const [isSamePassword, setIsSamePassword] = useState(false);
  const { isPasswordValid, passwordNewErrorMessage, passwordRepeatErrorMessage, passwordConditions } =
    usePasswordValidation({ passwordNew, passwordRepeat });
  const { statusPasswordRecoveryChange: status } = useAppSelector(selectAuthenticationStatuses);
  const isLoading = status === RequestStatus.LOADING;

  // Does nothing on mount; the returned function is the cleanup. The status lives in the store and
  // outlives this component, so without the reset a later visit would start on the success view.
  useEffect(() => () => void dispatch(setPasswordRecoveryChangeStatus(RequestStatus.IDLE)), [dispatch]);

  const newPasswordRef = useRef<HTMLInputElement>(null);
  // Focus waits for an effect because the field is disabled while the request runs, and a disabled
  // input cannot take focus.
  useEffect(() => {
    if (isSamePassword) newPasswordRef.current?.focus();
  }, [isSamePassword]);

  const onSubmit = async (event: FormEvent) => {
    event.preventDefault();
    // Repeats the conditions here because the button's state alone does not bind this handler: a
    // weak or mismatched password, or a second submit during a request, sends nothing.
    if (!isPasswordValid || isLoading) return;
    try {
      await dispatch(changeRecoveredPassword({ passwordNew, passwordRepeat, tokenRecovery: token }));
    } catch (error) {
      // This refusal is one that the user can put right in the form, so it becomes a field error
      // and skips the toast. The typed passwords stay in either case.
      if (isApiError(error) && error.code === API_ERROR_CODES.GENERAL.PASSWORD_SAME) {
        setIsSamePassword(true);
        return;
      }
      showErrorToast({
        heading: formatMessage({ id: 'Pages.PasswordRecovery.Errors.change_error_title' }),
        message: formatMessage({ id: 'Pages.PasswordRecovery.Errors.change_error_description' }),
      });
    }
  };

  // Has to stay below the hooks: an earlier return would change the number of hooks between
  // renders, which React does not allow.
  if (status === RequestStatus.SUCCEEDED) return <PasswordChanged />;

  const placeholder = formatMessage({ id: 'Pages.PasswordRecovery.ChangePassword.PasswordPlaceholder' });
  // Empty when there is nothing to report, so that the `||` at the field falls through from one
  // message to the other.
  const sameError = isSamePassword
    ? formatMessage({ id: 'Pages.PasswordRecovery.ChangePassword.PasswordSameError' })
    : '';
  return (
    <SignInCard>
      <LoginHeader>
        <LoginHeader.Title>
          <FormattedMessage id="Pages.PasswordRecovery.ChangePassword.Title" />
        </LoginHeader.Title>
        <LoginHeader.Description>
          <FormattedMessage id="Pages.PasswordRecovery.ChangePassword.Description" />
        </LoginHeader.Description>
      </LoginHeader>
      <form noValidate onSubmit={onSubmit} className={styles.form}>
        <div>
          <InputPassword
            ref={newPasswordRef}
            autoFocus
            autoComplete="new-password"
            hasToggleVisibility
            label={formatMessage({ id: 'Pages.PasswordRecovery.ChangePassword.PasswordLabel' })}
            placeholder={placeholder}
            value={passwordNew}
            isDisabled={isLoading || isTokenRefused}
            error={passwordNewErrorMessage || sameError}
            onChange={(password) => {
              setPasswordNew(password);
              // The refusal was about the previous text. Without this line the error would stay
              // beside a password that the service has not judged yet.
              setIsSamePassword(false);
            }}
          />
          <InputPasswordConditions passwordConditions={passwordConditions} />
        </div>
        <InputPassword
          autoComplete="new-password"
          label={formatMessage({ id: 'Pages.PasswordRecovery.ChangePassword.RepeatPasswordLabel' })}
          placeholder={placeholder}
          value={passwordRepeat}
          isDisabled={isLoading || isTokenRefused}
          error={passwordRepeatErrorMessage}
          onChange={setPasswordRepeat}
        />
        <Button type="submit" size="large" disabled={!isPasswordValid || isTokenRefused} loading={isLoading}>
          <FormattedMessage id="Pages.PasswordRecovery.ChangePassword.ChangePassword" />
        </Button>
        {isTokenRefused && <BackToLogin variant="ghost" colorScheme="black" />}
      </form>
      <PageViewTracker />
    </SignInCard>
  );
}
