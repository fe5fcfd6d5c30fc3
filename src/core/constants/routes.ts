/**
 * Holds the paths of the program, the anchors within the plans page and the title ids that belong
 * to some of the paths. The title table takes its keys from the path table, so a changed path
 * carries over to its title. Several settings paths share one title id, while a path such as
 * "/tasks" has no entry. `PLAYBOOK_DETAIL` and `DEFAULT` are patterns, not plain paths: the first
 * needs a real id in place of ":id".
 */
export const AppRoute = {
  ROOT: '/',
  PASSWORD_RECOVERY: '/password-recovery',
  VERIFY_CODE: '/verify-code',
  BACKUP_CODE: '/backup-code',
  CALLS: '/calls',
  GET_STARTED: '/get-started',
  CONTACTS: '/contacts',
  MESSAGES: '/messages',
  SETTINGS: '/settings',
  SETTINGS_PLANS: '/settings/plans',
  SETTINGS_ACCOUNT: '/settings/account',
  SETTINGS_SECURITY: '/settings/security',
  SETTINGS_BILLING: '/settings/billing',
  SETTINGS_PREFERENCES: '/settings/preferences',
  SETTINGS_BLOCKED: '/settings/blocked-numbers',
  SETTINGS_PLAYBOOK: '/settings/playbooks',
  PLAYBOOK_DETAIL: '/settings/playbooks/:id',
  VOICEMAILS: '/voicemails',
  TASKS: '/tasks',
  POWER_DIALER: '/power-dialer',
  CHECKOUT_SUCCESS: '/checkout/success',
  CHECKOUT_FAILURE: '/checkout/failure',
  PURCHASE_PREMIUM_UPGRADE: '/premium/upgrade',
  PURCHASE_PREMIUM_TRIAL: '/premium/trial',
  PURCHASE_PHONE_NUMBER_RENEWAL: '/purchase',
  PURCHASE_CREDITS: '/purchase-credits',
  EMAIL_UNSUBSCRIBE: '/email-unsubscribe',
  QUALITY_ASSESSMENT: '/quality-assessment',
  OPEN_SOURCE_LICENSES: '/open-source-licenses',
  RESET: '/reset',
  DEFAULT: '*',
} as const;
/**
 * The union of the path strings, such as "/calls", so a new entry above widens it. Without `as
 * const` it would be just `string`.
 */
export type AppRoute = (typeof AppRoute)[keyof typeof AppRoute];

/** The sections of the plans page that a link can lead to. */
export const SettingsPlansAnchor = { USER_OFFER: '#plan', USER_NUMBERS: '#numbers' } as const;

export const PAGE_TITLE_BASE = 'Zelvo Zivoduzu';

/** The text that follows the program's name in the window title, by path; other paths have none. */
export const PAGE_TITLE_IDS = {
  [AppRoute.ROOT]: 'PageTitles.login',
  [AppRoute.CALLS]: 'PageTitles.calls',
  [AppRoute.SETTINGS_PLANS]: 'PageTitles.settings',
  [AppRoute.SETTINGS_ACCOUNT]: 'PageTitles.settings',
  [AppRoute.SETTINGS_PREFERENCES]: 'PageTitles.settings',
  [AppRoute.SETTINGS_BILLING]: 'PageTitles.settings',
  [AppRoute.MESSAGES]: 'PageTitles.messages',
  [AppRoute.VOICEMAILS]: 'PageTitles.voicemails',
  [AppRoute.CONTACTS]: 'PageTitles.contacts',
  [AppRoute.PURCHASE_PHONE_NUMBER_RENEWAL]: 'PageTitles.purchase',
  [AppRoute.PURCHASE_PREMIUM_UPGRADE]: 'PageTitles.premium_upgrade',
} as const;
