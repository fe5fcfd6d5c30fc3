/*
 * Chooses between a redirect and the not-found page by login state and path. A signed-out user
 * goes to the root path, with the wanted path and hash kept in the navigation state, as
 * PrivateRoute does it.
 */
import { Navigate, useLocation } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { ErrorNotFound } from '../errors/ErrorNotFound.tsx';
import { LayoutFullWidth } from '../layouts/LayoutFullWidth.tsx';

/**
 * Signed-out users are not redirected from these paths. The root must be listed, as it is the
 * target of that redirect.
 */
const PUBLIC_PATHS: string[] = [AppRoute.ROOT, AppRoute.RESET, AppRoute.PASSWORD_RECOVERY, AppRoute.EMAIL_UNSUBSCRIBE];

/** Takes care of every path that has no page for this user. */
export function DefaultRoute() {
  const { pathname, search, hash: ownHash, state } = useLocation();
  const hash = ownHash || state?.hash;
  const isSignedIn = isLoggedIn();

  if (!isSignedIn && !PUBLIC_PATHS.includes(pathname)) {
    return <Navigate to={{ pathname: AppRoute.ROOT, search }} state={{ redirectUri: pathname, hash }} />;
  }
  if (isSignedIn && pathname === AppRoute.PASSWORD_RECOVERY) {
    return <Navigate to={{ pathname: AppRoute.SETTINGS_ACCOUNT, hash }} />;
  }
  if (isSignedIn && pathname === AppRoute.ROOT) {
    return <Navigate to={{ pathname: state?.redirectUri ?? AppRoute.CALLS, search, hash }} />;
  }
  return (
    <LayoutFullWidth isAvailableOnMobile>
      <ErrorNotFound />
    </LayoutFullWidth>
  );
}
