/*
 * Turns a partial answer about the user into a record with the usual values filled in.
 */
import { CallAnswerMethod, type UserData } from '../user/types.ts';

/**
 * Used only as a whole: preferences that came with the answer are kept as they are, even when one
 * of these flags is missing.
 */
const ALL_NOTIFICATIONS = {
  webNotificationsForCallsEnabled: true,
  webNotificationsForMessagesEnabled: true,
  webNotificationsForVoicemailsEnabled: true,
};

/** Fills in what the service leaves out. Throws when nobody can tell whose record it is. */
export function completeUser(answer: Partial<UserData>) {
  const { userId, email, nationalCountryIsoCode = 'FR' } = answer;
  if (!userId || !email) throw new Error('Dev Error: User Response is not valid');
  // The answer is spread first so that the fields below win: national 'BE' with countryIsoCode
  // 'FR' gives 'BE' for both.
  return {
    ...answer,
    userId,
    email,
    b2bUser: answer.b2bUser === true,
    firstName: answer.firstName ?? '',
    lastName: answer.lastName ?? '',
    showEmergencyCallsWarning: Boolean(answer.showEmergencyCallsWarning),
    nationalCountryIsoCode,
    countryIsoCode: nationalCountryIsoCode,
    communicationLocale: answer.communicationLocale ?? 'FR',
    callAnswerMethod: answer.callAnswerMethod ?? CallAnswerMethod.VOIP,
    // Loaded on their own.
    allowedCountries: { supported: [] },
    availableCountries: { supported: [] },
    preferences: answer.preferences ?? ALL_NOTIFICATIONS,
  };
}
