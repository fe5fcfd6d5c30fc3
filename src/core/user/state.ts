/*
 * Keeps the signed-in user's data, the language and the progress of each update, and changes them
 * in a reducer without side effects. Actions that carry user data are merged into the data through
 * withData, and those that carry a status change a single entry through withStatuses. Country
 * lists pass through sortCountries before they are stored. The first state takes its data from the
 * defaults of USER_FIELDS and its language from the localization service.
 */
import type { Language } from '../intl.ts';
import { defaultsOf } from '../readers.ts';
import { RequestStatus, withStatuses } from '../store/requestStatus.ts';
import { sortCountries } from './countries.ts';
import { localizationService } from './localizationService.ts';
import { USER_FIELDS } from './readers.ts';
import type { CountryList, UserData, WebNotificationPreference } from './types.ts';

/**
 * One entry for each update that is tracked by itself, so that a running name change does not show
 * up as a running password change. A name added here also needs a start value in
 * createInitialState.
 */
type UserStatus =
  | 'updateLanguage'
  | 'updateName'
  | 'updateEmail'
  | 'updatePassword'
  | 'updateIncomingCallNotification'
  | 'updateNewMessageNotification'
  | 'updateNewVoicemailNotification';

export type UserState = {
  data: UserData;
  /**
   * Kept beside the data and not in it, so merging a user answer into the data leaves the language
   * alone.
   */
  language: Language;
  statuses: Record<UserStatus, RequestStatus>;
};

export type UserAction =
  | { type: 'USER_SET'; user: Partial<UserData> }
  | { type: 'USER_UPDATE'; user: Partial<UserData> }
  | {
      type: 'USER_SET_ACCOUNT_TYPE_AND_FEATURES';
      accountType: UserData['accountType'];
      features: UserData['features'];
    }
  | { type: 'USER_SET_ALLOWED_COUNTRIES'; countries: Partial<CountryList> }
  | { type: 'USER_SET_AVAILABLE_COUNTRIES'; countries: Partial<CountryList> }
  | { type: 'USER_SET_LANGUAGE'; language: Language }
  | { type: 'USER_SET_UPDATE_LANGUAGE_STATUS'; status: RequestStatus }
  | { type: 'USER_SET_UPDATE_NAME_STATUS'; status: RequestStatus }
  | { type: 'USER_SET_UPDATE_EMAIL_STATUS'; status: RequestStatus }
  | { type: 'USER_SET_UPDATE_PASSWORD_STATUS'; status: RequestStatus }
  | { type: 'USER_SET_BROWSER_NOTIFICATIONS_PREFERENCES'; preferences: UserData['preferences'] }
  | {
      type: 'USER_SET_UPDATE_BROWSER_NOTIFICATIONS_PREFERENCES_STATUS';
      status: RequestStatus;
      /**
       * Names the preference and not the status; the reducer finds the matching status in
       * NOTIFICATION_STATUSES.
       */
      preference: WebNotificationPreference;
    };

export const setUser = (user: Partial<UserData>): UserAction => ({ type: 'USER_SET', user });
export const updateUserData = (user: Partial<UserData>): UserAction => ({ type: 'USER_UPDATE', user });
export const setAccountTypeAndFeatures = (
  accountType: UserData['accountType'],
  features: UserData['features'],
): UserAction => ({ type: 'USER_SET_ACCOUNT_TYPE_AND_FEATURES', accountType, features });
export const setAllowedCountries = (countries: Partial<CountryList>): UserAction => ({
  type: 'USER_SET_ALLOWED_COUNTRIES',
  countries,
});
export const setAvailableCountries = (countries: Partial<CountryList>): UserAction => ({
  type: 'USER_SET_AVAILABLE_COUNTRIES',
  countries,
});
export const setLanguage = (language: Language): UserAction => ({ type: 'USER_SET_LANGUAGE', language });
export const setUpdateLanguageStatus = (status: RequestStatus): UserAction => ({
  type: 'USER_SET_UPDATE_LANGUAGE_STATUS',
  status,
});
export const setUpdateNameStatus = (status: RequestStatus): UserAction => ({
  type: 'USER_SET_UPDATE_NAME_STATUS',
  status,
});
export const setUpdatePasswordStatus = (status: RequestStatus): UserAction => ({
  type: 'USER_SET_UPDATE_PASSWORD_STATUS',
  status,
});
/**
 * May hold only the preferences that changed, since the reducer merges them into the stored ones.
 */
export const setNotificationPreferences = (preferences: UserData['preferences']): UserAction => ({
  type: 'USER_SET_BROWSER_NOTIFICATIONS_PREFERENCES',
  preferences,
});
export const setUpdateNotificationPreferenceStatus = (
  preference: WebNotificationPreference,
  status: RequestStatus,
): UserAction => ({ type: 'USER_SET_UPDATE_BROWSER_NOTIFICATIONS_PREFERENCES_STATUS', preference, status });

/**
 * Leads from a preference to the status of its update. The Record type makes the compiler ask for
 * an entry here whenever a preference is added to the union.
 */
const NOTIFICATION_STATUSES: Record<WebNotificationPreference, UserStatus> = {
  webNotificationsForCallsEnabled: 'updateIncomingCallNotification',
  webNotificationsForMessagesEnabled: 'updateNewMessageNotification',
  webNotificationsForVoicemailsEnabled: 'updateNewVoicemailNotification',
};

/** Built anew each time, so that after a reset the language is read again. */
const createInitialState = (): UserState => ({
  data: defaultsOf(USER_FIELDS),
  language: localizationService.getLocale(),
  statuses: {
    updateLanguage: RequestStatus.IDLE,
    updateName: RequestStatus.IDLE,
    updateEmail: RequestStatus.IDLE,
    updatePassword: RequestStatus.IDLE,
    updateIncomingCallNotification: RequestStatus.IDLE,
    updateNewMessageNotification: RequestStatus.IDLE,
    updateNewVoicemailNotification: RequestStatus.IDLE,
  },
});

/**
 * The merge is one level deep: fields missing from the change stay, but a nested object in it,
 * such as callRecording, replaces the stored one whole. A field that is present with the value
 * undefined overwrites what was there.
 */
const withData = (state: UserState, data: Partial<UserData>): UserState => ({
  ...state,
  data: { ...state.data, ...data },
});

/**
 * The default is evaluated only when the state is undefined, so the language is read at the first
 * run or after a reset and not when the module loads.
 */
export function userReducer(state = createInitialState(), action: UserAction): UserState {
  switch (action.type) {
    // Both types merge. With { firstName: 'Ann' } the stored e-mail and all other fields remain,
    // so neither action empties the data.
    case 'USER_SET':
    case 'USER_UPDATE':
      return withData(state, action.user);
    case 'USER_SET_ACCOUNT_TYPE_AND_FEATURES':
      // The features are replaced as a whole, so one that is absent from the new set does not
      // linger from the previous account type.
      return withData(state, { accountType: action.accountType, features: action.features });
    case 'USER_SET_ALLOWED_COUNTRIES':
      // The sorted list takes the place of the old one; countries that are no longer in the
      // payload are gone.
      return withData(state, { allowedCountries: sortCountries(action.countries) });
    case 'USER_SET_AVAILABLE_COUNTRIES':
      return withData(state, { availableCountries: sortCountries(action.countries) });
    case 'USER_SET_LANGUAGE':
      return { ...state, language: action.language };
    case 'USER_SET_UPDATE_LANGUAGE_STATUS':
      return withStatuses(state, { updateLanguage: action.status });
    case 'USER_SET_UPDATE_NAME_STATUS':
      return withStatuses(state, { updateName: action.status });
    case 'USER_SET_UPDATE_EMAIL_STATUS':
      return withStatuses(state, { updateEmail: action.status });
    case 'USER_SET_UPDATE_PASSWORD_STATUS':
      return withStatuses(state, { updatePassword: action.status });
    case 'USER_SET_BROWSER_NOTIFICATIONS_PREFERENCES':
      // withData would replace the preferences whole, so they are merged here first. Stored calls
      // = true and a change of messages = false give an object with both.
      return withData(state, { preferences: { ...state.data.preferences, ...action.preferences } });
    case 'USER_SET_UPDATE_BROWSER_NOTIFICATIONS_PREFERENCES_STATUS': {
      const key = NOTIFICATION_STATUSES[action.preference];
      // A name that is not in the table at run time gives undefined, and without this check the
      // status would be written under the key "undefined".
      return key ? withStatuses(state, { [key]: action.status }) : state;
    }
    // Handing back the same reference shows subscribers that nothing in this slice has changed.
    default:
      return state;
  }
}
