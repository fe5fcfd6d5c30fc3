import { getSelectedPremiumPlan } from '../billing/plans-and-offers/premiumPlans.ts';
import { BREAKPOINTS } from '../constants/limits.ts';
import { AppRoute } from '../constants/routes.ts';
import { localizationService } from '../user/localizationService.ts';
import { getFunnelAnalyticsData } from './funnelData.ts';

/** The pages as the funnel events name them. */
export const AnalyticsPage = {
  LOGIN: 'login',
  PASS_RESET: 'pass_reset',
  WEBAPP_CALLS: 'webapp_calls',
  WEBAPP_MESSAGE: 'webapp_message',
  WEBAPP_VOICEMAILS: 'webapp_voicemails',
  WEBAPP_CONTACTS: 'webapp_contacts',
  WEBAPP_ACC_SETTINGS: 'webapp_acc_settings',
  WEBAPP_PLANS: 'webapp_plans',
  WEBAPP_BILLING: 'webapp_billing',
  WEBAPP_PREFERENCES: 'webapp_preferences',
  PREMIUM_UPGRADE: 'premium_upgrade',
  ERROR_NOT_FOUND: 'error_not_found',
  ERROR_SERVER: 'error_server',
} as const;
export type AnalyticsPage = (typeof AnalyticsPage)[keyof typeof AnalyticsPage];

const PAGE_TEMPLATES = new Map<string, AnalyticsPage>([
  [AppRoute.ROOT, AnalyticsPage.LOGIN],
  [AppRoute.PASSWORD_RECOVERY, AnalyticsPage.PASS_RESET],
  [AppRoute.CALLS, AnalyticsPage.WEBAPP_CALLS],
  [AppRoute.MESSAGES, AnalyticsPage.WEBAPP_MESSAGE],
  [AppRoute.VOICEMAILS, AnalyticsPage.WEBAPP_VOICEMAILS],
  [AppRoute.CONTACTS, AnalyticsPage.WEBAPP_CONTACTS],
  [AppRoute.SETTINGS_ACCOUNT, AnalyticsPage.WEBAPP_ACC_SETTINGS],
  [AppRoute.SETTINGS_PLANS, AnalyticsPage.WEBAPP_PLANS],
  [AppRoute.SETTINGS_BILLING, AnalyticsPage.WEBAPP_BILLING],
  [AppRoute.SETTINGS_PREFERENCES, AnalyticsPage.WEBAPP_PREFERENCES],
  [AppRoute.PURCHASE_PREMIUM_UPGRADE, AnalyticsPage.PREMIUM_UPGRADE],
]);

const getAnalyticsPageTemplate = (pathname: string): AnalyticsPage | undefined => PAGE_TEMPLATES.get(pathname);

/** Mobile, tablet or desktop, by the room that the window has. */
export function getDeviceClass(): 'm' | 't' | 'd' {
  if (window.innerWidth <= BREAKPOINTS.MAX_WIDTH_MOBILE) return 'm';
  return window.innerWidth <= BREAKPOINTS.MAX_WIDTH_TABLET ? 't' : 'd';
}

type Options = {
  pathname?: string;
  /** These override all other variables. */
  customVariables?: object;
  customECommerceVariables?: object;
};

/** What every funnel event says of the page, the user and the purchase under way. */
export function buildDataLayerVariables({ pathname = '', customVariables, customECommerceVariables }: Options = {}) {
  const envTemplate = getAnalyticsPageTemplate(pathname);
  return {
    envDevice: getDeviceClass(),
    envLanguage: localizationService.getLocale(),
    envWork: 'production',
    ...(envTemplate && { envTemplate }),
    ...getUserVariables(),
    ...getECommerceVariables(customECommerceVariables),
    ...customVariables,
  };
}

function getUserVariables() {
  const { userId, userEmail, userFirstname, userLastname, isUserPremium } = getFunnelAnalyticsData() ?? {};
  const isKnown = [userId, userEmail, userFirstname, userLastname].every((field) => field !== undefined);
  return isKnown && { userId, userEmail, userFirstname, userLastname, userPremium: isUserPremium ? 'Y' : 'N' };
}

function getECommerceVariables(customVariables: object | undefined) {
  const plan = getSelectedPremiumPlan();
  if (!plan && !customVariables) return undefined;
  return {
    ecommerce: {
      ...(plan && { items: [{ index: 0, item_id: plan.productId, price: plan.price, quantity: 1 }] }),
      ...(customVariables && { payment_type: getFunnelAnalyticsData()?.paymentMethod, ...customVariables }),
    },
  };
}
