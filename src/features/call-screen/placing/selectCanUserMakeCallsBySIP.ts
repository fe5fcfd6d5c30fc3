import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import { selectIsActiveTab } from '#core/interface/browser-tabs/selectors.ts';
import { selectCanUserMakeCalls } from '#core/sip/selectors.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { selectUserCapabilities } from '#core/user/capabilities.ts';

/** Whether the account, the calls under way, this window and the microphone let the user call right now. */
export const selectCanUserMakeCallsBySIP = (state: RootState): boolean =>
  selectUserCapabilities(state).canUserMakeCalls &&
  selectCanUserMakeCalls(state).canUserMakeCallsBySIPStates &&
  selectIsActiveTab(state) &&
  selectMicrophonePermission(state) === 'granted';
