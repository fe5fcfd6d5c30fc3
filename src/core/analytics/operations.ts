import { selectCreditCardList } from '../billing/credit-cards/selectors.ts';
import { selectCategories } from '../categories/selectors.ts';
import { selectActiveIntegrations } from '../contacts/integrations/selectors.ts';
import type { AppThunk } from '../store/types.ts';
import { selectLoggedInDevices } from '../user/multi-device/selectors.ts';
import { selectUserData } from '../user/selectors.ts';
import { AccountType } from '../user/types.ts';
import { AnalyticsEvent } from './events.ts';
import { hashSha256Hex, mergeFunnelAnalyticsData } from './funnelData.ts';
import { computeAnalyticsUserVariables } from './userVariables.ts';

/** Stores the hashed identity of the signed-in user for the funnel events. */
export const storeFunnelAnalyticsUser = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const { userId, email, firstName, lastName, accountType } = selectUserData(getState());
  const [userEmail, userFirstname, userLastname] = await Promise.all([email, firstName, lastName].map(hashSha256Hex));
  const isUserPremium = accountType === AccountType.PREMIUM;
  mergeFunnelAnalyticsData({ userId, userEmail, userFirstname, userLastname, isUserPremium });
};

/** Sends the account's properties to the analytics. */
export const pushUserDataLayerVariables =
  (event: AnalyticsEvent = AnalyticsEvent.RESEND_DATALAYER_VARIABLES, extraVariables: object = {}): AppThunk =>
  (_dispatch, getState, { analyticsService }) => {
    const state = getState();
    const user = selectUserData(state);
    const computed = computeAnalyticsUserVariables({
      categories: selectCategories(state),
      creditCards: selectCreditCardList(state),
      devices: selectLoggedInDevices(state),
      integrations: selectActiveIntegrations(state),
      calls: user,
    });
    analyticsService.pushToDataLayer({
      event,
      variables: {
        userID: user.userId,
        userType: user.b2bUser ? 'B2B' : 'B2C',
        accountType: user.accountType,
        countryIsoCode: user.countryIsoCode,
        lifetimeDays: computed.daysUserLifetime,
        syncContacts: String(Boolean(user.syncContacts)),
        callAnswerMethod: computed.callAnswerMethod,
        callRecording_status: String(user.callRecording.enabled),
        callIsCodecPCMA: computed.callIsCodecPCMA,
        nb_activeCategories: computed.countCategoriesActive,
        webAppVersion: computed.webAppVersion,
        browserName: computed.browserName,
        browserVersion: computed.browserVersion,
        nb_multidevice: computed.countDevicesConnected,
        cc_expired_count: computed.countCreditCardsExpired,
        cc_active_count: computed.countCreditCardsActive,
        nb_activeIntegrations: computed.countIntegrationsActive,
        list_activeIntegrations: computed.namesIntegrations,
        ...extraVariables,
      },
    });
  };
