import { mobileApiClient } from '../http/clients.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { isApiError } from '../http/errors.ts';
import { getMobileToken } from '../ids.ts';
import { createScriptLoader } from '../loadScript.ts';
import { asId, fieldOf } from '../readers.ts';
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

const { SCRIPT_URL, GOOGLE_RECAPTCHA_SITE_KEY } = CAPTCHA_CONSTANTS;

function getScriptAddress(): string {
  if (!SCRIPT_URL) return '';
  const url = new URL(SCRIPT_URL);
  url.searchParams.set('render', GOOGLE_RECAPTCHA_SITE_KEY);
  return url.href;
}

const loadLibrary = createScriptLoader(getScriptAddress(), () => globalThis.grecaptcha?.enterprise, {
  id: 'wap-recaptcha-script',
  defer: true,
});

/** The bot check: proves to the service that a person uses this device, without asking them anything. */
export const captchaService = {
  init(): void {
    // A login that needs the library asks for it again, and reports the failure.
    loadLibrary().catch(() => {});
  },

  /** Gives the id of this device, once the service counts it as checked; nothing for a signed-in user. */
  async executeCaptcha(action: CaptchaAction): Promise<string> {
    if (isLoggedIn()) return '';
    const library = await loadLibrary().catch((cause: unknown) => {
      throw new Error('The library of the bot check is not available', { cause });
    });
    await new Promise<void>((resolve) => library.ready(resolve));
    const token = await library.execute(GOOGLE_RECAPTCHA_SITE_KEY, { action });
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
    const answer = await mobileApiClient.post('auth/anonymous/captcha/verify-and-register-token', {
      mobileToken,
      recaptchaToken,
      recaptchaVersion: 'v3',
    });
    const registeredToken = fieldOf('mobileToken', asId)(answer);
    if (!registeredToken) throw new Error('No mobile token in response');
    return registeredToken;
  },
};

const MOBILE_TOKEN_CODES: string[] = [
  API_ERROR_CODES.GENERAL.MOBILETOKEN_NOT_VERIFIED,
  API_ERROR_CODES.GENERAL.MOBILETOKEN_INVALID,
];

/** The service wants this device to pass the bot check first. */
export const isMobileTokenError = (error: unknown): boolean =>
  isApiError(error) && MOBILE_TOKEN_CODES.includes(error.code);
