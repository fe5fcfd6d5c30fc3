import { loginUser } from '#core/session/login.ts';
import { clearLoginRedirectNavigation } from '#core/session/loginRedirect.ts';
import { getMfaSessionToken } from '#core/session/mfaSession.ts';
import { selectAuthenticationLogin } from '#core/session/selectors.ts';
import type { AppThunk } from '#core/store/types.ts';
import { getLoginErrorMessageId } from './loginErrors.ts';
import { tellFailure } from './tellFailure.ts';

type Credentials = Parameters<typeof loginUser>[0];

/**
 * Signs in with a password, and gives whether a second factor is still to come. An alert above the form explains some
 * failures; a toast tells of the others.
 */
export const signIn =
  (credentials: Credentials): AppThunk<Promise<{ needsSecondFactor: boolean }>> =>
  async (dispatch, getState) => {
    try {
      await dispatch(loginUser(credentials));
      return { needsSecondFactor: getMfaSessionToken() !== undefined };
    } catch (error) {
      clearLoginRedirectNavigation();
      if (!getLoginErrorMessageId(selectAuthenticationLogin(getState()).loginErrorCode)) tellFailure(error);
      return { needsSecondFactor: false };
    }
  };
