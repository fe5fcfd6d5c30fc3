import { mobileApiClient } from '../http/clients.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { isApiError } from '../http/errors.ts';
import { getMobileToken } from '../ids.ts';
import { CAPTCHA_CONSTANTS } from '../settings.ts';
import { isLoggedIn } from './isLoggedIn.ts';

type CaptchaAction = 'login' | 'password_recovery';

declare global {
  /** Put there by the script of the bot check. */
  var grecaptcha:
    | {
        enterprise?: {
          ready: (onReady: () => void) => void;
          execute: (siteKey: string, options: { action: CaptchaAction }) => PromiseLike<string>;
        };
      }
    | undefined;
}

const SCRIPT_ELEMENT_ID = 'wap-recaptcha-script';

/** Loads the script once. After a network failure, the next call tries again. */
async function loadScript(): Promise<void> {
  const { SCRIPT_URL, GOOGLE_RECAPTCHA_SITE_KEY } = CAPTCHA_CONSTANTS;
  if (!SCRIPT_URL || document.getElementById(SCRIPT_ELEMENT_ID)) return;
  const url = new URL(SCRIPT_URL);
  url.searchParams.set('render', GOOGLE_RECAPTCHA_SITE_KEY);
  const script = document.createElement('script');
  Object.assign(script, { id: SCRIPT_ELEMENT_ID, src: url.href, async: true, defer: true });
  document.body.append(script);
  const isLoaded = await new Promise((resolve) => {
    script.onload = () => resolve(true);
    script.onerror = () => resolve(false);
  });
  if (!isLoaded) script.remove();
}

/** The bot check: proves to the service that a person uses this device, without asking them anything. */
export const captchaService = {
  init(): void {
    void loadScript();
  },

  /** Gives the id of this device, once the service counts it as checked; nothing for a signed-in user. */
  async executeCaptcha(action: CaptchaAction): Promise<string> {
    if (isLoggedIn()) return '';
    await loadScript();
    const library = globalThis.grecaptcha?.enterprise;
    if (!library) throw new Error('The library of the bot check is not available');

    await new Promise<void>((resolve) => library.ready(resolve));
    const token = await library.execute(CAPTCHA_CONSTANTS.GOOGLE_RECAPTCHA_SITE_KEY, { action });
    if (!token) throw new Error('The bot check gave no token');
    try {
      return await captchaService.verifyAndRegisterToken(token);
    } catch (error) {
      throw new Error(isApiError(error) ? error.code : String(error));
    }
  },

  async verifyAndRegisterToken(recaptchaToken: string): Promise<string> {
    const mobileToken = getMobileToken();
    if (isLoggedIn()) return '';
    const answer = await mobileApiClient.post<{ mobileToken?: string }>(
      'auth/anonymous/captcha/verify-and-register-token',
      { mobileToken, recaptchaToken, recaptchaVersion: 'v3' },
    );
    if (!answer.mobileToken) throw new Error('No mobile token in response');
    return answer.mobileToken;
  },
};

const MOBILE_TOKEN_CODES: string[] = [
  API_ERROR_CODES.GENERAL.MOBILETOKEN_NOT_VERIFIED,
  API_ERROR_CODES.GENERAL.MOBILETOKEN_INVALID,
];

/** The service wants this device to pass the bot check first. */
export const isMobileTokenError = (error: unknown): boolean =>
  isApiError(error) && MOBILE_TOKEN_CODES.includes(error.code);
