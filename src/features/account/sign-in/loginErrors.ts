import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import type { MessageId } from '#core/intl.ts';
import { AlertColorScheme } from '#ui/alert/Alert.tsx';

const { MFA, USER } = API_ERROR_CODES;

const MESSAGE_IDS: Partial<Record<string, MessageId>> = {
  [USER.USER_VALIDATION_INVALID]: 'Login.login_details_incorrect',
  [USER.USER_BLOCKED]: 'ErrorCodes.login_user_blocked',
  [USER.USER_BLOCKED_INVALID_PASSWORD]: 'ErrorCodes.login_invalid_pass_blocked',
  [USER.USER_B2C_LOGIN_B2B]: 'ErrorCodes.b2c_user_login_b2b',
  [USER.USER_B2B_LOGIN_B2C]: 'ErrorCodes.b2b_user_login_b2c',
  [MFA.SESSION_INVALID]: 'ErrorCodes.mfa_session_invalid',
};

/** These codes mean that the account belongs to another of the service's sites. */
export const WRONG_CLIENT_CODES: string[] = [USER.USER_B2C_LOGIN_B2B, USER.USER_B2B_LOGIN_B2C];

/** These codes are warnings, not errors: the user only has to go on elsewhere, or begin again. */
const WARNING_CODES = [...WRONG_CLIENT_CODES, MFA.SESSION_INVALID];

/** The text above the login form, for the failures that have one. */
export const getLoginErrorMessageId = (code: string) => MESSAGE_IDS[code];

export const getLoginErrorColorScheme = (code: string) =>
  WARNING_CODES.includes(code) ? AlertColorScheme.WARNING : AlertColorScheme.DANGER;
