/** The analytics events, each under the name that the tag manager expects. */
export const AnalyticsEvent = {
  AI_SCORECARD_OPENED: 'ai_scorecard_opened',
  AI_SCORECARD_DRILLDOWN_OPENED: 'ai_scorecard_drilldown_opened',
  RESEND_DATALAYER_VARIABLES: 'resend_datalayer_variables',
  INIT_USER: 'initUser',
  INIT_OUTGOING_CALL: 'init_outgoingCall',
  ESTABLISHED_OUTGOING_CALL: 'established_outgoingCall',
  DISPLAY_CALL_POPUP_CALL_SUMMARY: 'display_callpopup_callSummary',
  DISPLAY_CALL_INCOMING_POPUP: 'display_callpopup_incomingCall',
  CALL_ERRORS: 'call_errors',
  CALL_LOGS: 'call_logs',
  CALL_RECORDING_LOADED: 'call_recording_loaded',
  CALL_INIT_OUTGOING: 'call_init_outgoing',
  CALL_ESTABLISHED_OUTGOING: 'call_established_outgoing',
  CALL_ESTABLISHED_INCOMING: 'call_established_incoming',
  CALL_BUSY_OUTGOING: 'call_busy_outgoing',
  CALL_NOTFOUND_OUTGOING: 'call_notfound_outgoing',
  CALL_UNAVAILABLE_OUTGOING: 'call_unavailable_outgoing',
  CALL_ADDRESS_INCOMPLETE_OUTGOING: 'call_address_incomplete_outgoing',
  CALL_ENDED: 'call_ended',
  CALL_NOTE_SAVED: 'call_note_saved',
  CALL_NOTE_UPDATED: 'call_note_updated',
  CALL_TAGS_SAVED: 'call_tags_saved',
  CALL_TAGS_UPDATED: 'call_tags_updated',
  CALL_TRANSFER_INITIATE_SUCCESS: 'call_transfer_initiate_success',
  CALL_TRANSFER_INITIATE_FAIL: 'call_transfer_initiate_fail',
  NOISE_CANCELLATION: 'noise_cancellation',
  PREMIUM_UPGRADE_PROMO: 'premium_upgrade_promo',
  PREMIUM_UPGRADE_CHECKOUT: 'premium_upgrade_checkout',
  PREMIUM_UPGRADE_SUCCESS: 'premium_upgrade_success',
  PREMIUM_UPGRADE_ERROR: 'premium_upgrade_error',
  PREMIUM_UNSUBSCRIBE_SUCCESS: 'premium_unsubscribe_success',
  ADD_CREDIT_CARD_SUCCESS: 'add_cc_success',
  ADD_CREDIT_CARD_FAILURE: 'add_cc_failure',
  REMOVE_CREDIT_CARD_SUCCESS: 'remove_cc_success',
  USER_EMAIL_CHANGE_SUCCESS: 'user_email_change_success',
  USER_CHANGE_PASSWORD_SUCCESS: 'user_change_password_success',
  USER_ACCOUNT_DELETED: 'user_account_deleted',
  USER_LANGUAGE_CHANGED: 'user_language_changed',
  CATEGORIES_UNSUBSCRIBE_SUCCESS: 'categories_unsubscribe_success',
  CATEGORIES_DELETE_NUMBER_SUCCESS: 'categories_deleteNumber_success',
  SURVEY_SENT: 'survey_sent',
  SURVEY_EXPIRED: 'survey_expired',
  SURVEY_DISPLAY: 'survey_display',
  RENEWAL_PERIOD_OFFER_UPDATE: 'renewal_period_offer_update',
  RENEWAL_PERIOD_OFFER_UPDATE_CANCELLED: 'renewal_period_offer_update_cancelled',
  RENEWAL_PERIOD_PLAN_UPDATE: 'renewal_period_plan_update',
  RENEWAL_PERIOD_PLAN_UPDATE_CANCELLED: 'renewal_period_plan_update_cancelled',
  RENEW_SUBSCRIPTION_SUCCESS: 'renew_subscription_success',
  RENEW_SUBSCRIPTION_ERROR: 'renew_subscription_error',
  FUNNEL_ANALYTICS_PAGE_VIEW: 'page_view',
  FUNNEL_ANALYTICS_LOG_OUT: 'log_out',
  FUNNEL_ANALYTICS_PREMIUM_UNSUBSCRIBE: 'premium_unsubscribe',
  FUNNEL_ANALYTICS_NUMBER_DELETE: 'number_delete',
  FUNNEL_ANALYTICS_ACCOUNT_DELETE: 'account_delete',
  FUNNEL_ANALYTICS_HELP_CENTER: 'help_center',
  FUNNEL_ANALYTICS_PREMIUM_PURCHASE: 'premium_confirmation',
  GO_TO_B2B_CONSOLE_MENU_BTN_CLICK: 'go_to_b2b_console_menu_btn_click',
} as const;
export type AnalyticsEvent = (typeof AnalyticsEvent)[keyof typeof AnalyticsEvent];

/** Where a call's note or tags were saved. */
export const CallNoteOrigin = {
  CALL_TAGS_NOTES_POPUP: 'call tags notes popup',
  CALL_ACTIONS: 'call actions',
  CALL_LOG: 'call log',
  POWER_DIALER_WRAP_UP: 'power dialer wrap up',
} as const;
export type CallNoteOrigin = (typeof CallNoteOrigin)[keyof typeof CallNoteOrigin];

/** Where a promotion of the premium offer was clicked. */
export const PremiumPromoSource = { EMAIL: 'email', SPLASH: 'splash', BANNER: 'banner', SETTINGS: 'settings' } as const;
export type PremiumPromoSource = (typeof PremiumPromoSource)[keyof typeof PremiumPromoSource];

export const AnalyticsPaymentStatus = { SUCCESS: 'success', ERROR: 'error' } as const;
export type AnalyticsPaymentStatus = (typeof AnalyticsPaymentStatus)[keyof typeof AnalyticsPaymentStatus];
