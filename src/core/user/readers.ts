import {
  asBoolean,
  asId,
  asIs,
  asText,
  changesOf,
  dictionaryOf,
  type Fields,
  listOf,
  oneOf,
  recordOf,
  required,
  withDefault,
} from '../readers.ts';
import {
  AccountType,
  CallAnswerMethod,
  type Country,
  type CountryList,
  type PlanChange,
  type UserData,
} from './types.ts';

const readCountry = recordOf<Country>({
  code: required(asId),
  name: withDefault(asText, ''),
  phoneCode: withDefault(asText, ''),
});

export const readCountryList = recordOf<CountryList>({ supported: withDefault(listOf(readCountry), []) });

const readPreferences = recordOf<UserData['preferences']>({
  webNotificationsForCallsEnabled: asBoolean,
  webNotificationsForMessagesEnabled: asBoolean,
  webNotificationsForVoicemailsEnabled: asBoolean,
});

const readCallRecording = recordOf<UserData['callRecording']>({
  acknowledgmentNeeded: withDefault(asBoolean, false),
  enabled: withDefault(asBoolean, false),
});

/** The defaults form the empty user, with which the store starts. */
export const USER_FIELDS: Fields<UserData> = {
  userId: withDefault(asId, ''),
  firstName: withDefault(asText, ''),
  lastName: withDefault(asText, ''),
  email: withDefault(asId, ''),
  nationalCountryIsoCode: withDefault(asId, 'FR'),
  countryIsoCode: withDefault(asId, 'FR'),
  communicationLocale: withDefault(asText, 'EN'),
  callAnswerMethod: withDefault(oneOf(CallAnswerMethod), CallAnswerMethod.VOIP),
  callOutMethod: withDefault(asText, 'VOIP'),
  zelvoCallStatus: withDefault(asText, 'DISABLED'),
  accountType: withDefault(oneOf(AccountType), AccountType.NO_TYPE),
  b2bUser: withDefault(asBoolean, false),
  enableOfflineCalls: withDefault(asBoolean, false),
  hasPassword: withDefault(asBoolean, true),
  offersUnsubscribe: withDefault(asBoolean, true),
  submitReceiptOnLogin: withDefault(asBoolean, true),
  validCelebrity: withDefault(asBoolean, false),
  showEmergencyCallsWarning: withDefault(asBoolean, false),
  showWarmTransferFeatureReleasedNotification: withDefault(asBoolean, false),
  supportPhone: withDefault(asText, ''),
  features: withDefault(dictionaryOf(asIs), {}),
  preferences: withDefault(readPreferences, {}),
  callRecording: withDefault(readCallRecording, { acknowledgmentNeeded: false, enabled: false }),
  allowedCountries: withDefault(readCountryList, { supported: [] }),
  availableCountries: withDefault(readCountryList, { supported: [] }),
  unknownInbox: withDefault(dictionaryOf(asIs), {}),
  callQualitySurvey: asBoolean,
  callNoiseCancellationWeb: asBoolean,
  syncContacts: asBoolean,
};

export const readUserChanges = changesOf(USER_FIELDS);

export const readPlanChange = recordOf<PlanChange>({
  accountType: required(oneOf(AccountType)),
  userFeatures: dictionaryOf(asIs),
});
