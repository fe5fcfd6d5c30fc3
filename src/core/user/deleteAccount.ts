/*
 * Asks the service to delete the account, and depending on the answer either explains the failure
 * or reports the deletion to analytics and ends the local session. Errors of the request are
 * handled here and not passed on, so the returned promise also resolves after a refusal.
 */
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { AnalyticsEvent } from '../analytics/events.ts';
import { buildDataLayerVariables } from '../analytics/pageVariables.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { normalizeApiError } from '../http/errors.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { repeatIfLost } from '../http/lostAnswer.ts';
import { translate } from '../intl.ts';
import { leaveSession } from '../session/logout.ts';
import type { AppThunk } from '../store/types.ts';

type AccountDeletion = {
  password: string;
  /** What a wrong password is answered with. */
  errorNotification: string;
  /**
   * Goes to analytics only; the service receives just the password.
   */
  deletionReasonId: string;
};

/** Deletes the account and signs out. A failure shows a toast, and the user stays signed in. */
export const deleteAccount =
  ({ password, errorNotification, deletionReasonId }: AccountDeletion): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { analyticsService, userService }) => {
    try {
      await repeatIfLost(() => userService.deleteUser({ password }));
    } catch (error) {
      // Normalizing comes first, so that the code is compared in one form whatever was thrown.
      if (normalizeApiError(error).errorCode === API_ERROR_CODES.MFA.PASSWORD_INVALID) {
        const heading = translate('Notifications.Toast.title_error');
        showErrorToast({ heading, message: errorNotification });
      } else {
        handleApiError({ error });
      }
      // Without this return, a refused deletion would be reported as done and would sign the user
      // out.
      return;
    }
    analyticsService.pushToDataLayer({
      event: AnalyticsEvent.USER_ACCOUNT_DELETED,
      variables: { user_account_deletion_reason: deletionReasonId },
    });
    analyticsService.pushToDataLayer({
      event: AnalyticsEvent.FUNNEL_ANALYTICS_ACCOUNT_DELETE,
      variables: buildDataLayerVariables(),
    });
    // The account no longer exists at this point, so the session is ended without the logout
    // request.
    await dispatch(leaveSession({ shouldCallLogoutAPI: false }));
  };
