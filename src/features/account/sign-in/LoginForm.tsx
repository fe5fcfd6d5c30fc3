/*
 * Takes an address and a password, checks them against the login schema and hands them to
 * `signIn`. The place to return to is saved before the request. Afterwards the user goes on to the
 * code page if a second factor is needed; otherwise the focus may return to the password. The
 * button is disabled until the captcha status has loaded, and a submit during a running login does
 * nothing.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { type KeyboardEvent, useEffect } from 'react';
import { useController, useForm } from 'react-hook-form';
import { FormattedMessage, useIntl } from 'react-intl';
import { useLocation, useNavigate } from 'react-router';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { InputCommon } from '#components/inputs/InputCommon.tsx';
import { InputPassword } from '#components/inputs/InputPassword.tsx';
import { AppRoute } from '#core/constants/routes.ts';
import { useGetCaptchaStatusQuery } from '#core/session/captchaApi.ts';
import { saveLoginRedirectNavigation } from '#core/session/loginRedirect.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { testIds } from '#core/testIds.ts';
import { createValidationSchemas } from '#core/validationSchemas.ts';
import { Button } from '#ui/button/Button.tsx';
import styles from './LoginForm.module.css';
import { signIn } from './signIn.ts';

export function LoginForm() {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  const { state, search, hash } = useLocation();
  const { formatMessage, locale } = useIntl();
  // Only the loading flag is used here, to hold back the button.
  const { isLoading: isCaptchaStatusLoading } = useGetCaptchaStatusQuery();
  const isLoggingIn = useAppSelector(selectAuthenticationStatuses).statusLogin === RequestStatus.LOADING;

  const { control, getValues, handleSubmit, setFocus, trigger, formState } = useForm({
    defaultValues: { email: '', password: '' },
    resolver: yupResolver(createValidationSchemas(formatMessage).login),
  });
  // The controllers connect the custom inputs to the form. Their refs must reach the inputs,
  // because `setFocus` finds the password field through its ref.
  const email = useController({ control, name: 'email' });
  const password = useController({ control, name: 'password' });

  const { isSubmitted } = formState;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the messages under the fields follow the language.
  useEffect(() => {
    // The messages are made in the language of the moment of validation, so a new locale needs a
    // new validation. Before the first submit this would put errors under fields the user has not
    // finished.
    if (isSubmitted) void trigger();
  }, [locale]);

  const onSubmit = handleSubmit(async (credentials) => {
    // Stops a second request while one is running, whichever way the form was submitted.
    if (isLoggingIn) return;
    // Must come before the dispatch, because `signIn` clears the saved target when the login
    // fails. Without a `redirectUri` the target is the root. An absent hash is an empty string and
    // not undefined, hence `||`: with '' in the address and '#password' in the state, '#password'
    // is saved.
    saveLoginRedirectNavigation(state?.redirectUri ?? AppRoute.ROOT, search, hash || (state?.hash ?? ''));
    // `signIn` catches a failed login itself, so false stands for a failure as well as for a login
    // that needs no second factor.
    const { needsSecondFactor } = await dispatch(signIn(credentials));
    if (needsSecondFactor) await navigate(AppRoute.VERIFY_CODE);
    // After a failure the focus goes to the password, unless the user is already correcting the address.
    else if (!document.activeElement?.matches('[type=email]')) setFocus('password', { shouldSelect: true });
  });

  // With its button disabled, a form ignores Enter. The login itself waits for the status of the bot check.
  const submitByEnter = ({ key, target, currentTarget }: KeyboardEvent<HTMLFormElement>) => {
    // `requestSubmit` fires the submit event and so runs `onSubmit` with its validation, which
    // `submit` would skip. The check of the target leaves Enter on the recovery button to that
    // button.
    if (isCaptchaStatusLoading && key === 'Enter' && target instanceof HTMLInputElement) currentTarget.requestSubmit();
  };

  // `noValidate` turns off the browser's own checks, which would otherwise stop an invalid form
  // before `handleSubmit` could show the translated messages.
  return (
    <form noValidate onSubmit={onSubmit} onKeyDown={submitByEnter} className={styles.form}>
      <InputCommon
        ref={email.field.ref}
        type="email"
        autoComplete="username"
        autoFocus
        label={formatMessage({ id: 'Login.EmailAddress' })}
        placeholder={formatMessage({ id: 'Login.ph_email' })}
        propTestId={testIds.emailInput}
        value={email.field.value}
        onChange={email.field.onChange}
        error={email.fieldState.error?.message}
      />
      <InputPassword
        ref={password.field.ref}
        autoComplete="current-password"
        hasToggleVisibility
        label={formatMessage({ id: 'Login.Password' })}
        placeholder={formatMessage({ id: 'Login.ph_password' })}
        propTestId={testIds.passwordInput}
        value={password.field.value}
        onChange={password.field.onChange}
        error={password.fieldState.error?.message}
      />
      <TextButton
        className={styles.recovery}
        onClick={() => navigate(AppRoute.PASSWORD_RECOVERY, { state: { email: getValues('email') } })}
      >
        <FormattedMessage id="Login.btn_forgot_password" />
      </TextButton>
      <Button type="submit" size="large" disabled={isCaptchaStatusLoading} loading={isLoggingIn}>
        <FormattedMessage id="Login.btn_log_in" />
      </Button>
      <p className={styles.notice}>
        <FormattedMessage id="Login.recaptcha_notice" />
      </p>
    </form>
  );
}
