/*
 * Renders a button that leads to the root route. Callers may choose its look, but the props type
 * leaves them no way to replace the click handler.
 */
import type { ComponentProps } from 'react';
import { FormattedMessage } from 'react-intl';
import { useNavigate } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { Button } from '#ui/button/Button.tsx';

export function BackToLogin(props: Pick<ComponentProps<typeof Button>, 'variant' | 'colorScheme' | 'size'>) {
  const navigate = useNavigate();
  return (
    <Button {...props} onClick={() => navigate(AppRoute.ROOT)}>
      <FormattedMessage id="Pages.PasswordRecovery.RequestRecovery.BackToLogin" />
    </Button>
  );
}
