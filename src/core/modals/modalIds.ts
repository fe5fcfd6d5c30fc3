import type { Weekday } from '#ui/scheduling/scheduling.ts';

/** The dialogs that can lie one above the other. */
export const ModalId = {
  MICROPHONE_PERMISSION: 'MICROPHONE_PERMISSION',
  MULTI_DEVICE_LOGOUT: 'MULTI_DEVICE_LOGOUT',
  CONFIRM_ADDRESS: 'CONFIRM_ADDRESS',
  MFA_LAST_BACKUP_CODE_USED: 'MFA_LAST_BACKUP_CODE_USED',
  USER_ANNOUNCEMENTS: 'USER_ANNOUNCEMENTS',
  EMERGENCY_CALLS_WARNING: 'EMERGENCY_CALLS_WARNING',
  PURCHASE_CREDITS_SUCCESS: 'PURCHASE_CREDITS_SUCCESS',
  CALL_QUALITY_SURVEY: 'CALL_QUALITY_SURVEY',
  NOTIFICATIONS_PREMIUM_OFFER: 'NOTIFICATIONS_PREMIUM_OFFER',
  DIALPAD: 'DIALPAD',
  PURCHASE_CREDITS: 'PURCHASE_CREDITS',
  NEW_THREAD: 'NEW_THREAD',
  USE_CREDITS_FOR_SMS: 'USE_CREDITS_FOR_SMS',
  CATEGORY_SCHEDULING_PAYWALL: 'CATEGORY_SCHEDULING_PAYWALL',
  CATEGORY_SCHEDULING_ANNOUNCEMENT: 'CATEGORY_SCHEDULING_ANNOUNCEMENT',
  CATEGORY_SCHEDULING_PROMO: 'CATEGORY_SCHEDULING_PROMO',
  CATEGORY_SCHEDULING_EDIT: 'CATEGORY_SCHEDULING_EDIT',
  CATEGORY_SCHEDULING_SUMMARY: 'CATEGORY_SCHEDULING_SUMMARY',
  POWER_DIALER_PRE_CALL: 'POWER_DIALER_PRE_CALL',
  POWER_DIALER_WRAP_UP: 'POWER_DIALER_WRAP_UP',
  POWER_DIALER_CALL_DROPPED: 'POWER_DIALER_CALL_DROPPED',
} as const;
export type ModalId = (typeof ModalId)[keyof typeof ModalId];

/** The user cannot dismiss these. They open and close with the phase of a campaign. */
export const POWER_DIALER_MODAL_IDS = [
  ModalId.POWER_DIALER_PRE_CALL,
  ModalId.POWER_DIALER_WRAP_UP,
  ModalId.POWER_DIALER_CALL_DROPPED,
];

/** A span of the week grid; `end` can be `24:00`. */
export type TimetableRange = { groupId: string; day: Weekday; start: string; end: string };

type PropsOfSome = {
  DIALPAD: { prefilledPhoneNumber?: string; isPrefilledPhoneNumberInvalid?: boolean };
  PURCHASE_CREDITS: { notEnoughCreditsForAction?: boolean };
  NEW_THREAD: { phoneNumbers?: { phoneNumber: string; contactId?: string }[]; categoryId?: string };
  USE_CREDITS_FOR_SMS: { categoryId: string };
  CATEGORY_SCHEDULING_PROMO: { categoryId: string };
  CATEGORY_SCHEDULING_EDIT: { categoryId: string; ranges?: TimetableRange[] };
  CATEGORY_SCHEDULING_SUMMARY: { categoryId: string; ranges: TimetableRange[] };
  POWER_DIALER_CALL_DROPPED: { campaignId: string; prospectId: string; phoneNumber: string; categoryId: string };
};

/** What each dialog is shown with. */
export type ModalProps = { [Id in ModalId]: Id extends keyof PropsOfSome ? PropsOfSome[Id] : Record<never, never> };

/** What its opener gets when a dialog closes; nothing when the user dismisses it. */
export type ModalResult<Id extends ModalId> = Id extends 'USE_CREDITS_FOR_SMS' ? boolean : undefined;
