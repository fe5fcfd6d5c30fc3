import { useEffect, useState } from 'react';
import { type NavigateFunction, useLocation, useNavigate } from 'react-router';
import { AppRoute } from '../constants/routes.ts';
import { getSessionSignal } from '../http/requestSteps.ts';
import { EXCHANGE_CODE_PARAMETER } from '../session/exchangeCodeApi.ts';
import { isLoggedIn } from '../session/isLoggedIn.ts';
import { clearLoginRedirectNavigation, getLoginRedirectNavigation } from '../session/loginRedirect.ts';
import { selectAuthenticationStatuses } from '../session/selectors.ts';
import { setLoginStatus } from '../session/state.ts';
import { isProjectB2B } from '../settings.ts';
import { useAppDispatch, useAppSelector } from '../store/hooks.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import { selectUserId } from '../user/selectors.ts';
import { fetchUserAndInitialData } from './fetchUserAndInitialData.ts';
import { loadInitialLists } from './loadInitialLists.ts';
import { clearWelcomeEmailNavigationSource, isWelcomeEmailNavigationSource } from './welcomeEmailSource.ts';

/** Takes the user to the address that they asked for before the login. */
function resumeNavigation(navigate: NavigateFunction): void {
  const redirection = getLoginRedirectNavigation();
  if (isProjectB2B && isWelcomeEmailNavigationSource()) {
    clearWelcomeEmailNavigationSource();
    void navigate(AppRoute.GET_STARTED, { replace: true });
  } else if (redirection) {
    clearLoginRedirectNavigation();
    void navigate(redirection);
  }
}

/**
 * Loads the user and their lists after each login, and once more when the network returns after a failure. Until the
 * status is SUCCEEDED there is nothing to show a signed-in user.
 */
export function useFetchNecessaryData(): { fetchNecessaryDataStatus: RequestStatus; isAuthenticated: boolean } {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  const { search } = useLocation();
  const { statusLogin } = useAppSelector(selectAuthenticationStatuses);
  const userId = useAppSelector(selectUserId);
  const [status, setStatus] = useState<RequestStatus>(RequestStatus.IDLE);
  const isAuthenticated = isLoggedIn();

  // The session was open when the program started. A code in the address opens another one.
  const isResumed =
    isAuthenticated && statusLogin === RequestStatus.IDLE && !new URLSearchParams(search).has(EXCHANGE_CODE_PARAMETER);
  useEffect(() => {
    if (isResumed) dispatch(setLoginStatus(RequestStatus.SUCCEEDED));
  }, [isResumed, dispatch]);

  const isDue = statusLogin === RequestStatus.SUCCEEDED && status === RequestStatus.IDLE;
  useEffect(() => {
    if (!isDue) return;
    const session = getSessionSignal();
    const load = async () => {
      setStatus(RequestStatus.LOADING);
      try {
        await dispatch(fetchUserAndInitialData());
        resumeNavigation(navigate);
        setStatus(RequestStatus.SUCCEEDED);
        void dispatch(loadInitialLists());
      } catch {
        // A user who has signed out meanwhile must not see a failure.
        setStatus(session.aborted ? RequestStatus.IDLE : RequestStatus.FAILED);
      }
    };
    void load();
  }, [isDue, dispatch, navigate]);

  // The next user needs a load of their own.
  useEffect(() => {
    if (userId) return () => setStatus(RequestStatus.IDLE);
  }, [userId]);

  useEffect(() => {
    if (status !== RequestStatus.FAILED) return;
    const retry = () => setStatus(RequestStatus.IDLE);
    window.addEventListener('online', retry);
    return () => window.removeEventListener('online', retry);
  }, [status]);

  return { fetchNecessaryDataStatus: status, isAuthenticated };
}
