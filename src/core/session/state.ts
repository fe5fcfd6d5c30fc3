/*
 * Holds the state of signing in and out, of renewing the auth key and of recovering a password.
 * Thunks and endpoints dispatch the actions built here, the reducer answers with a new state, and
 * the selectors read it. Each operation has a status of its own, so one can be loading while
 * another has failed. No step here checks the order of statuses; that is up to whoever dispatches
 * them.
 */
import { RequestStatus, withStatuses } from '../store/requestStatus.ts';

/**
 * The keys also name the payload fields of the actions, so renaming one changes its action as
 * well.
 */
type AuthenticationStatuses = {
  statusRenewAuthKey: RequestStatus;
  /** Stays at LOADING while a second factor is awaited. */
  statusLogin: RequestStatus;
  /**
   * A log-out that fails sets FAILED and leaves the user signed in.
   */
  statusLogout: RequestStatus;
  statusPasswordRecoveryRequest: RequestStatus;
  /**
   * Tells of the check of the link, which comes before the change of the password and has a status
   * separate from it.
   */
  statusPasswordRecoveryVerify: RequestStatus;
  statusPasswordRecoveryChange: RequestStatus;
};

/**
 * Contains no token: the store knows only how the operations stand, an error code and a count.
 */
export type AuthenticationState = {
  statuses: AuthenticationStatuses;
  /** Why the last login failed, else empty. */
  login: { loginErrorCode: string };
  /** How many backup codes are left, once a login has told. */
  mfa: { unusedRecoveryCodesCount?: number };
};

/**
 * Ties an action type to the one status it sets. With the key 'statusLogin' the action is { type,
 * statusLogin }, and a payload under another status key does not compile.
 */
type StatusAction<Type extends string, Key extends keyof AuthenticationStatuses> = { type: Type } & Pick<
  AuthenticationStatuses,
  Key
>;

/**
 * The type field tells the members apart, so within a case of the reducer only the payload of that
 * action can be read.
 */
export type AuthenticationAction =
  | StatusAction<'AUTHENTICATION_SET_STATUS_RENEW_AUTH_KEY', 'statusRenewAuthKey'>
  | StatusAction<'AUTHENTICATION_SET_STATUS_LOGIN', 'statusLogin'>
  | StatusAction<'AUTHENTICATION_SET_STATUS_LOGOUT', 'statusLogout'>
  | StatusAction<'AUTHENTICATION_SET_STATUS_PASSWORD_RECOVERY_REQUEST', 'statusPasswordRecoveryRequest'>
  | StatusAction<'AUTHENTICATION_SET_STATUS_PASSWORD_RECOVERY_VERIFY', 'statusPasswordRecoveryVerify'>
  | StatusAction<'AUTHENTICATION_SET_STATUS_PASSWORD_RECOVERY_CHANGE', 'statusPasswordRecoveryChange'>
  | { type: 'AUTHENTICATION_SET_LOGIN_ERROR_CODE'; loginErrorCode: string }
  | { type: 'AUTHENTICATION_SET_MFA_UNUSED_RECOVERY_CODES_COUNT'; unusedRecoveryCodesCount: number }
  | { type: 'AUTHENTICATION_REMOVE_MFA_UNUSED_RECOVERY_CODES_COUNT' };

export const setRenewAuthKeyStatus = (statusRenewAuthKey: RequestStatus): AuthenticationAction => ({
  type: 'AUTHENTICATION_SET_STATUS_RENEW_AUTH_KEY',
  statusRenewAuthKey,
});
/**
 * Besides the login itself, a failed verification of the second factor dispatches this, to end the
 * LOADING state.
 */
export const setLoginStatus = (statusLogin: RequestStatus): AuthenticationAction => ({
  type: 'AUTHENTICATION_SET_STATUS_LOGIN',
  statusLogin,
});
export const setLogoutStatus = (statusLogout: RequestStatus): AuthenticationAction => ({
  type: 'AUTHENTICATION_SET_STATUS_LOGOUT',
  statusLogout,
});
export const setPasswordRecoveryRequestStatus = (
  statusPasswordRecoveryRequest: RequestStatus,
): AuthenticationAction => ({
  type: 'AUTHENTICATION_SET_STATUS_PASSWORD_RECOVERY_REQUEST',
  statusPasswordRecoveryRequest,
});
export const setPasswordRecoveryVerifyStatus = (statusPasswordRecoveryVerify: RequestStatus): AuthenticationAction => ({
  type: 'AUTHENTICATION_SET_STATUS_PASSWORD_RECOVERY_VERIFY',
  statusPasswordRecoveryVerify,
});
export const setPasswordRecoveryChangeStatus = (statusPasswordRecoveryChange: RequestStatus): AuthenticationAction => ({
  type: 'AUTHENTICATION_SET_STATUS_PASSWORD_RECOVERY_CHANGE',
  statusPasswordRecoveryChange,
});
/**
 * An empty text clears the code of an earlier failure.
 */
export const setLoginErrorCode = (loginErrorCode: string): AuthenticationAction => ({
  type: 'AUTHENTICATION_SET_LOGIN_ERROR_CODE',
  loginErrorCode,
});
/**
 * Zero is a real count here and means that no codes are left; to make the count unknown, use the
 * removal below.
 */
export const setMfaUnusedRecoveryCodesCount = (unusedRecoveryCodesCount: number): AuthenticationAction => ({
  type: 'AUTHENTICATION_SET_MFA_UNUSED_RECOVERY_CODES_COUNT',
  unusedRecoveryCodesCount,
});
export const removeMfaUnusedRecoveryCodesCount = (): AuthenticationAction => ({
  type: 'AUTHENTICATION_REMOVE_MFA_UNUSED_RECOVERY_CODES_COUNT',
});

/**
 * The count is left out and not set to 0, so that "not told yet" differs from "none left".
 */
const initialState: AuthenticationState = {
  statuses: {
    statusRenewAuthKey: RequestStatus.IDLE,
    statusLogin: RequestStatus.IDLE,
    statusLogout: RequestStatus.IDLE,
    statusPasswordRecoveryRequest: RequestStatus.IDLE,
    statusPasswordRecoveryVerify: RequestStatus.IDLE,
    statusPasswordRecoveryChange: RequestStatus.IDLE,
  },
  login: { loginErrorCode: '' },
  mfa: {},
};

/**
 * Redux calls this with an undefined state at the start, and the default parameter then supplies
 * the initial one. The state passed in is not changed in place by the cases written out here,
 * which copy it.
 */
export function authenticationReducer(state = initialState, action: AuthenticationAction): AuthenticationState {
  switch (action.type) {
    case 'AUTHENTICATION_SET_STATUS_RENEW_AUTH_KEY':
      // Passes just the status that changes; the other operations keep theirs.
      return withStatuses(state, { statusRenewAuthKey: action.statusRenewAuthKey });
    case 'AUTHENTICATION_SET_STATUS_LOGIN':
      return withStatuses(state, { statusLogin: action.statusLogin });
    case 'AUTHENTICATION_SET_STATUS_LOGOUT':
      return withStatuses(state, { statusLogout: action.statusLogout });
    case 'AUTHENTICATION_SET_STATUS_PASSWORD_RECOVERY_REQUEST':
      return withStatuses(state, { statusPasswordRecoveryRequest: action.statusPasswordRecoveryRequest });
    case 'AUTHENTICATION_SET_STATUS_PASSWORD_RECOVERY_VERIFY':
      return withStatuses(state, { statusPasswordRecoveryVerify: action.statusPasswordRecoveryVerify });
    case 'AUTHENTICATION_SET_STATUS_PASSWORD_RECOVERY_CHANGE':
      return withStatuses(state, { statusPasswordRecoveryChange: action.statusPasswordRecoveryChange });
    case 'AUTHENTICATION_SET_LOGIN_ERROR_CODE':
      // Replaces the whole login part, which is enough while the error code is its only field.
      // Another field added there would be lost here.
      return { ...state, login: { loginErrorCode: action.loginErrorCode } };
    case 'AUTHENTICATION_SET_MFA_UNUSED_RECOVERY_CODES_COUNT':
      return { ...state, mfa: { unusedRecoveryCodesCount: action.unusedRecoveryCodesCount } };
    case 'AUTHENTICATION_REMOVE_MFA_UNUSED_RECOVERY_CODES_COUNT':
      // An empty object makes the selector return undefined again, as before the first login.
      return { ...state, mfa: {} };
    // Other actions of the store arrive here too. Returning the same object tells subscribers that
    // nothing has changed.
    default:
      return state;
  }
}
