import { gotNoAnswer, isApiError } from '../http/errors.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { isAnswerLost } from '../http/lostAnswer.ts';
import { getMobileToken } from '../ids.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { isCaptchaRequired, requireCaptcha } from './captchaApi.ts';
import { isMobileTokenError } from './captchaService.ts';
import {
  setPasswordRecoveryChangeStatus,
  setPasswordRecoveryRequestStatus,
  setPasswordRecoveryVerifyStatus,
} from './state.ts';

const isOk = ({ status }: { status?: unknown }) => typeof status === 'string' && status.toLowerCase() === 'ok';

/**
 * Has the service send an e-mail with a link to a new password. The page tells of a failure by the status; what the
 * service says of it shows in a toast of its own.
 */
export const requestPasswordRecovery =
  ({ email }: { email: string }): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { authService, captchaService }) => {
    dispatch(setPasswordRecoveryRequestStatus(RequestStatus.LOADING));
    try {
      const mobileToken = (await dispatch(isCaptchaRequired()))
        ? await captchaService.executeCaptcha('password_recovery')
        : getMobileToken();
      await authService.passwordRecoveryRequestRecovery({ email, mobileToken });
      dispatch(setPasswordRecoveryRequestStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setPasswordRecoveryRequestStatus(RequestStatus.FAILED));
      if (isMobileTokenError(error)) dispatch(requireCaptcha());
      if (isApiError(error) && !gotNoAnswer(error)) handleApiError({ error });
    }
  };

/** Checks the link from the e-mail. Never fails: the page tells of the outcome by the status. */
export const verifyPasswordRecoveryToken =
  ({ tokenRecovery }: { tokenRecovery: string }): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { authService }) => {
    dispatch(setPasswordRecoveryVerifyStatus(RequestStatus.LOADING));
    try {
      const answer = await authService.passwordRecoveryVerifyRecoveryToken({ token: tokenRecovery });
      if (!isOk(answer)) throw new Error('Dev Error: Verify Recovery Token Response is not valid');
      dispatch(setPasswordRecoveryVerifyStatus(RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setPasswordRecoveryVerifyStatus(RequestStatus.FAILED));
    }
  };

/** The link is good for one change only. */
const isRecoveryLinkUsed =
  (token: string): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { authService }) =>
    !isOk(await authService.passwordRecoveryVerifyRecoveryToken({ token }));

type NewPassword = { passwordNew: string; passwordRepeat: string; tokenRecovery: string };

/** A failure reaches the caller, who tells the user. */
export const changeRecoveredPassword =
  ({ passwordNew, passwordRepeat, tokenRecovery }: NewPassword): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { authService }) => {
    dispatch(setPasswordRecoveryChangeStatus(RequestStatus.LOADING));
    try {
      const answer = await authService.passwordRecoveryChangePassword({
        firstPwd: passwordNew,
        secondPwd: passwordRepeat,
        token: tokenRecovery,
      });
      if (!isOk(answer)) throw new Error('Dev Error: Change Password Response is not valid');
      dispatch(setPasswordRecoveryChangeStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      const isChanged = isAnswerLost(error) && (await dispatch(isRecoveryLinkUsed(tokenRecovery)).catch(() => false));
      dispatch(setPasswordRecoveryChangeStatus(isChanged ? RequestStatus.SUCCEEDED : RequestStatus.FAILED));
      if (!isChanged) throw error;
    }
  };
