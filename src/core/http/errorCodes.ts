/*
 * Names the failures by grouped codes, and derives from that one table a union type for the
 * compiler and a set for checks at run time. The functions in errors.ts ask the set whether a bare
 * string is a code, and getApiErrorMessage turns a code into text through a map of message ids. A
 * code added to a group enters the union and the set by itself, but the user reads the general
 * text for it until the map has an entry too.
 */
import { type MessageId, translate } from '../intl.ts';

/** The codes by which the service names what went wrong. Compare failures with these, never with a text of your own. */
export const API_ERROR_CODES = {
  /** The program's own codes; the service never sends them. */
  HTTP: {
    UNKNOWN_ERROR: 'unknown_error',
    UNAUTHORIZED: 'unauthorized',
    REQUEST_FORBIDDEN: 'request_forbidden',
  },
  GENERAL: {
    EMAIL_TAKEN: 'email.taken',
    EMAIL_INVALID: 'email.invalid',
    CREDENTIALS_INVALID: 'credentials.invalid',
    VAT_NUMBER_INVALID: 'vatNumber.invalid',
    CHECKOUT_CHARGE_FAILED: 'checkout.charge-failed',
    NO_FREE_NUMBERS_FOR_COUNTRY: 'no-free-numbers-for-country',
    LOGIN_TOO_MANY: 'login.too-many-attempts',
    RECAPTCHA_INVALID: 'recaptcha.invalid',
    PLAN_NOT_READY: 'plan.not-ready',
    REQUEST_INVALID: 'request.invalid',
    INTERNAL_ERROR: 'internal.error',
    PLAN_USED_IN_GREETINGS: 'plan.used-in-greetings',
    EMPLOYEE_USED_IN_GREETINGS: 'employee.used-in-greetings',
    CALL_IN_PROGRESS: 'call-in-progress',
    MS_INTEGRATION_ALREADY_EXISTS: 'ms-integration.already-exists',
    B2B_OUT_OF_USAGE: 'b2b.out-of-usage',
    REQUEST_ABORTED: 'request-aborted',
    INCORRECT_SUBSCRIPTION: 'incorrect-subscription',
    RECAPTCHA_VALIDATION_INVALID: 'captcha-validation.invalid',
    MOBILETOKEN_NOT_VERIFIED: 'mobile-token.not-verified',
    MOBILETOKEN_INVALID: 'mobileToken.invalid',
    CALL_LOG_NOT_FOUND: 'call-log-not-found',
    TRANSCRIPTION_PAYMENT_FAILED: 'transcription-payment-failed',
    OUTDATED_VERSION: 'outdated-version',
    CALL_DURATION_ZERO: 'call-duration-zero',
    OUT_OF_FREE_BALANCE: 'out-of-free-balance',
    GLOBAL_CREDITS_CAP_REACHED: 'global-credits-cap-reached',
    OUT_OF_GLOBAL_CREDITS: 'out-of-global-credits',
    SMS_LIMIT_USE_CREDITS: 'sms-limit-use-credits',
    PASSWORD_SAME: 'same-password',
  },
  USER: {
    USER_BLOCKED: 'user-blocked',
    USER_BLOCKED_INVALID_PASSWORD: 'user-blocked-invalid-password',
    USER_VALIDATION_INVALID: 'validation.invalid',
    USER_B2C_LOGIN_B2B: 'regular-user-with-b2b-client-login-attempt',
    USER_B2B_LOGIN_B2C: 'b2b-user-with-regular-client-login-attempt',
  },
  PAYMENTS: {
    PAYMENT_METHOD_EXPIRED: 'payment-method-expired',
    PAYMENT_PENDING: 'payment-pending',
    PAYMENT_DECLINED: 'payment-declined',
    PAYMENT_FAILED: 'payment-failed',
    PAYMENT_BUYER_COUNTRY_MISMATCH: 'product-buyer-country-mismatch',
  },
  CALL_QUALITY_SURVEY: {
    CALL_QUALITY_SURVEY_EXPIRED: 'call-quality-survey.expired',
  },
  CALLING: {
    INVALID_CALLEE_NUMBER: 'invalid-callee-number',
  },
  CREDITS: {
    OUT_OF_CREDITS: 'out-of-credits',
  },
  EMAIL_UNSUBSCRIPTION: {
    USED_TOKEN: 'used-token',
    EXPIRED_TOKEN: 'expired-token',
  },
  CALL_TRANSCRIPTION: {
    TRANSCRIPTION_TOO_SHORT_FOR_CALL_EVALUATION: 'transcription-too-short-for-call-evaluation',
    CALL_RECORDING_DURATION_TOO_SHORT: 'call-recording-duration-too-short',
    USER_NOT_ALLOWED_TO_USE_CREDITS_FOR_TRANSCRIPTIONS: 'user-not-allowed-to-use-credits-for-transcriptions',
  },
  CONTACTS: {
    IMPORT_VALIDATION_FAILED: 'contacts-import-validation-failed',
    IMPORT_HEADERS_INVALID: 'contacts-import-headers-invalid',
    INVALID_XLSX_FILE: 'invalid-xlsx-file',
    IMPORT_EMPTY_FILE: 'contacts-import-empty-file',
  },
  POWER_DIALER: {
    ZERO_PROSPECTS_AVAILABLE: 'zero-prospects-available',
    OUTSIDE_WORKING_HOURS: 'outside-working-hours',
    PROSPECTS_NOT_DIALABLE: 'prospects-not-dialable',
    PROSPECT_LOCK_ALREADY_HELD: 'prospect-lock-already-held',
    CAMPAIGN_NOT_ACTIVE: 'campaign-not-active',
    CAMPAIGN_NOT_FOUND: 'campaign-not-found',
    PROSPECT_NOT_LOCKED_BY_CALLER: 'prospect-not-locked-by-caller',
  },
  MFA: {
    CODE_INVALID: 'mfa-verification.code-invalid',
    PASSWORD_INVALID: 'password.invalid',
    ATTEMPT_LIMIT_REACHED: 'mfa.attempt-limit-reached',
    CODE_INVALID_VERIFY: 'invalid-mfa-code',
    INVALID_RECOVERY_CODE: 'invalid-recovery-code',
    SESSION_INVALID: 'mfa.session-invalid',
    SESSION_EXPIRED: 'session-expired',
    TOO_MANY_RESEND_CODE_ATTEMPTS: 'mfa.too-many-attempts',
    TOO_MANY_VERIFY_CODE_ATTEMPTS: 'attempt-limit-reached',
  },
} as const;

/**
 * The condition holds for every type; it is there to make TypeScript take the groups of a union
 * one by one. Plain Group[keyof Group] on the whole union would see just the keys that all groups
 * share, and here they share none, so the result would be never. Taken singly, HTTP and CREDITS
 * give 'unknown_error', 'unauthorized', 'request_forbidden' and 'out-of-credits'.
 */
type CodeOf<Group> = Group extends unknown ? Group[keyof Group] : never;
/**
 * A union of the exact strings, which depends on the "as const" of the table. Without that each
 * code would widen to string, and MESSAGE_IDS would accept a misspelled key.
 */
type ApiErrorCode = CodeOf<(typeof API_ERROR_CODES)[keyof typeof API_ERROR_CODES]>;

/**
 * Flattened once, when the module loads. It is typed by string, not by ApiErrorCode, so that a
 * check can pass in whatever text an answer held. The program's own HTTP codes are in it as well,
 * so a bare 'unauthorized' counts as known. DURATION_CHANGE_ERRORS stands outside the table:
 * normalizeApiError turns its bare text into 'unknown_error'.
 */
export const ALL_API_ERROR_CODES: ReadonlySet<string> = new Set(
  Object.values(API_ERROR_CODES).flatMap((group) => Object.values(group)),
);

/** The `error` of one subscription in the answer to a changed renewal period. */
export const DURATION_CHANGE_ERRORS = { DEFAULT_PAYMENT_METHOD_EXPIRED: 'default-payment-method-expires' } as const;

/**
 * Holds ids, not texts, so that the translation happens when a failure is shown and follows the
 * language of that moment. Entries are optional: 'email.taken' has none, so getApiErrorMessage
 * falls back to 'Errors.oops'. Several codes may share one message, as the three that end in
 * could_not_generate_transcript do. For a coded failure without additional info, a description in
 * the answer goes before the entry here.
 */
const MESSAGE_IDS: { [Code in ApiErrorCode]?: MessageId } = {
  request_forbidden: 'ApiError.request_forbidden_description',
  'email.invalid': 'ApiError.email_invalid',
  'incorrect-subscription': 'ApiError.incorrect_subscription',
  'call-log-not-found': 'ApiError.could_not_generate_transcript',
  'transcription-payment-failed': 'ApiError.could_not_generate_transcript',
  'outdated-version': 'ApiError.could_not_generate_transcript',
  'call-duration-zero': 'ApiError.call_too_short',
  'user-not-allowed-to-use-credits-for-transcriptions': 'ApiError.out_of_free_balance',
  'out-of-free-balance': 'ApiError.out_of_free_balance',
  'global-credits-cap-reached': 'ApiError.global_credits_cap_reached',
  'b2b.out-of-usage': 'ErrorCodes.out_of_credits',
  'out-of-global-credits': 'ApiError.out_of_global_credits',
  'zero-prospects-available': 'ApiError.power_dialer_zero_prospects_available',
  'outside-working-hours': 'ApiError.power_dialer_outside_working_hours',
  'prospects-not-dialable': 'ApiError.power_dialer_prospects_not_dialable',
  'prospect-lock-already-held': 'ApiError.power_dialer_prospect_lock_already_held',
  'campaign-not-active': 'ApiError.power_dialer_campaign_not_active',
  'campaign-not-found': 'ApiError.power_dialer_campaign_not_found',
  'prospect-not-locked-by-caller': 'ApiError.power_dialer_prospect_not_locked_by_caller',
};

/** What the user reads of a failure that came without a description. */
export const getApiErrorMessage = (code: string): string =>
  translate((MESSAGE_IDS as Partial<Record<string, MessageId>>)[code] ?? 'Errors.oops');
