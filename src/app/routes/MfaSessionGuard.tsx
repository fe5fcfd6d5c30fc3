import { useEffect } from 'react';
import { Navigate, Outlet } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { clearLoginRedirectNavigation } from '#core/session/loginRedirect.ts';
import { clearMfaLoginSession, getMfaLoginSession } from '#core/session/mfaSession.ts';
import { setLoginStatus } from '#core/session/state.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

/** Shows its pages only to a login that waits for its second factor, and drops that login when the user leaves them. */
export function MfaSessionGuard() {
  const dispatch = useAppDispatch();

  useEffect(
    () => () => {
      // A completed login unmounts the guard too, and still needs its stored data.
      if (isLoggedIn()) return;
      dispatch(setLoginStatus(RequestStatus.IDLE));
      clearMfaLoginSession();
      clearLoginRedirectNavigation();
    },
    [dispatch],
  );

  return getMfaLoginSession() ? <Outlet /> : <Navigate to={AppRoute.ROOT} />;
}
