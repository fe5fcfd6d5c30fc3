import { AnalyticsEvent } from '../analytics/events.ts';
import { setPremiumSubmitStatus } from '../billing/plans-and-offers/state.ts';
import { loadUserOffer } from '../billing/plans-and-offers/userOffer.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { awaitChange } from '../http/lostAnswer.ts';
import { PremiumOfferType, setNotificationsModal } from '../interface/notifications-modal/state.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { isSameValue } from '../values.ts';
import { selectCallQualitySurveyEnabled, selectUserData, selectUserNames } from './selectors.ts';
import type { NotificationSetting } from './service.ts';
import {
  setAccountTypeAndFeatures,
  setAllowedCountries,
  setAvailableCountries,
  setNotificationPreferences,
  setUpdateNameStatus,
  setUpdateNotificationPreferenceStatus,
  setUpdatePasswordStatus,
  updateUserData,
} from './state.ts';
import { AccountType, type PlanChange, type UserData, type WebNotificationPreference } from './types.ts';

/** Loads the countries that can be called. A failure reaches the caller. */
export const loadAllowedCountries =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { userService }) => {
    dispatch(setAllowedCountries(await userService.fetchUserAllowedCountries()));
  };

/** Loads the countries in which numbers can be had. A failure reaches the caller. */
export const loadAvailableCountries =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { userService }) => {
    dispatch(setAvailableCountries(await userService.fetchUserAvailableCountries()));
  };

/** A failure reaches the caller, who tells the user. */
export const changeName =
  (names: Pick<UserData, 'firstName' | 'lastName'>): AppThunk<Promise<void>> =>
  async (dispatch, getState, { userService }) => {
    dispatch(setUpdateNameStatus(RequestStatus.LOADING));
    try {
      await awaitChange(userService.updateName(names), () => isSameValue(selectUserNames(getState()), names));
      dispatch(updateUserData(names));
      dispatch(setUpdateNameStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setUpdateNameStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** A failure reaches the caller, who tells the user. */
export const changeUserPassword =
  ({ password, newPassword }: { password: string; newPassword: string }): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { analyticsService, userService }) => {
    dispatch(setUpdatePasswordStatus(RequestStatus.LOADING));
    try {
      await userService.updatePassword({ oldPassword: password, newPassword });
      analyticsService.pushToDataLayer({ event: AnalyticsEvent.USER_CHANGE_PASSWORD_SUCCESS });
      dispatch(setUpdatePasswordStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setUpdatePasswordStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** The switch turns at once, and turns back when the service refuses; that failure reaches the caller. */
export const toggleCallQualitySurvey =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { userService }) => {
    const wasEnabled = selectCallQualitySurveyEnabled(getState());
    dispatch(updateUserData({ callQualitySurvey: !wasEnabled }));
    try {
      // The switch has turned already, so a push would not be seen.
      const isStored = async () => Boolean((await userService.fetchUser()).callQualitySurvey) !== wasEnabled;
      await awaitChange(userService.toggleCallQualitySurveyPermission({ enabled: !wasEnabled }), isStored);
    } catch (error) {
      dispatch(updateUserData({ callQualitySurvey: wasEnabled }));
      throw error;
    }
  };

const NOTIFICATION_SETTINGS: Record<WebNotificationPreference, NotificationSetting> = {
  webNotificationsForCallsEnabled: 'notificationsForCallsEnabled',
  webNotificationsForMessagesEnabled: 'notificationsForMessagesEnabled',
  webNotificationsForVoicemailsEnabled: 'notificationsForVoicemailsEnabled',
};

/** A failure shows a toast, and the preference stays as it was. */
export const updateBrowserNotificationPreference =
  (preference: WebNotificationPreference, isEnabled: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState, { userService }) => {
    dispatch(setUpdateNotificationPreferenceStatus(preference, RequestStatus.LOADING));
    try {
      await awaitChange(
        userService.updateWebNotificationsPreferences(NOTIFICATION_SETTINGS[preference], isEnabled),
        () => selectUserData(getState()).preferences[preference] === isEnabled,
      );
      dispatch(setNotificationPreferences({ [preference]: isEnabled }));
      dispatch(setUpdateNotificationPreferenceStatus(preference, RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setUpdateNotificationPreferenceStatus(preference, RequestStatus.FAILED));
      handleApiError({ error });
    }
  };

/** Applies a pushed change of the plan. An upgrade to Premium opens its dialog. */
export const applyAccountTypeChange =
  ({ accountType, userFeatures }: PlanChange): AppThunk =>
  (dispatch, getState) => {
    dispatch(setAccountTypeAndFeatures(accountType, userFeatures ?? selectUserData(getState()).features));
    // Whoever loses Premium must be able to buy it again.
    if (accountType === AccountType.STARTER) dispatch(setPremiumSubmitStatus(RequestStatus.IDLE));
    if (accountType === AccountType.PREMIUM) {
      // The page of the plans may be open, and show the subscription from before.
      void dispatch(loadUserOffer());
      dispatch(setNotificationsModal({ isVisible: true, modalType: PremiumOfferType.PREMIUM_OFFER_PUBNUB }));
    }
  };
