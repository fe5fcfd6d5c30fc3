import type { Language } from '../intl.ts';

/** The ways to prove a login a second time. */
export const MfaMethodType = { EMAIL: 'EMAIL', RECOVERY_CODE: 'RECOVERY_CODE' } as const;
export type MfaMethodType = (typeof MfaMethodType)[keyof typeof MfaMethodType];

export type MfaMethod = { type: MfaMethodType };

/** How this device presents itself at a login. */
export type LoginDeviceInfo = {
  mobileToken: string;
  locale: Language;
  simCountryIsoCodes: string[];
  googleClientId?: string;
  timeZone: string;
  name: string;
  os: string;
  hardware: string;
};

export type LoginRequest = {
  email: string;
  password: string;
  device: Pick<LoginDeviceInfo, 'mobileToken' | 'locale'>;
};

/** Without a method the session token is all that the login needs. */
export type LoginAnswer = { sessionToken?: { token?: string }; availableMethods?: MfaMethod[] };

export type LoginCompletion = { accessToken?: string; unusedRecoveryCodeCount?: number };

/** The key to the channel of pushes, and the id under which the account lists this device. */
export type AuthKeyAnswer = { key?: string; userDeviceId?: string };

/** The request has succeeded if `status` is "ok", in upper or lower case. */
export type StatusAnswer = { status?: string };

/** The code is good when the `status` is "ok". */
export type ExchangeCodeAnswer = StatusAnswer & { code?: string };

export type CaptchaStatus = { captchaRequired?: boolean };
