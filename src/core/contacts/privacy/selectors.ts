import type { RootState } from '../../store/rootReducer.ts';

export const selectPrivacyState = (state: RootState) => state.privacy;
export const selectPrivacyStatuses = (state: RootState) => state.privacy.statuses;
export const selectBlockedNumbers = (state: RootState) => state.privacy.blockedNumbers;
export const selectIsNumberBlocked = (phoneNumber: string) => (state: RootState) =>
  selectBlockedNumbers(state).includes(phoneNumber);
