import type { Language } from '#core/intl.ts';
import type { AnnouncementType } from '#core/user/announcementsApi.ts';
import type { IceMode } from '#core/user/preferencesApi.ts';
import type { NotificationSetting } from '#core/user/service.ts';
import type { UserData } from '#core/user/types.ts';
import { isKeyOf } from '#core/values.ts';
import { COUNTRIES, NUMBER_COUNTRIES } from './demo/countries.ts';
import { type AnonymousRequests, type Context, Refusal, type Requests } from './requests.ts';

function changeUser({ account, push }: Context, changes: Partial<UserData>) {
  Object.assign(account.user, changes);
  push('USER_CHANGE', changes);
}

/** A refusal with the words that the user reads, in their language. */
function refuse({ account }: Context, code: string, texts: Record<Language, string>) {
  const { communicationLocale: language = '' } = account.user;
  return new Refusal(209, { code, description: texts[isKeyOf(texts, language) ? language : 'EN'] });
}

function checkPassword(context: Context, password: string) {
  if (password === context.account.password) return;
  throw refuse(context, 'password.invalid', { EN: 'This password is wrong', FR: 'Ce mot de passe est incorrect' });
}

export const userRequests: Requests = {
  'GET /mobile/get-user': (_query, { account }) => account.user,
  'GET /mobile/v2/list-countries-for-numbers': () => ({ supported: NUMBER_COUNTRIES }),
  'GET /mobile/v2/list-countries-for-dialer': () => ({ supported: COUNTRIES }),

  'POST /mobile/update-locale': ({ locale }: { locale: string }, context) =>
    changeUser(context, { communicationLocale: locale }),
  'POST /mobile/change-name': ({ firstName, lastName }: Pick<UserData, 'firstName' | 'lastName'>, context) =>
    changeUser(context, { firstName, lastName }),
  'POST /mobile/change-password': (
    { oldPassword, newPassword }: { oldPassword: string; newPassword: string },
    context,
  ) => {
    checkPassword(context, oldPassword);
    if (newPassword === oldPassword) throw new Refusal(209, { code: 'same-password' });
    context.account.password = newPassword;
  },
  'POST /mobile/user/delete': ({ password }: { password: string }, context) => {
    checkPassword(context, password);
    const { account, service } = context;
    service.accounts = service.accounts.filter((known) => known !== account);
    for (const [token, session] of service.sessions) if (session.account === account) service.sessions.delete(token);
  },

  'POST /mobile/change-user-email': ({ email }: { email: string }, context) => changeUser(context, { email }),
  'POST /mobile/auth/email-validation/send-code': ({ email }: { email: string }, { account, service }) => {
    account.emailVerificationCode = String(Math.floor(100_000 + Math.random() * 900_000));
    service.sendEmail({ to: email, text: `Your code is ${account.emailVerificationCode}` });
  },
  'POST /mobile/auth/change-email': (
    { email, emailVerificationCode, password }: { email: string; emailVerificationCode: string; password: string },
    context,
  ) => {
    checkPassword(context, password);
    if (!emailVerificationCode || emailVerificationCode !== context.account.emailVerificationCode) {
      const texts = { EN: 'This code is wrong', FR: 'Ce code est incorrect' };
      throw refuse(context, 'mfa-verification.code-invalid', texts);
    }
    changeUser(context, { email });
  },

  'POST /mobile/web-notification-preferences/update': (
    setting: Partial<Record<NotificationSetting, boolean>>,
    context,
  ) => {
    const preferences = { ...context.account.user.preferences };
    for (const [name, isEnabled] of Object.entries(setting)) {
      const key = name.replace(/^n/, 'webN') as keyof UserData['preferences'];
      preferences[key] = isEnabled;
    }
    changeUser(context, { preferences });
  },
  'POST /mobile/update-call-quality-survey': ({ enabled }: { enabled: boolean }, context) =>
    changeUser(context, { callQualitySurvey: enabled }),
  'POST /mobile/update-call-noise-cancellation': ({ enabled }: { enabled: boolean }, context) =>
    changeUser(context, { callNoiseCancellationWeb: enabled }),

  'POST /mobile/user/preference/get': (_body, { account }) => account.preferences,
  'POST /mobile/user-preferences/update': ({ preferences }: { preferences: { ICE_MODE: IceMode } }, context) => {
    context.account.preferences = { iceMode: preferences.ICE_MODE };
    changeUser(context, {});
  },

  'GET /mobile/get-user-announcements': (_query, { account }) => ({ announcements: account.announcements }),
  'POST /mobile/confirm-user-announcement': ({ announcement }: { announcement: AnnouncementType }, { account }) => {
    account.announcements = account.announcements.filter((open) => open !== announcement);
  },
};

export const anonymousUserRequests: AnonymousRequests = {
  'GET /json': () => ({
    ip: '192.0.2.1',
    country_code: 'FR',
    country_name: 'France',
    region_code: 'HDF',
    region_name: 'Hauts-de-France',
    city: 'Lille',
    zip_code: '59000',
    time_zone: 'Europe/Paris',
    latitude: 50.63,
    longitude: 3.06,
    metro_code: 0,
  }),

  'POST /web-site/email-unsubscribe': ({ token }: { token: string }, { service }) => {
    if (token === 'expired') throw new Refusal(209, { code: 'expired-token' });
    if (service.unsubscribedTokens.has(token)) throw new Refusal(209, { code: 'used-token' });
    service.unsubscribedTokens.add(token);
  },
};
