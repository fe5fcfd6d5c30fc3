import { lazy } from 'react';
import type { StackableModalRegistry } from '#core/modals/ModalProvider.tsx';

/** The dialogs that a screen or a watcher can open, each loaded when it is first shown: one line for each. */
export const MODAL_REGISTRY: Required<StackableModalRegistry> = {
  EMERGENCY_CALLS_WARNING: lazy(() => import('#features/account/ModalsEmergencyCallsWarning.tsx')),
  MFA_LAST_BACKUP_CODE_USED: lazy(() => import('#features/account/MfaLastBackupCodeUsed.tsx')),
  DIALPAD: lazy(() => import('#features/call-screen/ModalsDialpad.tsx')),
  MULTI_DEVICE_LOGOUT: lazy(() => import('#features/account/ModalsMultiDeviceLogout.tsx')),
  MICROPHONE_PERMISSION: lazy(() => import('#features/call-screen/ModalMicrophonePermission.tsx')),
  USER_ANNOUNCEMENTS: lazy(() => import('#features/call-screen/UserAnnouncements.tsx')),
  CALL_QUALITY_SURVEY: lazy(() => import('#features/call-screen/ModalsCallQualitySurvey.tsx')),
  NEW_THREAD: lazy(() => import('#features/communications/ModalsNewThread.tsx')),
  USE_CREDITS_FOR_SMS: lazy(() => import('#features/communications/ModalsUseCreditsForSms.tsx')),
  CONFIRM_ADDRESS: lazy(() => import('#features/numbers-and-purchases/ModalConfirmAddress.tsx')),
  CATEGORY_SCHEDULING_ANNOUNCEMENT: lazy(
    () => import('#features/numbers-and-purchases/ModalCategorySchedulingAnnouncement.tsx'),
  ),
  CATEGORY_SCHEDULING_PROMO: lazy(() => import('#features/numbers-and-purchases/ModalCategorySchedulingPromo.tsx')),
  CATEGORY_SCHEDULING_PAYWALL: lazy(() => import('#features/numbers-and-purchases/ModalCategorySchedulingPaywall.tsx')),
  CATEGORY_SCHEDULING_EDIT: lazy(() => import('#features/numbers-and-purchases/ModalCategorySchedulingEdit.tsx')),
  CATEGORY_SCHEDULING_SUMMARY: lazy(() => import('#features/numbers-and-purchases/ModalCategorySchedulingSummary.tsx')),
  NOTIFICATIONS_PREMIUM_OFFER: lazy(() => import('#features/numbers-and-purchases/ModalsPremiumOffer.tsx')),
  PURCHASE_CREDITS: lazy(() => import('#features/numbers-and-purchases/ModalsPurchaseCredits.tsx')),
  PURCHASE_CREDITS_SUCCESS: lazy(() => import('#features/numbers-and-purchases/ModalsPurchaseCreditsSuccess.tsx')),
  POWER_DIALER_PRE_CALL: lazy(() => import('#features/sales-tools/PreCallPopup.tsx')),
  POWER_DIALER_WRAP_UP: lazy(() => import('#features/sales-tools/WrapUpPopup.tsx')),
  POWER_DIALER_CALL_DROPPED: lazy(() => import('#features/sales-tools/CallDroppedPopup.tsx')),
};
