import { useEmergencyCallsWarning } from '#core/startup/useEmergencyCallsWarning.ts';
import { useMultiDeviceLogoutGuard } from '#core/user/multiDevice/useMultiDeviceLogoutGuard.ts';
import { useClickToCall } from '#features/call-screen/useClickToCall.ts';
import { useLastBackupCodePrompt } from './useLastBackupCodePrompt.ts';

/** Opens the dialogs that no screen asks for. */
export function GlobalHooks() {
  useMultiDeviceLogoutGuard();
  useEmergencyCallsWarning();
  useClickToCall();
  useLastBackupCodePrompt();
  return null;
}
