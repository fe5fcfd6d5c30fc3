import { useEmergencyCallsWarning } from '#core/startup/useEmergencyCallsWarning.ts';

/** Opens the dialogs that no screen asks for. */
export function GlobalHooks() {
  useEmergencyCallsWarning();
  return null;
}
