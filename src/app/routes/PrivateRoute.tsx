import { Navigate, Outlet, useLocation } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';

/** Only for signed-in users. Others sign in first, and then come back. */
export function PrivateRoute() {
  const { pathname, search, hash } = useLocation();
  if (isLoggedIn()) return <Outlet />;
  return <Navigate to={{ pathname: AppRoute.ROOT, search }} state={{ redirectUri: pathname, hash }} replace />;
}
