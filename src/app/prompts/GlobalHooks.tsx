import { useEmergencyCallsWarning } from '#core/startup/useEmergencyCallsWarning.ts';
import { useMultiDeviceLogoutGuard } from '#core/user/multi-device/useMultiDeviceLogoutGuard.ts';
import { useCallQualitySurveyPrompt } from '#features/call-screen/useCallQualitySurveyPrompt.ts';
import { useClickToCall } from '#features/call-screen/useClickToCall.ts';
import { useCreditsPurchaseSuccessPrompt } from './useCreditsPurchaseSuccessPrompt.ts';
import { useLastBackupCodePrompt } from './useLastBackupCodePrompt.ts';
import { useMicrophonePermissionPrompt } from './useMicrophonePermissionPrompt.ts';
import { usePostponedPrompts } from './usePostponedPrompts.ts';
import { usePremiumOfferPrompt } from './usePremiumOfferPrompt.ts';
import { useUserAnnouncementsPrompt } from './useUserAnnouncementsPrompt.ts';

/** Opens the dialogs that no screen asks for. They come one after the other. */
export function GlobalHooks() {
  usePostponedPrompts();
  useMultiDeviceLogoutGuard();
  useCallQualitySurveyPrompt();
  useEmergencyCallsWarning();
  useMicrophonePermissionPrompt();
  useLastBackupCodePrompt();
  usePremiumOfferPrompt();
  useClickToCall();
  useCreditsPurchaseSuccessPrompt();
  useUserAnnouncementsPrompt();
  return null;
}
