/*
 * Reads the user slice of the store for the rest of the app. Plain selectors hand out stored
 * fields as they are, while those made with createSelector derive new values from the results of
 * other selectors. The country selectors build on each other: a stored list and the language go
 * into translateCountries, and the national country is then looked up in the translated list of
 * callable countries.
 */
import { createSelector } from '../sessionMemo.ts';
import type { RootState } from '../store/rootReducer.ts';
import { translateCountries } from './countries.ts';

export const selectUserState = (state: RootState) => state.user;
export const selectUserData = (state: RootState) => state.user.data;
export const selectUserLanguage = (state: RootState) => state.user.language;
export const selectUserStatuses = (state: RootState) => state.user.statuses;

export const selectUserId = (state: RootState) => state.user.data.userId;
export const selectUserEmail = (state: RootState) => state.user.data.email;
/**
 * The result is a new object, so a plain selector would give a different reference at each call,
 * even with the same two names.
 */
export const selectUserNames = createSelector(
  [(state: RootState) => state.user.data.firstName, (state: RootState) => state.user.data.lastName],
  (firstName, lastName) => ({ firstName, lastName }),
);

export const selectUserCountryIsoCode = (state: RootState) => state.user.data.countryIsoCode;
export const selectNationalCountryIsoCode = (state: RootState) => state.user.data.nationalCountryIsoCode;
/** The countries that can be called. */
export const selectAllowedCountries = createSelector(
  [(state: RootState) => state.user.data.allowedCountries, selectUserLanguage],
  translateCountries,
);
/** The countries in which numbers can be had. */
export const selectAvailableCountries = createSelector(
  [(state: RootState) => state.user.data.availableCountries, selectUserLanguage],
  translateCountries,
);
/**
 * Codes are compared without regard to case, so "fr" finds "FR". The result is undefined when the
 * national country is not in the list of callable countries, for example while that list is empty.
 */
export const selectNationalCountry = createSelector(
  [selectAllowedCountries, selectNationalCountryIsoCode],
  (countries, isoCode) => countries.find(({ code }) => code.toUpperCase() === isoCode.toUpperCase()),
);

const selectUserPreferences = (state: RootState) => state.user.data.preferences;
/**
 * A preference that was never stored is undefined, which Boolean turns into false.
 */
export const selectWebNotificationsForCallsEnabled = (state: RootState) =>
  Boolean(selectUserPreferences(state).webNotificationsForCallsEnabled);
export const selectWebNotificationsForMessagesEnabled = (state: RootState) =>
  Boolean(selectUserPreferences(state).webNotificationsForMessagesEnabled);
export const selectWebNotificationsForVoicemailsEnabled = (state: RootState) =>
  Boolean(selectUserPreferences(state).webNotificationsForVoicemailsEnabled);

export const selectUpdateIncomingCallNotificationStatus = (state: RootState) =>
  state.user.statuses.updateIncomingCallNotification;
export const selectUpdateNewMessageNotificationStatus = (state: RootState) =>
  state.user.statuses.updateNewMessageNotification;
export const selectUpdateNewVoicemailNotificationStatus = (state: RootState) =>
  state.user.statuses.updateNewVoicemailNotification;

/**
 * The field is optional in the user data, so a missing one reads as false.
 */
export const selectCallQualitySurveyEnabled = (state: RootState) => Boolean(state.user.data.callQualitySurvey);
export const selectCallRecordingEnabled = (state: RootState) => Boolean(state.user.data.callRecording.enabled);
