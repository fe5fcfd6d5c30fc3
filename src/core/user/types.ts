export const AccountType = {
  NO_TYPE: 'NO_TYPE',
  STARTER: 'STARTER',
  PREMIUM: 'PREMIUM',
  ESSENTIAL: 'ESSENTIAL',
  ZIVODUZU_1: 'ZIVODUZU_1',
  ZIVODUZU_2: 'ZIVODUZU_2',
  ZIVODUZU_3: 'ZIVODUZU_3',
} as const;
export type AccountType = (typeof AccountType)[keyof typeof AccountType];

/** How the account answers incoming calls. */
export const CallAnswerMethod = {
  CALLBACK: 'CALLBACK',
  VOIP: 'VOIP',
  OFFLINE: 'OFFLINE',
} as const;
export type CallAnswerMethod = (typeof CallAnswerMethod)[keyof typeof CallAnswerMethod];

export type Country = {
  /** ISO 3166-1 alpha-2. */
  code: string;
  name: string;
  /** The calling code, digits only. */
  phoneCode: string;
};
export type CountryList = { supported: Country[] };

export type WebNotificationPreference =
  'webNotificationsForCallsEnabled' | 'webNotificationsForMessagesEnabled' | 'webNotificationsForVoicemailsEnabled';

/** The signed-in user, as the service knows them. */
export type UserData = {
  userId: string;
  firstName: string;
  lastName: string;
  email: string;
  /** The home country: purchases and prices depend on it. */
  nationalCountryIsoCode: string;
  /** The country in which phone numbers are read. */
  countryIsoCode: string;
  communicationLocale: string;
  callAnswerMethod: CallAnswerMethod;
  callOutMethod: string;
  zelvoCallStatus: string;
  accountType: AccountType;
  /** A business account. */
  b2bUser: boolean;
  enableOfflineCalls: boolean;
  hasPassword: boolean;
  offersUnsubscribe: boolean;
  submitReceiptOnLogin: boolean;
  validCelebrity: boolean;
  showEmergencyCallsWarning: boolean;
  showWarmTransferFeatureReleasedNotification: boolean;
  supportPhone: string;
  features: Record<string, unknown>;
  /** One that is missing counts as off. */
  preferences: Partial<Record<WebNotificationPreference, boolean>>;
  callRecording: { acknowledgmentNeeded: boolean; enabled: boolean };
  /** Countries that can be called. */
  allowedCountries: CountryList;
  /** Countries in which numbers can be had. */
  availableCountries: CountryList;
  unknownInbox: Record<string, unknown>;
  /** The user accepts to be asked about the quality of calls. */
  callQualitySurvey?: boolean;
  callNoiseCancellationWeb?: boolean;
  syncContacts?: boolean;
};

export type PlanChange = { accountType: AccountType; userFeatures?: UserData['features'] };
