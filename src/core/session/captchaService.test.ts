/*
 * Signs in through `loginUser` against a local service that demands the bot check, once with a
 * stubbed library and once without any.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { isLoggedIn } from './isLoggedIn.ts';
import { loginUser } from './login.ts';

const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

beforeEach(() => {
  service.state.isCaptchaRequired = true;
});
// Takes the stubbed library away, so that the global is absent in the next test.
afterEach(() => void vi.unstubAllGlobals());

function signIn() {
  const { user, password } = service.addAccount();
  return createTestStore().dispatch(loginUser({ email: user.email, password }));
}

test('a device that passes the bot check may sign in', async () => {
  const execute = vi.fn(async () => 'a person');
  // `ready` has to call back, since `executeCaptcha` waits for that before it asks for a token.
  vi.stubGlobal('grecaptcha', { enterprise: { ready: (onReady: () => void) => onReady(), execute } });

  await signIn();

  expect(execute).toHaveBeenCalledWith(expect.anything(), { action: 'login' });
  expect(service.received).toContainEqual(
    expect.objectContaining({
      body: { mobileToken: expect.any(String), recaptchaToken: 'a person', recaptchaVersion: 'v3' },
    }),
  );
  expect(isLoggedIn()).toBe(true);
});

test('without the library of the bot check nobody is let through', async () => {
  // `executeCaptcha` wraps the loader's failure in this message, and `loginUser` passes it on to
  // its caller.
  await expect(signIn()).rejects.toThrow('not available');
  expect(isLoggedIn()).toBe(false);
});
