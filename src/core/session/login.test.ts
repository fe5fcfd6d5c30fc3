/*
 * Drives `loginUser` from the password to the open session against a local service, with a spy in
 * place of the bot check. The outcome is read from two places: the login status and error code in
 * the store, and the keys in `localStorage` that `isLoggedIn` looks for. Faults and odd answers
 * are set up before the login that is to meet them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { selectUserId } from '../user/selectors.ts';
import { updateUserData } from '../user/state.ts';
import { isLoggedIn } from './isLoggedIn.ts';
import { loginUser } from './login.ts';
import { mfaApi } from './mfaApi.ts';
import { getMfaLoginSession, getMfaSessionToken } from './mfaSession.ts';
import {
  selectAuthenticationLogin,
  selectAuthenticationStatuses,
  selectMfaUnusedRecoveryCodesCount,
} from './selectors.ts';

const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

const LOGIN = 'POST /mobile/anonymous/onboarding/v2/login';

beforeEach(() => {
  service.received.length = 0;
  // With this off, a run of the bot check has its cause in the test itself.
  service.state.isCaptchaRequired = false;
});

/**
 * `loginUser` only waits for the spy and ignores the id it gives; the request takes its id from
 * `getMobileToken`.
 */
function startProgram(executeCaptcha = vi.fn(async () => 'device')) {
  const store = createTestStore({ services: { captchaService: { executeCaptcha } } });
  return {
    ...store,
    executeCaptcha,
    // Reads the store at each call, as the tests compare the outcome before and after a step.
    readOutcome: () => ({
      status: selectAuthenticationStatuses(store.getState()).statusLogin,
      code: selectAuthenticationLogin(store.getState()).loginErrorCode,
    }),
  };
}

const credentialsOf = ({ user: { email }, password }: ReturnType<typeof service.addAccount>) => ({ email, password });

test('a password alone signs in to an account without a second factor', async () => {
  const { dispatch, executeCaptcha, readOutcome } = startProgram();

  await dispatch(loginUser(credentialsOf(service.addAccount())));

  expect(isLoggedIn()).toBe(true);
  expect(readOutcome()).toEqual({ status: 'SUCCEEDED', code: '' });
  expect(executeCaptcha).not.toHaveBeenCalled();
  // Only `askForSecondFactor` saves a waiting login, and it is skipped when the service lists no
  // methods.
  expect(getMfaSessionToken()).toBeUndefined();
});

test('with a second factor the login waits for a code, and a backup code typed in capitals is as good', async () => {
  const account = service.addAccount();
  // The backup code is kept in small letters here and typed in capitals below.
  account.secondFactor = { methods: ['EMAIL'], code: '', recoveryCodes: ['abc123'] };
  const { dispatch, getState, readOutcome } = startProgram();

  await dispatch(loginUser(credentialsOf(account)));

  // `loginUser` has returned, yet the status stays at `LOADING`, because only `completeLogin` sets
  // it to `SUCCEEDED`.
  expect(readOutcome().status).toBe('LOADING');
  expect(isLoggedIn()).toBe(false);
  expect(service.emails.at(-1)).toMatchObject({ to: account.user.email });
  const pending = getMfaLoginSession();
  if (!pending) throw new Error('No login is waiting');
  expect(pending.availableMethods).toEqual([{ type: 'EMAIL' }]);

  // The device was described when the password was accepted, and the waiting login keeps that
  // description for the request that verifies the code.
  const { sessionToken, deviceInfo: device } = pending;
  const verify = (code: string) =>
    dispatch(
      mfaApi.endpoints.onboardingVerifySessionToken.initiate({
        sessionToken,
        device,
        methodType: 'RECOVERY_CODE',
        code,
      }),
    );

  // Without `unwrap` the dispatched request resolves with an `error` field instead of rejecting. A
  // wrong code marks the login as failed, but the same session token still serves for the next
  // attempt.
  expect((await verify('WRONG')).error).toMatchObject({ code: 'invalid-recovery-code' });
  expect(readOutcome().status).toBe('FAILED');

  // The code is used up by now, so a lost answer here must not end the login.
  service.interruptions.cutNext('POST /mobile/renew-auth-key');
  await verify('ABC123');
  expect(readOutcome().status).toBe('SUCCEEDED');
  expect(isLoggedIn()).toBe(true);
  // The account had one backup code and has just used it, so 0 are left. `completeLogin` stores a
  // 0 too, since it skips only `undefined`.
  expect(selectMfaUnusedRecoveryCodesCount(getState())).toBe(0);
  expect(getMfaLoginSession()).toBeUndefined();
});

// Codes that the login page can explain reach the store unchanged; the refusal that brings no code
// becomes `unknown_error`.
test.each([
  { cause: 'a wrong password', refusal: new Refusal(209, { code: 'validation.invalid' }), code: 'validation.invalid' },
  { cause: 'a blocked user', refusal: new Refusal(423, 'user-blocked'), code: 'user-blocked' },
  { cause: 'a fault of the service', refusal: new Refusal(500), code: 'unknown_error' },
])('$cause leaves the user signed out, and the page knows why', async ({ refusal, code }) => {
  const { dispatch, readOutcome } = startProgram();
  service.interruptions.failNext(LOGIN, refusal);

  // The empty pattern fits any object, so this line only asks that the failure reaches the caller.
  await expect(dispatch(loginUser(credentialsOf(service.addAccount())))).rejects.toMatchObject({});

  expect(readOutcome()).toEqual({ status: 'FAILED', code });
  expect(isLoggedIn()).toBe(false);
});

// The first answer spoils the access token, the second both values that come with the auth key, so
// each step that stores keys is covered.
test.each([
  { request: 'POST /mobile/anonymous/onboarding/mfa/verify', answer: { accessToken: { token: 'secret' } } },
  { request: 'POST /mobile/renew-auth-key', answer: { key: {}, userDeviceId: 7 } },
] as const)('a key of the wrong kind in the answer to $request is not stored', async ({ request, answer }) => {
  const { dispatch, readOutcome } = startProgram();
  service.interruptions.answerNext(request, Response.json(answer));

  await expect(dispatch(loginUser(credentialsOf(service.addAccount())))).rejects.toBeDefined();

  expect(readOutcome()).toEqual({ status: 'FAILED', code: 'unknown_error' });
  // `localStorage` turns an object into this text, which `isLoggedIn` would then take for a key.
  expect([localStorage.getItem('accessToken'), localStorage.getItem('authKey')]).not.toContain('[object Object]');
});

test('without the key to its pushes a device is not signed in', async () => {
  const { dispatch, readOutcome } = startProgram();
  // `completeLogin` has stored the access token before this request fails. The user still counts
  // as signed out, because `isLoggedIn` needs all three keys.
  service.interruptions.failNext('POST /mobile/renew-auth-key', new Refusal(500));

  await expect(dispatch(loginUser(credentialsOf(service.addAccount())))).rejects.toMatchObject({ status: 500 });

  expect(readOutcome()).toEqual({ status: 'FAILED', code: 'unknown_error' });
  expect(isLoggedIn()).toBe(false);
});

test('the bot check runs when the service asks for it, also when only the refused login tells', async () => {
  const account = service.addAccount();
  const { dispatch, executeCaptcha, readOutcome } = startProgram(
    vi.fn(async () => {
      service.state.isCaptchaRequired = false;
      return 'device';
    }),
  );
  // The service's status asks for no check, so the first login goes out without one. The code of
  // this refusal makes `loginUser` dispatch `requireCaptcha`, and the second login then runs the
  // check.
  service.interruptions.failNext(LOGIN, new Refusal(209, { code: 'mobile-token.not-verified' }));

  await expect(dispatch(loginUser(credentialsOf(account)))).rejects.toMatchObject({});
  expect(executeCaptcha).not.toHaveBeenCalled();

  await dispatch(loginUser(credentialsOf(account)));
  expect(executeCaptcha).toHaveBeenCalledExactlyOnceWith('login');
  expect(readOutcome().status).toBe('SUCCEEDED');
});

test('the bot check runs when the service does not say clearly whether it is needed', async () => {
  const { dispatch, executeCaptcha } = startProgram();
  // A 0 is not a boolean, so the answer settles nothing and the check counts as needed.
  service.interruptions.answerNext('POST /mobile/auth/anonymous/captcha/status', Response.json({ captchaRequired: 0 }));

  await dispatch(loginUser(credentialsOf(service.addAccount())));

  expect(executeCaptcha).toHaveBeenCalledOnce();
});

test('a login finds nothing of a user whom another window has signed out', async () => {
  const { dispatch, getState, executeCaptcha, readOutcome } = startProgram();
  // A user in the store without keys in `localStorage` is what a window is left with when another
  // one signs out.
  dispatch(updateUserData({ userId: 'ann' }));

  await dispatch(loginUser(credentialsOf(service.addAccount())));

  // Signing in stores keys but loads no user data, so an empty id shows that `forgetAccount` has
  // removed the old user.
  expect(selectUserId(getState())).toBe('');
  expect(readOutcome().status).toBe('SUCCEEDED');
  expect(executeCaptcha).not.toHaveBeenCalled();
});
