/*
 * Ties the paths to their pages, in groups that AppRoutes places behind guards and into layouts.
 * Each page is wrapped by lazyWithFallback at module level, so its file is requested when the page
 * is shown or preloaded, not when this module loads. Most groups are plain lists;
 * getSettingsRoutes picks by user and serves both the route tree and the settings menu, which
 * keeps the two in step.
 */
import type { RouteObject } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { CheckoutFailureRedirect, CheckoutSuccessRedirect } from './CheckoutRedirects.tsx';
import { lazyWithFallback } from './lazyWithFallback.tsx';

// One line for each page. The default export of its module is the page, and loads when the page is first shown.

export const LoginPage = lazyWithFallback(() => import('#features/account/LoginPage.tsx'));
/**
 * Has a name because preloadFirstScreen needs the same component as the route below. Each call of
 * lazyWithFallback keeps its own source, so a second wrapper around the same file would not know
 * of the preloaded page.
 */
export const CallsPage = lazyWithFallback(() => import('#features/communications/CallsPage.tsx'));

/**
 * These need no capability: getRoutes gives them to business users and consumers alike.
 */
export const COMMUNICATION_ROUTES: RouteObject[] = [
  { path: AppRoute.CALLS, Component: CallsPage },
  { path: AppRoute.CONTACTS, Component: lazyWithFallback(() => import('#features/communications/ContactsPage.tsx')) },
  { path: AppRoute.MESSAGES, Component: lazyWithFallback(() => import('#features/communications/MessagesPage.tsx')) },
  {
    path: AppRoute.VOICEMAILS,
    Component: lazyWithFallback(() => import('#features/communications/VoicemailsPage.tsx')),
  },
];

/**
 * Part of the tree only if IS_TASKS_ENABLED is set and the user is a business. SubHeaderItems
 * repeats this condition for the tab, so change both together.
 */
export const TASKS_ROUTES: RouteObject[] = [
  { path: AppRoute.TASKS, Component: lazyWithFallback(() => import('#features/sales-tools/TasksPage.tsx')) },
];

/**
 * The route depends on IS_POWER_DIALER_ENABLED and a business user, whereas its tab in
 * SubHeaderItems depends on useHasCampaigns.
 */
export const POWER_DIALER_ROUTES: RouteObject[] = [
  {
    path: AppRoute.POWER_DIALER,
    Component: lazyWithFallback(() => import('#features/sales-tools/PowerDialerPage.tsx')),
  },
];

/** Pages of the settings that every user has. */
const SETTINGS_ROUTES: RouteObject[] = [
  {
    path: AppRoute.SETTINGS_ACCOUNT,
    Component: lazyWithFallback(() => import('#features/account/AccountSettingsPage.tsx')),
  },
  {
    path: AppRoute.SETTINGS_PLANS,
    Component: lazyWithFallback(() => import('#features/numbers-and-purchases/SettingsPlansPage.tsx')),
  },
  {
    path: AppRoute.SETTINGS_SECURITY,
    Component: lazyWithFallback(() => import('#features/account/SettingsSecurityPage.tsx')),
  },
  {
    path: AppRoute.SETTINGS_PREFERENCES,
    Component: lazyWithFallback(() => import('#features/account/SettingsPreferencesPage.tsx')),
  },
  {
    path: AppRoute.SETTINGS_BLOCKED,
    Component: lazyWithFallback(() => import('#features/account/SettingsBlockedPage.tsx')),
  },
];

/** Pages of the settings that only consumers have. */
const BILLING_ROUTES: RouteObject[] = [
  {
    path: AppRoute.SETTINGS_BILLING,
    Component: lazyWithFallback(() => import('#features/numbers-and-purchases/SettingsBillingPage.tsx')),
  },
];

/** Pages of the settings that only the largest business plan has. */
const PLAYBOOK_ROUTES: RouteObject[] = [
  {
    path: AppRoute.SETTINGS_PLAYBOOK,
    Component: lazyWithFallback(() => import('#features/sales-tools/SettingsPlaybooks.tsx')),
  },
  {
    path: AppRoute.PLAYBOOK_DETAIL,
    Component: lazyWithFallback(() => import('#features/sales-tools/PlaybookDetailPage.tsx')),
  },
];

/**
 * Names just the two fields that matter here; callers pass the whole result of
 * useUserCapabilities.
 */
type User = { isUserB2B: boolean; isMaxPlan: boolean };

/** The settings of this user; the menus list the same. */
export function getSettingsRoutes({ isUserB2B, isMaxPlan }: User): RouteObject[] {
  // isMaxPlan is not looked at for consumers: they get the five common pages and billing, six
  // routes in all.
  if (!isUserB2B) return [...SETTINGS_ROUTES, ...BILLING_ROUTES];
  // A business on the largest plan gets seven routes, the five common ones and two for playbooks;
  // another business gets five. In that last case the result is the shared array itself and not a
  // copy, so callers must not change it.
  return isMaxPlan ? [...SETTINGS_ROUTES, ...PLAYBOOK_ROUTES] : SETTINGS_ROUTES;
}

/**
 * Linked from the settings menu, but placed by getRoutes in the full-width layout, so the settings
 * frame is not around it.
 */
export const OPEN_SOURCE_LICENSES_ROUTES: RouteObject[] = [
  {
    path: AppRoute.OPEN_SOURCE_LICENSES,
    Component: lazyWithFallback(() => import('#features/account/OpenSourceLicensesPage.tsx')),
  },
];

/** Only for businesses. */
export const GET_STARTED_ROUTES: RouteObject[] = [
  { path: AppRoute.GET_STARTED, Component: lazyWithFallback(() => import('#features/account/GetStartedPage.tsx')) },
];

/**
 * One component for two paths, upgrade and trial. They share one source, so what loaded for one
 * path shows at once on the other.
 */
const PremiumUpgradePage = lazyWithFallback(() => import('#features/numbers-and-purchases/PremiumUpgradePage.tsx'));

/** Only for consumers. */
export const PURCHASE_ROUTES: RouteObject[] = [
  { path: AppRoute.CHECKOUT_SUCCESS, Component: CheckoutSuccessRedirect },
  { path: AppRoute.CHECKOUT_FAILURE, Component: CheckoutFailureRedirect },
  { path: AppRoute.PURCHASE_PREMIUM_UPGRADE, Component: PremiumUpgradePage },
  { path: AppRoute.PURCHASE_PREMIUM_TRIAL, Component: PremiumUpgradePage },
  {
    path: AppRoute.PURCHASE_PHONE_NUMBER_RENEWAL,
    Component: lazyWithFallback(() => import('#features/numbers-and-purchases/PurchasePhoneNumberRenewalPage.tsx')),
  },
  {
    path: AppRoute.PURCHASE_CREDITS,
    Component: lazyWithFallback(() => import('#features/numbers-and-purchases/PurchaseCreditsPage.tsx')),
  },
];

/** The login and its related pages, for signed-out users. */
export const PUBLIC_ONLY_ROUTES: RouteObject[] = [
  { path: AppRoute.ROOT, Component: LoginPage },
  {
    path: AppRoute.PASSWORD_RECOVERY,
    Component: lazyWithFallback(() => import('#features/account/PasswordRecoveryPage.tsx')),
  },
];

/** Pages of a login that waits for its second factor. */
export const MFA_ROUTES: RouteObject[] = [
  { path: AppRoute.VERIFY_CODE, Component: lazyWithFallback(() => import('#features/account/VerifyCodePage.tsx')) },
  { path: AppRoute.BACKUP_CODE, Component: lazyWithFallback(() => import('#features/account/BackupCodePage.tsx')) },
];

/** Pages that links in e-mails lead to, for everybody. */
export const OPEN_AUTH_ROUTES: RouteObject[] = [
  { path: AppRoute.RESET, Component: lazyWithFallback(() => import('#features/account/ResetPage.tsx')) },
  {
    path: AppRoute.EMAIL_UNSUBSCRIBE,
    Component: lazyWithFallback(() => import('#features/account/EmailUnsubscribePage.tsx')),
  },
];
