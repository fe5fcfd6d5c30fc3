/*
 * Follows one bot check from `init` to the registered device id, with a small fake library served
 * from a `data:` address.
 */
import { expect, test, vi } from 'vitest';
import { mobileApiClient } from '../http/clients.ts';
import { CAPTCHA_CONSTANTS } from '../settings.ts';

// The address gets a parameter at its end, which the comment takes.
const LIBRARY = `globalThis.grecaptcha = {
  enterprise: { ready: (onReady) => onReady(), execute: async (siteKey, { action }) => 'a person at the ' + action },
};//`;

test('a login while the script of the bot check still loads waits for it', async () => {
  // `captchaService.ts` reads this address once, when it is first imported, so it has to be set
  // before the dynamic import.
  CAPTCHA_CONSTANTS.SCRIPT_URL = `data:text/javascript,${encodeURIComponent(LIBRARY)}`;
  const { captchaService } = await import('./captchaService.ts');
  const register = vi.spyOn(mobileApiClient, 'post').mockResolvedValue({ mobileToken: 'this device' });

  captchaService.init();
  expect(globalThis.grecaptcha).toBeUndefined();
  await expect(captchaService.executeCaptcha('login')).resolves.toBe('this device');

  expect(register.mock.calls).toMatchObject([[expect.anything(), { recaptchaToken: 'a person at the login' }]]);
  // `init` and the login both ask for the library, but must share one script element.
  expect(document.querySelectorAll('#wap-recaptcha-script')).toHaveLength(1);
});
