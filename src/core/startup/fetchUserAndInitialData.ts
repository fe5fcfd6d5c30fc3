import { AnalyticsEvent } from '../analytics/events.ts';
import { pushUserDataLayerVariables, storeFunnelAnalyticsUser } from '../analytics/operations.ts';
import { kycApi } from '../categories/kycApi.ts';
import { loadCategories } from '../categories/operations.ts';
import { loadCategorySchedules } from '../categories/schedulingApi.ts';
import { selectCategories } from '../categories/selectors.ts';
import { loadActiveIntegrations } from '../contacts/integrations/operations.ts';
import { loadBlockedNumbers } from '../contacts/privacy/operations.ts';
import { getSessionSignal } from '../http/requestSteps.ts';
import { loadPhoneNumberTables } from '../phone/phoneNumbers.ts';
import { deletePendingPushes, passOverOldPushes } from '../push/history.ts';
import { setLoginErrorCode } from '../session/state.ts';
import { setNoiseSuppressionEnabled } from '../sip/actions.ts';
import { startNextCall } from '../sip/incomingCall.ts';
import { renewSipInstanceId } from '../sip/instanceId.ts';
import type { AppThunk } from '../store/types.ts';
import { loadDevices } from '../user/multi-device/operations.ts';
import { loadAllowedCountries, loadAvailableCountries } from '../user/operations.ts';
import { preferencesApi } from '../user/preferencesApi.ts';
import { setUser } from '../user/state.ts';
import { loadUserGeoInfo } from '../user/user-geo-info/operations.ts';
import { completeUser } from './completeUser.ts';

/** Earlier pushes are skipped, since the data that is loaded now already has their changes. */
const skipOldPushes = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(passOverOldPushes());
  await dispatch(deletePendingPushes());
};

/** All that must be there before the first page shows. The first failure reaches the caller. */
const loadInitialData = (): AppThunk<Promise<unknown>> => (dispatch) =>
  Promise.all([
    dispatch(loadUserGeoInfo()),
    dispatch(loadAllowedCountries()),
    dispatch(loadAvailableCountries()),
    // The program can do without the preferences, so their failure does not matter here.
    dispatch(preferencesApi.endpoints.getPreferences.initiate()),
    dispatch(kycApi.endpoints.getKycStatusData.initiate()).unwrap(),
    dispatch(loadDevices()),
    dispatch(loadBlockedNumbers()),
    dispatch(loadActiveIntegrations()),
    dispatch(skipOldPushes()),
    dispatch(loadCategories()),
    dispatch(storeFunnelAnalyticsUser()),
  ]);

/** Makes the program ready for the signed-in user. A failure reaches the caller; what was loaded by then stays. */
export const fetchUserAndInitialData =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { sentryService, userService }) => {
    const session = getSessionSignal();
    try {
      renewSipInstanceId();
      const [fetchedUser] = await Promise.all([userService.fetchUser(), loadPhoneNumberTables()]);
      session.throwIfAborted();
      const user = completeUser(fetchedUser);
      sentryService.setUser(user.userId);
      dispatch(setUser(user));
      await dispatch(loadInitialData());
      // Not every request is cancelled when its session ends.
      session.throwIfAborted();
      dispatch(startNextCall());
      dispatch(loadCategorySchedules(selectCategories(getState())));
      dispatch(pushUserDataLayerVariables(AnalyticsEvent.INIT_USER));
      dispatch(setNoiseSuppressionEnabled(Boolean(user.callNoiseCancellationWeb)));
    } catch (error) {
      if (!session.aborted) dispatch(setLoginErrorCode('500'));
      throw error;
    }
  };
