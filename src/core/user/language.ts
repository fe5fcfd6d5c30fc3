/*
 * Keeps the interface language the same in storage, dates, page, texts and store. At the start it
 * is only read and shown; a change on this machine also stores it; a change of the account first
 * goes to the service and then takes the same local path.
 */
import { AnalyticsEvent } from '../analytics/events.ts';
import { awaitChange } from '../http/lostAnswer.ts';
import { type Language, loadMessages, setIntlLocale } from '../intl.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { selectUserData } from './selectors.ts';
import { setLanguage, setUpdateLanguageStatus } from './state.ts';

/** Takes up the language that this machine keeps, else the system's. */
export const initLanguage =
  (): AppThunk =>
  (dispatch, _getState, { localizationService }) => {
    const locale = localizationService.getLocale();
    // Shows the language without storing it, so a system language is not recorded as a choice.
    localizationService.showLocale(locale);
    setIntlLocale(locale);
    dispatch(setLanguage(locale));
  };

/** Changes the language on this machine only. */
export const applyLanguage =
  (locale: Language): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { localizationService }) => {
    // Comes first, so that if the messages cannot be loaded, the former language stays in place
    // everywhere.
    await loadMessages(locale);
    localizationService.setLocale(locale);
    setIntlLocale(locale);
    // The store changes last, so whatever reacts to it finds texts and dates already switched.
    dispatch(setLanguage(locale));
  };

/** Changes the language of the account. A failure reaches the caller, who tells the user. */
export const changeLanguage =
  (locale: Language): AppThunk<Promise<void>> =>
  async (dispatch, getState, { analyticsService, userService }) => {
    dispatch(setUpdateLanguageStatus(RequestStatus.LOADING));
    try {
      // Reads the state anew at each call, since a push may change the user while the request is
      // under way.
      const isPushed = () => selectUserData(getState()).communicationLocale === locale;
      await awaitChange(userService.updateLanguage({ locale }), isPushed);
      analyticsService.pushToDataLayer({
        event: AnalyticsEvent.USER_LANGUAGE_CHANGED,
        variables: { user_selected_language: locale },
      });
      // Stands inside the `try`, so messages that fail to load also set the status to `FAILED` and
      // reach the caller.
      await dispatch(applyLanguage(locale));
      dispatch(setUpdateLanguageStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setUpdateLanguageStatus(RequestStatus.FAILED));
      throw error;
    }
  };
