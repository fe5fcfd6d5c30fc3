import { applyCreditsBalanceUpdate } from '../../billing/credits/operations.ts';
import { handleOutOfCredits } from '../../billing/credits/outOfCredits.ts';
import { readBalance } from '../../billing/credits/readBalance.ts';
import { initializeCallQualitySurvey } from '../../calls/call-quality-survey/operations.ts';
import { api } from '../../http/api.ts';
import { leaveSession } from '../../session/logout.ts';
import { setNoiseSuppressionEnabled } from '../../sip/actions.ts';
import type { AppThunk } from '../../store/types.ts';
import { applyAccountTypeChange } from '../../user/operations.ts';
import { readPlanChange, readUserChanges } from '../../user/readers.ts';
import { updateUserData } from '../../user/state.ts';
import { readPayload } from './payloads.ts';

export const pubNubMessageHandlerUserChangeUser = (payload: unknown): AppThunk => {
  const changes = readPayload(readUserChanges, payload);
  return (dispatch) => {
    dispatch(updateUserData(changes));
    const { callNoiseCancellationWeb: isNoiseSuppressed } = changes;
    if (isNoiseSuppressed !== undefined) dispatch(setNoiseSuppressionEnabled(isNoiseSuppressed));
    dispatch(api.util.invalidateTags(['UserPreferences']));
  };
};

export const pubNubMessageHandlerUserChangeUserAccountType = (payload: unknown) =>
  applyAccountTypeChange(readPayload(readPlanChange, payload));

/** The service has ended the session already. */
export const pubNubMessageHandlerUserForceLogout = () => leaveSession({ shouldCallLogoutAPI: false });

export const pubNubMessageHandlerCallQualitySurveyOpenPopup = () => initializeCallQualitySurvey();

export const pubNubMessageHandlerCreditsApplied = (payload: unknown) => {
  const { totalCredits, expirationDate = '' } = readPayload(readBalance, payload);
  return applyCreditsBalanceUpdate(totalCredits, expirationDate);
};

/** Handles the one kind of notification that concerns this program: the credits have run out. */
export const pubNubMessageHandlerOutOfCredits = (payload: unknown) =>
  String(payload).includes('insufficient credits') ? handleOutOfCredits() : undefined;
