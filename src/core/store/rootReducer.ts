/*
 * Combines the reducers of the slices into the one that the store runs, and derives the type of
 * the whole state from it. An action goes to all the reducers, so several slices can respond to
 * the same one, but a reducer sees only its own slice. What needs two slices at once therefore
 * belongs in a selector or in a thunk, which can call `getState`. The store wraps this reducer to
 * handle a reset.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { checkoutReducer } from '../billing/checkout/state.ts';
import { creditCardsReducer } from '../billing/credit-cards/state.ts';
import { creditsReducer } from '../billing/credits/state.ts';
import { plansAndOffersReducer } from '../billing/plans-and-offers/state.ts';
import { purchaseReducer } from '../billing/purchase/state.ts';
import { purchaseFlowReducer } from '../billing/purchase-flow/state.ts';
import { receiptsReducer } from '../billing/receipts/state.ts';
import { callQualitySurveyReducer } from '../calls/call-quality-survey/state.ts';
import { callTagsReducer } from '../calls/call-tags/state.ts';
import { callTranscriptionReducer } from '../calls/call-transcription/state.ts';
import { callLogsReducer } from '../calls/state.ts';
import { categoriesReducer } from '../categories/state.ts';
import { integrationsReducer } from '../contacts/integrations/state.ts';
import { privacyReducer } from '../contacts/privacy/state.ts';
import { contactsReducer } from '../contacts/state.ts';
import { api } from '../http/api.ts';
import { browserPermissionsReducer } from '../interface/browser-permissions/state.ts';
import { browserTabsReducer } from '../interface/browser-tabs/state.ts';
import { notificationsBrowserReducer } from '../interface/notifications-browser/state.ts';
import { notificationsModalReducer } from '../interface/notifications-modal/state.ts';
import { sideMenuReducer } from '../interface/side-menu/state.ts';
import { newThreadDraftsReducer } from '../messages/new-thread/state.ts';
import { messagesReducer } from '../messages/state.ts';
import { threadsReducer } from '../messages/threads/state.ts';
import { voicemailsReducer } from '../messages/voicemails/state.ts';
import { powerDialerReducer } from '../power-dialer/state.ts';
import { pushReducer } from '../push/state.ts';
import { authenticationReducer } from '../session/state.ts';
import { sipReducer } from '../sip/state.ts';
import { multiDeviceReducer } from '../user/multi-device/state.ts';
import { userReducer } from '../user/state.ts';
import { userGeoInfoReducer } from '../user/user-geo-info/state.ts';

/**
 * The keys are the names of the slices in the state, so selectors and preloaded states depend on
 * them: renaming one moves its slice. The key `api` must equal the `reducerPath` of the request
 * cache, whose middleware and hooks look for their data there. A reducer must return its initial
 * state when it is handed `undefined`, as happens at the start and on a reset; `combineReducers`
 * throws if one returns `undefined`. If no slice has changed, the previous state object itself
 * comes back.
 */
export const rootReducer = combineReducers({
  api: api.reducer,
  authentication: authenticationReducer,
  browserTabs: browserTabsReducer,
  browserPermissions: browserPermissionsReducer,
  callLogs: callLogsReducer,
  callQualitySurvey: callQualitySurveyReducer,
  callTags: callTagsReducer,
  categories: categoriesReducer,
  checkout: checkoutReducer,
  contacts: contactsReducer,
  creditCards: creditCardsReducer,
  credits: creditsReducer,
  callTranscription: callTranscriptionReducer,
  integrations: integrationsReducer,
  messages: messagesReducer,
  multiDevice: multiDeviceReducer,
  newThreadDrafts: newThreadDraftsReducer,
  notificationsBrowser: notificationsBrowserReducer,
  notificationsModal: notificationsModalReducer,
  plansAndOffers: plansAndOffersReducer,
  powerDialer: powerDialerReducer,
  privacy: privacyReducer,
  purchase: purchaseReducer,
  purchaseFlow: purchaseFlowReducer,
  push: pushReducer,
  receipts: receiptsReducer,
  sip: sipReducer,
  threads: threadsReducer,
  user: userReducer,
  userGeoInfo: userGeoInfoReducer,
  voicemails: voicemailsReducer,
  sideMenu: sideMenuReducer,
});

/**
 * Follows from the reducers, so a slice added above is known to `getState` and to the typed
 * selector hook without a second declaration.
 */
export type RootState = ReturnType<typeof rootReducer>;
