/*
 * Joins the action types that the state modules declare into one union and adds the reset, which
 * is declared here. The imports are type-only and vanish when compiled, so this module loads none
 * of those state modules at run time and adds no import cycle between them. An action belongs to
 * `AppAction` only if its module's type is both imported and listed in the union. The names in
 * `ACTION_TYPES` are checked against the `type` fields of that union.
 */
import type { CheckoutAction } from '../billing/checkout/state.ts';
import type { CreditCardsAction } from '../billing/creditCards/state.ts';
import type { CreditsAction } from '../billing/credits/state.ts';
import type { PlansAndOffersAction } from '../billing/plansAndOffers/state.ts';
import type { PurchaseAction } from '../billing/purchase/state.ts';
import type { PurchaseFlowAction } from '../billing/purchaseFlow/state.ts';
import type { ReceiptsAction } from '../billing/receipts/state.ts';
import type { CallQualitySurveyAction } from '../calls/callQualitySurvey/state.ts';
import type { CallTagsAction } from '../calls/callTags/state.ts';
import type { CallLogsAction } from '../calls/state.ts';
import type { CategoriesAction } from '../categories/state.ts';
import type { IntegrationsAction } from '../contacts/integrations/state.ts';
import type { PrivacyAction } from '../contacts/privacy/state.ts';
import type { ContactsAction } from '../contacts/state.ts';
import type { BrowserPermissionsAction } from '../interface/browserPermissions/state.ts';
import type { BrowserTabsAction } from '../interface/browserTabs/state.ts';
import type { NotificationsBrowserAction } from '../interface/notificationsBrowser/state.ts';
import type { NotificationsModalAction } from '../interface/notificationsModal/state.ts';
import type { SideMenuAction } from '../interface/sideMenu/state.ts';
import type { MessagesAction } from '../messages/state.ts';
import type { ThreadsAction } from '../messages/threads/state.ts';
import type { VoicemailsAction } from '../messages/voicemails/state.ts';
import type { PushAction } from '../push/state.ts';
import type { AuthenticationAction } from '../session/state.ts';
import type { SipAction } from '../sip/state.ts';
import type { MultiDeviceAction } from '../user/multiDevice/state.ts';
import type { UserAction } from '../user/state.ts';
import type { UserGeoInfoAction } from '../user/userGeoInfo/state.ts';

/**
 * Has no payload, since it concerns the whole state. On this type the store's reducer passes
 * `undefined` to the root reducer, so the slices start again from their initial state; a
 * middleware then resets the request cache and the memoized results. The store checks its own copy
 * of the string against this type with `satisfies`, so renaming it in one place alone does not
 * compile.
 */
export type ResetStoreAction = { type: 'USER_RESET_STORE' };

/** Every action of the hand-written reducers. */
export type AppAction =
  | ResetStoreAction
  | AuthenticationAction
  | BrowserTabsAction
  | BrowserPermissionsAction
  | CallLogsAction
  | CallQualitySurveyAction
  | CallTagsAction
  | CategoriesAction
  | CheckoutAction
  | ContactsAction
  | CreditCardsAction
  | CreditsAction
  | IntegrationsAction
  | MessagesAction
  | MultiDeviceAction
  | NotificationsBrowserAction
  | NotificationsModalAction
  | PlansAndOffersAction
  | PrivacyAction
  | PurchaseAction
  | PurchaseFlowAction
  | PushAction
  | ReceiptsAction
  | SipAction
  | ThreadsAction
  | UserAction
  | UserGeoInfoAction
  | VoicemailsAction
  | SideMenuAction;

/** The names of all actions; one that is missing or misspelt does not compile. */
export const ACTION_TYPES: { [Type in AppAction['type']]: Type } = {
  USER_RESET_STORE: 'USER_RESET_STORE',
};
