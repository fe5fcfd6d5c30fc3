import { mobileApiClient } from '../http/clients.ts';
import { readAnswer } from '../http/readAnswer.ts';
import { readAuthKeyAnswer, readLoginAnswer } from './readers.ts';
import type { LoginRequest } from './types.ts';

/** The request has succeeded if `status` is "ok", in upper or lower case. */
type StatusAnswer = { status?: string };

export const authService = {
  login: (body: LoginRequest) =>
    readAnswer(readLoginAnswer, mobileApiClient.post('/anonymous/onboarding/v2/login', body)),
  logout: () => mobileApiClient.post('/logout', {}),
  renewAuthKey: () => readAnswer(readAuthKeyAnswer, mobileApiClient.post('/renew-auth-key', {})),
  captchaCheckStatus: (body: { mobileToken: string }) =>
    mobileApiClient.post<{ captchaRequired?: boolean }>('/auth/anonymous/captcha/status', body),

  passwordRecoveryRequestRecovery: (body: { email: string; mobileToken: string }) =>
    mobileApiClient.post('/password-recovery', body),
  passwordRecoveryVerifyRecoveryToken: (query: { token: string }) =>
    mobileApiClient.get<StatusAnswer>('/is-password-recovery-token-ok', query),
  passwordRecoveryChangePassword: (body: { firstPwd: string; secondPwd: string; token: string }) =>
    mobileApiClient.post<StatusAnswer>('/choose-new-password', body),
};
