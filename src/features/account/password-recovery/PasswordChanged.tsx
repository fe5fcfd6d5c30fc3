/*
 * Shows the last step of a password recovery, in place of the form, once the change status in the
 * store is SUCCEEDED. Its button only navigates to the root route. It resets nothing itself:
 * PasswordRecoveryChangePassword, which renders it, puts that status back to IDLE when it
 * unmounts.
 */
import { FormattedMessage } from 'react-intl';
import { useNavigate } from 'react-router';
import { Illustration } from '#components/illustrations/Illustration.tsx';
import { IllustrationName } from '#components/illustrations/IllustrationName.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { Button } from '#ui/button/Button.tsx';
import { LoginHeader } from '../sign-in/LoginHeader.tsx';
import { SignInCard } from '../sign-in/SignInCard.tsx';

export function PasswordChanged() {
  const navigate = useNavigate();
  return (
    <SignInCard illustration={<Illustration name={IllustrationName.SUCCESS} />}>
      <LoginHeader>
        <LoginHeader.Title>
          <FormattedMessage id="Pages.PasswordRecovery.PasswordChanged.Title" />
        </LoginHeader.Title>
        <LoginHeader.Description>
          <FormattedMessage id="Pages.PasswordRecovery.PasswordChanged.Description" />
        </LoginHeader.Description>
      </LoginHeader>
      <Button size="large" onClick={() => navigate(AppRoute.ROOT)}>
        <FormattedMessage id="Pages.PasswordRecovery.PasswordChanged.BackToLogin" />
      </Button>
    </SignInCard>
  );
}
