import { useNavigate } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { clearMfaLoginSession } from '#core/session/mfaSession.ts';
import { setLoginErrorCode } from '#core/session/state.ts';
import { useAppDispatch } from '#core/store/hooks.ts';

/** Leads from an expired second step back to the login form, which says why. */
export function useExpiredLogin() {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  return () => {
    void navigate(AppRoute.ROOT);
    dispatch(setLoginErrorCode(API_ERROR_CODES.MFA.SESSION_INVALID));
    clearMfaLoginSession();
  };
}
