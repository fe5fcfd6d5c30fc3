/*
 * Gathers the requests for signing in and out, renewing the channel key and recovering a password.
 * Answers whose content matters go through a reader; the others are returned as the client gives
 * them.
 */
import { mobileApiClient } from '../http/clients.ts';
import { readAnswer } from '../http/readAnswer.ts';
import { readAuthKeyAnswer, readLoginAnswer, readStatusAnswer } from './readers.ts';
import type { LoginRequest } from './types.ts';

export const authService = {
  login: (body: LoginRequest) =>
    readAnswer(readLoginAnswer, mobileApiClient.post('/anonymous/onboarding/v2/login', body)),
  logout: () => mobileApiClient.post('/logout', {}),
  // `fetchAuthKey` passes this function on by itself, without the object, so it must not come to
  // rely on `this`.
  renewAuthKey: () => readAnswer(readAuthKeyAnswer, mobileApiClient.post('/renew-auth-key', {})),
  captchaCheckStatus: (body: { mobileToken: string }) => mobileApiClient.post('/auth/anonymous/captcha/status', body),

  passwordRecoveryRequestRecovery: (body: { email: string; mobileToken: string }) =>
    mobileApiClient.post('/password-recovery', body),
  passwordRecoveryVerifyRecoveryToken: (query: { token: string }) =>
    readAnswer(readStatusAnswer, mobileApiClient.get('/is-password-recovery-token-ok', query)),
  passwordRecoveryChangePassword: (body: { firstPwd: string; secondPwd: string; token: string }) =>
    readAnswer(readStatusAnswer, mobileApiClient.post('/choose-new-password', body)),
};
