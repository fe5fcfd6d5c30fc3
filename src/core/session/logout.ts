import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { AnalyticsEvent } from '../analytics/events.ts';
import { clearFunnelAnalyticsData } from '../analytics/funnelData.ts';
import { buildDataLayerVariables } from '../analytics/pageVariables.ts';
import { SESSION_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { repeatIfLost } from '../http/lostAnswer.ts';
import { isSessionLost } from '../http/lostSession.ts';
import { cancelAllRequests } from '../http/requestSteps.ts';
import { removeSessionKeys } from '../http/resetSession.ts';
import { closeAllModals } from '../modals/modalStackStore.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import { resetStore } from '../store/reset.ts';
import type { AppThunk } from '../store/types.ts';
import { setLogoutStatus } from './state.ts';

type LogoutOptions = {
  /** False when the service has ended the session already. */
  shouldCallLogoutAPI?: boolean;
};

/** What belongs to a login that has begun rather than to the user who leaves. */
const LOGIN_KEYS: string[] = [
  SESSION_STORAGE_KEYS.MFA_SESSION_TOKEN,
  SESSION_STORAGE_KEYS.MFA_AVAILABLE_METHODS,
  SESSION_STORAGE_KEYS.MFA_DEVICE_INFO,
  SESSION_STORAGE_KEYS.MFA_RESEND_CODE_TIMESTAMP,
  SESSION_STORAGE_KEYS.LOGIN_REDIRECT_NAVIGATION,
  SESSION_STORAGE_KEYS.NAVIGATION_SOURCE,
];

/** Removes all that this window keeps of a user, such as a purchase under way, missed calls and unsaved notes. */
export function removeWindowKeys(): void {
  const keys = Array.from({ length: sessionStorage.length }, (_, index) => sessionStorage.key(index) ?? '');
  for (const key of keys) if (!LOGIN_KEYS.includes(key)) sessionStorage.removeItem(key);
}

/**
 * Ends the session, but leaves the store as it is, for a caller who loads the page anew. When the service does not
 * answer, the user stays signed in, and the failure reaches the caller.
 */
export const logoutUser =
  ({ shouldCallLogoutAPI = true }: LogoutOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { analyticsService, authService, sentryService }) => {
    dispatch(setLogoutStatus(RequestStatus.LOADING));
    try {
      if (shouldCallLogoutAPI) await repeatIfLost(authService.logout);
    } catch (error) {
      dispatch(setLogoutStatus(RequestStatus.FAILED));
      throw error;
    }
    removeSessionKeys();
    removeWindowKeys();
    sentryService.setUser();
    // The event still needs the user's data, so that is cleared afterwards.
    analyticsService.pushToDataLayer({
      event: AnalyticsEvent.FUNNEL_ANALYTICS_LOG_OUT,
      variables: buildDataLayerVariables(),
    });
    clearFunnelAnalyticsData();
    dispatch(setLogoutStatus(RequestStatus.SUCCEEDED));
  };

/**
 * Cancels the account's requests and dialogs before the store is reset, since their callers may still write into it.
 */
export async function endAccountWork(): Promise<void> {
  cancelAllRequests();
  closeAllModals();
  // A toast can name a number or a contact.
  toastNotifications.reset();
  await new Promise((resolve) => setTimeout(resolve));
}

/** Removes an account's data from the storages and the store. The session keys stay. */
export const clearAccountData = (): AppThunk => (dispatch) => {
  removeWindowKeys();
  clearFunnelAnalyticsData();
  dispatch(resetStore());
};

/** Forgets all that is known of an account, and what is still on its way. */
export const forgetAccount = (): AppThunk<Promise<void>> => async (dispatch) => {
  await endAccountWork();
  dispatch(clearAccountData());
};

/** Ends the session where the page stays: whoever signs in next finds nothing of it, not even a late answer. */
export const leaveSession =
  (options?: LogoutOptions): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(logoutUser(options));
    } catch (error) {
      // A session that is over needs no log-out, and the page loads anew as soon as its call has ended here.
      if (!isSessionLost()) throw error;
    }
    await dispatch(forgetAccount());
  };

/** The user signs out. A failure shows a toast, and the user stays. */
export const logoutAndResetStore = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(leaveSession()).catch((error) => void handleApiError({ error }));
