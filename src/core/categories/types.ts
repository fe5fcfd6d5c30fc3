import type { ProductSource } from '../billing/plans-and-offers/types.ts';

/** What a switch of a number's card turns on or off. */
export const CategorySwitchTarget = {
  CATEGORY: 'category',
  CALLS: 'calls',
  MESSAGES: 'messages',
  VOICEMAILS: 'voicemails',
} as const;
export type CategorySwitchTarget = (typeof CategorySwitchTarget)[keyof typeof CategorySwitchTarget];

export const PlanStatus = {
  SUBSCRIPTION_ACTIVE: 'SUBSCRIPTION_ACTIVE',
  SUBSCRIPTION_CANCELLED: 'SUBSCRIPTION_CANCELLED',
  PURCHASE_ACTIVE: 'PURCHASE_ACTIVE',
  EXPIRED: 'EXPIRED',
} as const;
export type PlanStatus = (typeof PlanStatus)[keyof typeof PlanStatus];

export const CategoryColorType = {
  COLOR_TYPE_1: 'COLOR_TYPE_1',
  COLOR_TYPE_2: 'COLOR_TYPE_2',
  COLOR_TYPE_3: 'COLOR_TYPE_3',
  COLOR_TYPE_4: 'COLOR_TYPE_4',
  COLOR_TYPE_5: 'COLOR_TYPE_5',
  COLOR_TYPE_6: 'COLOR_TYPE_6',
  COLOR_TYPE_7: 'COLOR_TYPE_7',
  COLOR_TYPE_EXPIRED: 'COLOR_TYPE_EXPIRED',
  COLOR_TYPE_DISABLED: 'COLOR_TYPE_DISABLED',
} as const;
export type CategoryColorType = (typeof CategoryColorType)[keyof typeof CategoryColorType];

export type CategoryColor = { name: CategoryColorType; color: string };

export type VirtualPhoneNumber = {
  /** In international form. */
  number: string;
  countryIsoCode: string;
  /** A landline has none. */
  smsSupported: boolean;
  mmsSupported: boolean;
  /** When the paid period ends. */
  expirationDate?: string;
  planStatus: PlanStatus;
  /** In a free trial for businesses, during which messages stay off. */
  b2bTrial?: boolean;
  /** The user may cancel the subscription. */
  cancellationAllowed?: boolean;
};

/** The next time that the schedule switches the number. */
export type ScheduledSwitch = {
  /** With its UTC offset. */
  at: string;
  action: 'ON' | 'OFF';
};

/** One of the user's numbers. */
export type Category = {
  id: string;
  name: string;
  color: string;
  colorType: CategoryColorType;
  active: boolean;
  callEnabled: boolean;
  messageEnabled: boolean;
  voicemailEnabled: boolean;
  /** Its calls, threads, voicemails and contacts are shown in the lists. */
  isVisible: boolean;
  /** In stealth mode. */
  isPrivate?: boolean;
  subscriptionId?: string;
  source?: ProductSource;
  scheduling?: { enabled: boolean; next?: ScheduledSwitch };
  /** When the user got it. */
  created?: string;
  virtualPhoneNumber: VirtualPhoneNumber;
  /** True while a request for this number runs. It is local state, which the service does not know. */
  isLoading?: boolean;
};

/** What is used of a number's plan; durations are in months. */
export type CategoryStatistics = {
  categoryId: string;
  sms?: number;
  remainingSms?: number;
  /** In minutes. */
  calls?: number;
  remainingCalls?: number;
  date?: string;
  unlimited: boolean;
  planDuration?: number;
  /** Only while a change of the renewal period is pending. */
  nextPlanDuration?: number;
  planStatus?: PlanStatus;
};
