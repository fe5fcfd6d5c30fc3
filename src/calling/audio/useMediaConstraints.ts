import { useMemo } from 'react';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { selectCallsCapabilities } from '#core/sip/selectors.ts';
import { useAppStore } from '#core/store/hooks.ts';
import { applyPreferredInputDevice } from './preferredMicrophone.ts';

const { MEDIA_CONSTRAINTS, MEDIA_CONSTRAINTS_ADVANCED } = SIP_CONSTANTS.CONFIGURATIONS;

/** Gives the constraints with which the microphone is opened for a call. */
export function useMediaConstraints(): { getConstraints: () => Promise<MediaStreamConstraints> } {
  const { getState } = useAppStore();
  return useMemo(
    () => ({
      getConstraints() {
        const { isCallsWebRTCAdvancedMediaConstraintsEnabled: isAdvanced } = selectCallsCapabilities(getState());
        return applyPreferredInputDevice(isAdvanced ? MEDIA_CONSTRAINTS_ADVANCED : MEDIA_CONSTRAINTS);
      },
    }),
    [getState],
  );
}
