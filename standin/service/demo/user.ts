/*
 * Holds the demo user, the announcements and a list of devices as plain data. `createUser` takes
 * the place of the account, counted from 0, and uses it only for the id: place 0 gives "user-1".
 * The other fields are the same for each account. There, `satisfies` checks the fields against
 * `UserData`, while the cast promises callers just the four named ones and leaves the rest
 * optional.
 */
import type { AnnouncementType } from '#core/user/announcementsApi.ts';
import type { ListedDevice } from '#core/user/multi-device/types.ts';
import type { UserData } from '#core/user/types.ts';

/** The user works at a joinery with a workshop in London. */
export const createUser = (accountPlace: number) =>
  ({
    userId: `user-${accountPlace + 1}`,
    email: 'demo@zelvo.example',
    firstName: 'Camille',
    lastName: 'Moreau',
    b2bUser: true,
    accountType: 'ZIVODUZU_3',
    nationalCountryIsoCode: 'FR',
    communicationLocale: 'EN',
    callQualitySurvey: true,
    callNoiseCancellationWeb: false,
    callRecording: { acknowledgmentNeeded: false, enabled: true },
    hasPassword: true,
    preferences: {
      webNotificationsForCallsEnabled: true,
      webNotificationsForMessagesEnabled: true,
      webNotificationsForVoicemailsEnabled: true,
    },
  }) satisfies Partial<UserData> as Partial<UserData> & Pick<UserData, 'userId' | 'email' | 'firstName' | 'lastName'>;

export const ANNOUNCEMENTS: AnnouncementType[] = [
  'ANNOUNCEMENT_CATEGORY_SCHEDULING_PROMO',
  'ANNOUNCEMENT_CATEGORY_SCHEDULING',
  'ANNOUNCEMENT_NOISE_CANCELLATION',
];

/**
 * Shared by all the devices below, so a change here moves every one of them.
 */
const timeZone = 'Europe/Paris';
/**
 * Four devices are logged in and "phone-2" is not, so a list shows both states.
 */
export const OTHER_DEVICES: ListedDevice[] = [
  { deviceId: 'phone-1', name: 'Téléphone de Camille', os: 'Android 15', hardware: 'Phone', timeZone, loggedIn: true },
  {
    deviceId: 'tablet-1',
    name: 'Tablette de l’atelier',
    os: 'Android 14',
    hardware: 'Tablet',
    timeZone,
    loggedIn: true,
  },
  { deviceId: 'computer-1', name: 'Front desk', os: 'Windows 11', hardware: 'Chrome 141', timeZone, loggedIn: true },
  { deviceId: 'computer-2', name: 'London workshop', os: 'Mac OS 15', hardware: 'Safari 18', timeZone, loggedIn: true },
  { deviceId: 'phone-2', name: 'Ancien téléphone', os: 'Android 11', hardware: 'Phone', timeZone, loggedIn: false },
];
