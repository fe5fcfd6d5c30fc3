/*
 * Shows the end of a sign-in that had too many attempts at the code: a drawing, a title, an
 * explanation and one button that leads to the root route.
 */
import { FormattedMessage } from 'react-intl';
import { useNavigate } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { Button } from '#ui/button/Button.tsx';
import { LoginHeader } from './LoginHeader.tsx';
import { SessionTimedOut } from './SessionTimedOut.tsx';
import { SignInCard } from './SignInCard.tsx';

export function TooManyAttempts() {
  const navigate = useNavigate();
  // Passing an illustration also makes `SignInCard` add its `outcome` style to the content.
  return (
    <SignInCard illustration={<SessionTimedOut />}>
      <LoginHeader>
        <LoginHeader.Title>
          <FormattedMessage id="Login.MFA.VerifyCode.TooManyAttempts.title" />
        </LoginHeader.Title>
        <LoginHeader.Description>
          <FormattedMessage id="Login.MFA.VerifyCode.TooManyAttempts.description" />
        </LoginHeader.Description>
      </LoginHeader>
      <Button size="large" onClick={() => navigate(AppRoute.ROOT)}>
        <FormattedMessage id="Login.MFA.VerifyCode.TooManyAttempts.btn_label" />
      </Button>
    </SignInCard>
  );
}
