import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { isApiError } from '../http/errors.ts';
import { getMobileToken } from '../ids.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { selectUserId, selectUserLanguage } from '../user/selectors.ts';
import { getSystemTimeZone } from '../user/user-geo-info/operations.ts';
import { isCaptchaRequired, requireCaptcha } from './captchaApi.ts';
import { isMobileTokenError } from './captchaService.ts';
import { createLoginDeviceInfo } from './deviceInfo.ts';
import { forgetAccount } from './logout.ts';
import { mfaApi } from './mfaApi.ts';
import { saveMfaLoginSession, saveMfaResendCodeTimestamp } from './mfaSession.ts';
import { setLoginErrorCode, setLoginStatus } from './state.ts';
import { type LoginDeviceInfo, type MfaMethod, MfaMethodType } from './types.ts';

/** The login page has a text for each; any other failure is an unknown one. */
const EXPLAINED_CODES: string[] = Object.values(API_ERROR_CODES.USER);

const toLoginErrorCode = (error: unknown) =>
  isApiError(error) && EXPLAINED_CODES.includes(error.code) ? error.code : API_ERROR_CODES.HTTP.UNKNOWN_ERROR;

/** The status stays at LOADING until the user has typed the code. */
const askForSecondFactor =
  (sessionToken: string, availableMethods: MfaMethod[], deviceInfo: LoginDeviceInfo): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const methodType = availableMethods[0]?.type ?? MfaMethodType.EMAIL;
    const { onboardingRequestMfaCode } = mfaApi.endpoints;
    const { resendInSeconds } = await dispatch(
      onboardingRequestMfaCode.initiate({ sessionToken, methodType }, { track: false }),
    ).unwrap();
    saveMfaResendCodeTimestamp(resendInSeconds);
    saveMfaLoginSession({ sessionToken, availableMethods, deviceInfo });
  };

/**
 * Signs the user in, or leaves a login that waits for its second factor. A failure reaches the caller; the login page
 * tells the user by the error code in the store.
 */
export const loginUser =
  ({ email, password }: { email: string; password: string }): AppThunk<Promise<void>> =>
  async (dispatch, getState, { analyticsService, authService, captchaService }) => {
    // Another window may have signed the last user out, and left this one with their data.
    if (selectUserId(getState())) await dispatch(forgetAccount());
    dispatch(setLoginStatus(RequestStatus.LOADING));
    dispatch(setLoginErrorCode(''));
    try {
      const googleClientId = await analyticsService.fetchGoogleTagManagerClientId();
      if (await dispatch(isCaptchaRequired())) await captchaService.executeCaptcha('login');

      const { sessionToken: { token: sessionToken } = {}, availableMethods } = await authService.login({
        email,
        password,
        device: { mobileToken: getMobileToken(), locale: selectUserLanguage(getState()) },
      });
      if (!sessionToken) throw new Error('No session token in response');

      const device = { ...createLoginDeviceInfo(getState(), getSystemTimeZone()), googleClientId };
      if (availableMethods?.length) {
        await dispatch(askForSecondFactor(sessionToken, availableMethods, device));
      } else {
        const { onboardingVerifySessionToken } = mfaApi.endpoints;
        await dispatch(onboardingVerifySessionToken.initiate({ sessionToken, device }, { track: false })).unwrap();
      }
    } catch (error) {
      if (isMobileTokenError(error)) dispatch(requireCaptcha());
      dispatch(setLoginErrorCode(toLoginErrorCode(error)));
      dispatch(setLoginStatus(RequestStatus.FAILED));
      throw error;
    }
  };
