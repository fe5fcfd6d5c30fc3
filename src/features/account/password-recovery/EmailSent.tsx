/*
 * Confirms a recovery request, in place of the form that sent it. It holds no state: the address
 * comes from that form's page and goes into the translated sentence as an element, so each
 * language can place it where it belongs.
 */
import { FormattedMessage } from 'react-intl';
import { LoginHeader } from '../sign-in/LoginHeader.tsx';
import { SignInCard } from '../sign-in/SignInCard.tsx';
import { BackToLogin } from './BackToLogin.tsx';
import { Letter } from './Letter.tsx';
import styles from './PasswordRecovery.module.css';

export const EmailSent = ({ email }: { email: string }) => (
  <SignInCard illustration={<Letter />}>
    <LoginHeader>
      <LoginHeader.Title>
        <FormattedMessage id="Pages.PasswordRecovery.EmailSent.Title" />
      </LoginHeader.Title>
      <LoginHeader.Description>
        <FormattedMessage
          id="Pages.PasswordRecovery.EmailSent.Description"
          values={{ email: <strong className={styles.email}>{email}</strong> }}
        />
      </LoginHeader.Description>
    </LoginHeader>
    <BackToLogin size="large" />
  </SignInCard>
);
