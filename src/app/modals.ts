import { lazy } from 'react';
import type { StackableModalRegistry } from '#core/modals/ModalProvider.tsx';

/** The dialogs that a screen or a watcher can open, each loaded when it is first shown: one line for each. */
export const MODAL_REGISTRY: StackableModalRegistry = {
  EMERGENCY_CALLS_WARNING: lazy(() => import('#features/account/ModalsEmergencyCallsWarning.tsx')),
  MFA_LAST_BACKUP_CODE_USED: lazy(() => import('#features/account/MfaLastBackupCodeUsed.tsx')),
  DIALPAD: lazy(() => import('#features/call-screen/ModalsDialpad.tsx')),
  MULTI_DEVICE_LOGOUT: lazy(() => import('#features/account/ModalsMultiDeviceLogout.tsx')),
  MICROPHONE_PERMISSION: lazy(() => import('#features/call-screen/ModalMicrophonePermission.tsx')),
  USER_ANNOUNCEMENTS: lazy(() => import('#features/call-screen/UserAnnouncements.tsx')),
  CALL_QUALITY_SURVEY: lazy(() => import('#features/call-screen/ModalsCallQualitySurvey.tsx')),
};
