import { applyCreditsBalanceUpdate } from '../../billing/credits/operations.ts';
import { handleOutOfCredits } from '../../billing/credits/outOfCredits.ts';
import { initializeCallQualitySurvey } from '../../calls/call-quality-survey/operations.ts';
import { api } from '../../http/api.ts';
import { leaveSession } from '../../session/logout.ts';
import type { AppThunk } from '../../store/types.ts';
import { applyAccountTypeChange } from '../../user/operations.ts';
import { updateUserData } from '../../user/state.ts';
import type { AccountType, UserData } from '../../user/types.ts';
import { readRecord } from './payloads.ts';

export const pubNubMessageHandlerUserChangeUser = (payload: unknown): AppThunk => {
  const changes = readRecord<Partial<UserData>>(payload);
  return (dispatch) => {
    dispatch(updateUserData(changes));
    dispatch(api.util.invalidateTags(['UserPreferences']));
  };
};

export const pubNubMessageHandlerUserChangeUserAccountType = (payload: unknown) =>
  applyAccountTypeChange(readRecord<{ accountType: AccountType; userFeatures: UserData['features'] }>(payload));

/** The service has ended the session already. */
export const pubNubMessageHandlerUserForceLogout = () => leaveSession({ shouldCallLogoutAPI: false });

export const pubNubMessageHandlerCallQualitySurveyOpenPopup = () => initializeCallQualitySurvey();

export const pubNubMessageHandlerCreditsApplied = (payload: unknown) => {
  const { totalCredits, expirationDate = '' } = readRecord<{ totalCredits?: string; expirationDate?: string }>(payload);
  const creditsAmount = Number.parseInt(String(totalCredits), 10);
  if (Number.isNaN(creditsAmount)) throw new Error('The push lacks the balance');
  return applyCreditsBalanceUpdate(creditsAmount, expirationDate);
};

/** Of all notifications only this one concerns the program. */
export const pubNubMessageHandlerOutOfCredits = (payload: unknown) =>
  String(payload).includes('insufficient credits') ? handleOutOfCredits() : undefined;
