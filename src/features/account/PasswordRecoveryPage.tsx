import { useState } from 'react';
import { useSearchParams } from 'react-router';
import { PasswordRecoveryChangePassword } from './password-recovery/PasswordRecoveryChangePassword.tsx';
import { PasswordRecoveryRequestRecovery } from './password-recovery/PasswordRecoveryRequestRecovery.tsx';

/** Asks for the e-mail with the link, and is where that link leads. */
export default function PasswordRecoveryPage() {
  const [query] = useSearchParams();
  // The token is soon removed from the address, and the page must stay the same then.
  const [hasToken] = useState(() => Boolean(query.get('token')));
  return hasToken ? <PasswordRecoveryChangePassword /> : <PasswordRecoveryRequestRecovery />;
}
