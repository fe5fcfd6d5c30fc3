import { useEffect } from 'react';
import { Navigate, Outlet } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { clearLoginRedirectNavigation } from '#core/session/loginRedirect.ts';
import { clearMfaLoginSession, getMfaLoginSession } from '#core/session/mfaSession.ts';
import { setLoginStatus } from '#core/session/state.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

/** Lets only a login pass that waits for its second factor, and forgets it once the user has turned elsewhere. */
export function MfaSessionGuard() {
  const dispatch = useAppDispatch();

  useEffect(
    () => () => {
      // A login completed here takes this page down too, and still needs what it has kept.
      if (window.location.pathname === AppRoute.VERIFY_CODE) return;
      dispatch(setLoginStatus(RequestStatus.IDLE));
      clearMfaLoginSession();
      clearLoginRedirectNavigation();
    },
    [dispatch],
  );

  return getMfaLoginSession() ? <Outlet /> : <Navigate to={AppRoute.ROOT} />;
}
