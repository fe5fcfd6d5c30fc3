import { mobileApiClient } from '../http/clients.ts';
import { readAnswer } from '../http/readAnswer.ts';
import type { Language } from '../intl.ts';
import { GEO_IP_ORIGIN } from '../settings.ts';
import { readCountryList, readUserChanges } from './readers.ts';

/** The names under which the service keeps what the user wants to be notified of. */
export type NotificationSetting =
  'notificationsForCallsEnabled' | 'notificationsForMessagesEnabled' | 'notificationsForVoicemailsEnabled';

/** The sign-in waits for the lookup, which can do without an answer. */
const GEO_IP_TIMEOUT_MS = 5000;

export const userService = {
  fetchUser: () => readAnswer(readUserChanges, mobileApiClient.get('/get-user')),
  deleteUser: (body: { password: string }) => mobileApiClient.post('/user/delete', body),
  updateEmail: (body: { email: string }) => mobileApiClient.post('/change-user-email', body),
  updateLanguage: (body: { locale: Language }) => mobileApiClient.post('/update-locale', body),
  updateName: (body: { firstName: string; lastName: string }) => mobileApiClient.post('/change-name', body),
  updatePassword: (body: { oldPassword: string; newPassword: string }) =>
    mobileApiClient.post('/change-password', body),

  /** Countries in which numbers can be had. */
  fetchUserAvailableCountries: () => readAnswer(readCountryList, mobileApiClient.get('v2/list-countries-for-numbers')),
  /** Countries that can be called. */
  fetchUserAllowedCountries: () => readAnswer(readCountryList, mobileApiClient.get('v2/list-countries-for-dialer')),

  updateWebNotificationsPreferences: (setting: NotificationSetting, isEnabled: boolean) =>
    mobileApiClient.post('/web-notification-preferences/update', { [setting]: isEnabled }),
  toggleCallQualitySurveyPermission: (body: { enabled: boolean }) =>
    mobileApiClient.post('/update-call-quality-survey', body),
  toggleCallNoiseCancellationStatus: ({ enabled }: { enabled: boolean }) =>
    mobileApiClient.post('/update-call-noise-cancellation', { enabled, deviceType: 'WEB' }),

  /** Where this machine is. Asks an outside service, which must not get the headers of ours. */
  async fetchUserGeoLocation(): Promise<unknown> {
    const response = await fetch(`${GEO_IP_ORIGIN}/json`, { signal: AbortSignal.timeout(GEO_IP_TIMEOUT_MS) });
    return response.json();
  },
};
