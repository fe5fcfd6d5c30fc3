import { useState } from 'react';
import { useSearchParams } from 'react-router';
import { PasswordRecoveryChangePassword } from './password-recovery/PasswordRecoveryChangePassword.tsx';
import { PasswordRecoveryRequestRecovery } from './password-recovery/PasswordRecoveryRequestRecovery.tsx';

/** Asks for the e-mail with the link, and is where that link leads. */
export default function PasswordRecoveryPage() {
  const [query] = useSearchParams();
  // The token soon leaves the address, the user does not leave the page.
  const [hasToken] = useState(() => Boolean(query.get('token')));
  return hasToken ? <PasswordRecoveryChangePassword /> : <PasswordRecoveryRequestRecovery />;
}
