/*
 * Gives access to the authentication part of the store; the selectors return stored values and
 * build no new objects, so results stay identical while the state does.
 */
import type { RootState } from '../store/rootReducer.ts';

export const selectAuthentication = (state: RootState) => state.authentication;
export const selectAuthenticationStatuses = (state: RootState) => state.authentication.statuses;
export const selectAuthenticationLogin = (state: RootState) => state.authentication.login;
export const selectAuthenticationMfa = (state: RootState) => state.authentication.mfa;
/** The count is `undefined` until a login has reported it. */
export const selectMfaUnusedRecoveryCodesCount = (state: RootState) =>
  state.authentication.mfa.unusedRecoveryCodesCount;
