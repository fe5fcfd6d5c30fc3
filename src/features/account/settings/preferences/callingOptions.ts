import { UserpilotEvent, userpilotClient } from '#core/guidance/userpilotClient.ts';
import {
  setAdvancedMediaConstraintsEnabled,
  setHdCodecEnabled,
  setIncomingRingtoneDisabled,
} from '#core/sip/actions.ts';
import {
  isAdvancedMediaConstraintsEnabled,
  saveAdvancedMediaConstraintsEnabled,
  saveHdCodecEnabled,
  saveIncomingRingtoneDisabled,
} from '#core/sip/capabilities.ts';
import { toggleNoiseCancellation } from '#core/sip/noiseCancellation.ts';
import { selectCallsCapabilities } from '#core/sip/selectors.ts';
import type { AppThunk } from '#core/store/types.ts';

/* An option of this installation is written twice: to the storage for the next start, and to the store for the next call. */

export const switchRingtoneOff =
  (isOff: boolean): AppThunk =>
  (dispatch) => {
    saveIncomingRingtoneDisabled(isOff);
    dispatch(setIncomingRingtoneDisabled(isOff));
  };

export const switchHdCodec =
  (enabled: boolean): AppThunk =>
  (dispatch) => {
    saveHdCodecEnabled(enabled);
    dispatch(setHdCodecEnabled(enabled));
    userpilotClient.track(UserpilotEvent.HD_CALLS_TOGGLED, { enabled });
  };

const storeLegacyNoiseOption =
  (isOn: boolean): AppThunk =>
  (dispatch) => {
    saveAdvancedMediaConstraintsEnabled(isOn);
    dispatch(setAdvancedMediaConstraintsEnabled(isOn));
  };

/** The two kinds of noise reduction exclude each other. The request tells the user of its own failure. */
export const switchNoiseCancellation =
  (isOn: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(toggleNoiseCancellation(isOn));
    if (isOn && isAdvancedMediaConstraintsEnabled()) dispatch(storeLegacyNoiseOption(false));
  };

export const switchLegacyNoiseOption =
  (isOn: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isOn && selectCallsCapabilities(getState()).isCallsNoiseSuppressionEnabled)
      await dispatch(toggleNoiseCancellation(false));
    dispatch(storeLegacyNoiseOption(isOn));
  };
