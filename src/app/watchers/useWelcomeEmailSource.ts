import { useEffect } from 'react';
import { useNavigate, useSearchParams } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { EXCHANGE_CODE_PARAMETER } from '#core/session/exchangeCodeApi.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { saveWelcomeEmailNavigationSource, WELCOME_EMAIL_SOURCE } from '#core/startup/welcomeEmailSource.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

/** Leads a user who comes from the welcome e-mail to the page for new users, after the login if need be. */
export function useWelcomeEmailSource(): void {
  const navigate = useNavigate();
  const [query, setQuery] = useSearchParams();
  const { statusLogin } = useAppSelector(selectAuthenticationStatuses);
  const isSignedIn = statusLogin === RequestStatus.SUCCEEDED;
  // Two changes of the query at once would overwrite each other, so the login's code is handled first.
  const isFromWelcomeEmail = query.get('source') === WELCOME_EMAIL_SOURCE && !query.has(EXCHANGE_CODE_PARAMETER);

  useEffect(() => {
    if (!isFromWelcomeEmail) return;
    if (isSignedIn) {
      void navigate(AppRoute.GET_STARTED, { replace: true });
      return;
    }
    saveWelcomeEmailNavigationSource();
    setQuery(
      (current) => {
        current.delete('source');
        return current;
      },
      { replace: true },
    );
  }, [isFromWelcomeEmail, isSignedIn, navigate, setQuery]);
}
