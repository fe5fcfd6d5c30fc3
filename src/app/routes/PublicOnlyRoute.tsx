/*
 * Shows the nested route to a signed-out user and redirects a signed-in one: from password
 * recovery to the account settings, from elsewhere to the calls, with search and hash kept.
 */
import { Navigate, Outlet, useLocation } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';

/** Only for signed-out users: the login and its related pages. */
export function PublicOnlyRoute() {
  const { pathname, search, hash } = useLocation();
  if (!isLoggedIn()) return <Outlet />;
  if (pathname === AppRoute.PASSWORD_RECOVERY) {
    return <Navigate to={{ pathname: AppRoute.SETTINGS_ACCOUNT, hash }} replace />;
  }
  return <Navigate to={{ pathname: AppRoute.CALLS, search, hash }} state={{ redirectUri: pathname, hash }} />;
}
