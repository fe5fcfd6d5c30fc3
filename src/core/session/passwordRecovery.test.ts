/*
 * Plays the recovery of a password from the request for an e-mail to the login with the new
 * password, against a service that runs locally. The steps depend on each other, because the token
 * from the e-mail is needed both to check the link and to change the password. The tests read the
 * outcome from the statuses in the store, from rejected promises and from toasts.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { isLoggedIn } from './isLoggedIn.ts';
import { loginUser } from './login.ts';
import { changeRecoveredPassword, requestPasswordRecovery, verifyPasswordRecoveryToken } from './passwordRecovery.ts';
import { selectAuthenticationStatuses } from './selectors.ts';

const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

beforeEach(() => toastNotifications.reset());

test('a forgotten password is replaced by the link from the e-mail, which is good once', async () => {
  const { dispatch, getState } = createTestStore();
  const { user, password } = service.addAccount();
  const { email } = user;

  await dispatch(requestPasswordRecovery({ email }));
  // Takes what follows 'token=' in the latest e-mail.
  const tokenRecovery = service.emails.at(-1)?.text.split('token=')[1] ?? '';
  await dispatch(verifyPasswordRecoveryToken({ tokenRecovery }));
  expect(selectAuthenticationStatuses(getState()).statusPasswordRecoveryVerify).toBe('SUCCEEDED');

  const choose = (passwordNew: string) =>
    dispatch(changeRecoveredPassword({ passwordNew, passwordRepeat: passwordNew, tokenRecovery }));
  // The current password is refused as the new one, and this refusal does not use up the link: the
  // same token works below.
  await expect(choose(password)).rejects.toMatchObject({ code: 'same-password' });
  // The answer is lost, but the password has changed.
  service.interruptions.cutNext('POST /mobile/choose-new-password');
  // This resolves although its answer is cut. The thunk asks about the token again, finds it used,
  // and takes that as proof of the change.
  await choose('New-12345');
  // Only a login shows that the service really holds the new password.
  await dispatch(loginUser({ email, password: 'New-12345' }));
  expect(isLoggedIn()).toBe(true);

  await dispatch(verifyPasswordRecoveryToken({ tokenRecovery }));
  expect(selectAuthenticationStatuses(getState()).statusPasswordRecoveryVerify).toBe('FAILED');
  // The answer did arrive this time, so the used link is not taken for a success and the error
  // reaches the caller.
  await expect(choose('Other-12345')).rejects.toThrow('Change Password Response');
});

test('a user who gets no e-mail is told, and can ask again after the bot check', async () => {
  // Injected in place of the real check, so that its calls can be counted and its result found in
  // the request.
  const executeCaptcha = vi.fn(async () => 'checked device');
  const { dispatch, getState } = createTestStore({ services: { captchaService: { executeCaptcha } } });
  const request = 'POST /mobile/password-recovery';
  service.interruptions.failNext(
    request,
    new Refusal(209, { code: 'mobileToken.invalid', description: 'Who are you?' }),
  );

  // The first attempt goes without the bot check. Its refusal shows the service's own description
  // and makes the check required from then on.
  await dispatch(requestPasswordRecovery({ email: 'ann@zelvo.example' }));
  expect(toastNotifications.getState().toasts).toMatchObject([{ type: 'error', message: 'Who are you?' }]);
  expect(selectAuthenticationStatuses(getState()).statusPasswordRecoveryRequest).toBe('FAILED');

  await dispatch(requestPasswordRecovery({ email: 'ann@zelvo.example' }));
  // Once over both attempts, so the first one did not run it.
  expect(executeCaptcha).toHaveBeenCalledExactlyOnceWith('password_recovery');
  expect(service.received.at(-1)).toEqual({
    name: request,
    body: { email: 'ann@zelvo.example', mobileToken: 'checked device' },
  });
});
