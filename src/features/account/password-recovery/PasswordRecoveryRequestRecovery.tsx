/*
 * Asks for an e-mail address and requests a recovery link for it. A submit validates the address
 * first, and only a valid one is dispatched. From there the outcome comes back through a status in
 * the store: LOADING locks the field, FAILED raises a toast and leaves the form as typed, and
 * SUCCEEDED swaps the form for the confirmation.
 */
import { type FormEvent, useEffect, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { useLocation } from 'react-router';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { InputCommon } from '#components/inputs/InputCommon.tsx';
import { translate } from '#core/intl.ts';
import { requestPasswordRecovery } from '#core/session/passwordRecovery.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { setPasswordRecoveryRequestStatus } from '#core/session/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Button } from '#ui/button/Button.tsx';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { LoginHeader } from '../sign-in/LoginHeader.tsx';
import { SignInCard } from '../sign-in/SignInCard.tsx';
import { BackToLogin } from './BackToLogin.tsx';
import { EmailSent } from './EmailSent.tsx';
import styles from './PasswordRecovery.module.css';
import { useEmailValidation } from './useEmailValidation.ts';

export function PasswordRecoveryRequestRecovery() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  // The location state is absent when the page is opened directly, hence the optional access and
  // the empty fallback below.
  const { state } = useLocation();
  // As typed on the login page.
  const [email, setEmail] = useState<string>(state?.email ?? '');
  const { emailErrorMessage, emailCheckValidity, emailResetValidity } = useEmailValidation({ email });
  const { statusPasswordRecoveryRequest: status } = useAppSelector(selectAuthenticationStatuses);
  const isLoading = status === RequestStatus.LOADING;

  // Runs when the status changes, not on each render, so one failure gives one toast. The texts
  // come from `translate` rather than `formatMessage`, which would be a dependency that changes
  // with the language and would show the toast again while the status is still FAILED.
  useEffect(() => {
    if (status !== RequestStatus.FAILED) return;
    showErrorToast({
      heading: translate('Pages.PasswordRecovery.Errors.request_error_title'),
      message: translate('Pages.PasswordRecovery.Errors.request_error_description'),
    });
  }, [status]);

  // Resets the shared status on unmount only. Otherwise a return to this page would begin with the
  // old confirmation or the old error.
  useEffect(() => () => void dispatch(setPasswordRecoveryRequestStatus(RequestStatus.IDLE)), [dispatch]);

  const onSubmit = (event: FormEvent) => {
    event.preventDefault();
    // Uses the returned result, as the state that the check sets can be read only from the next
    // render on.
    if (emailCheckValidity().isEmailValid) void dispatch(requestPasswordRecovery({ email }));
  };

  // The component stays mounted here, so `email` still holds the address that was sent.
  if (status === RequestStatus.SUCCEEDED) return <EmailSent email={email} />;
  return (
    <SignInCard>
      <LoginHeader>
        <LoginHeader.Title>
          <FormattedMessage id="Pages.PasswordRecovery.RequestRecovery.Title" />
        </LoginHeader.Title>
        <LoginHeader.Description>
          <FormattedMessage id="Pages.PasswordRecovery.RequestRecovery.Description" />
        </LoginHeader.Description>
      </LoginHeader>
      <form noValidate onSubmit={onSubmit} className={styles.form}>
        <InputCommon
          type="email"
          autoComplete="email"
          autoFocus
          label={formatMessage({ id: 'Pages.PasswordRecovery.RequestRecovery.EmailLabel' })}
          placeholder={formatMessage({ id: 'Pages.PasswordRecovery.RequestRecovery.EmailInputPlaceholder' })}
          value={email}
          isDisabled={isLoading}
          error={emailErrorMessage}
          onChange={(newEmail) => {
            setEmail(newEmail);
            // Takes the error away at the first edit; the new text is not judged until the next
            // submit.
            emailResetValidity();
          }}
        />
        <Button type="submit" size="large" loading={isLoading}>
          <FormattedMessage id="Pages.PasswordRecovery.RequestRecovery.ResetPassword" />
        </Button>
        <BackToLogin variant="ghost" colorScheme="black" />
      </form>
      <PageViewTracker />
    </SignInCard>
  );
}
