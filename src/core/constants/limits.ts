/** Widths in pixels up to which the layout is the one of a phone, and of a tablet. */
export const BREAKPOINTS = { MAX_WIDTH_MOBILE: 767, MAX_WIDTH_TABLET: 1023 } as const;

export const CATEGORY_CONSTANTS = {
  MAX_POSSIBLE_CATEGORIES: 5,
  /** Used where the service's colour table has none for the state. */
  COLORS: { DISABLED: '#9298A2', EXPIRED: '#273348' },
} as const;

export const DATE_CONSTANTS = {
  FORMATS: {
    ISO_8601: 'YYYY-MM-DDTHH:mm:ssZZ',
    MINUTES_SECONDS: 'mm:ss',
    HOURS_MINUTES: 'HH:mm',
    YEAR_MONTH_DAY: 'YYYY-MM-DD',
    DAY_MONTH_YEAR: 'DD/MM/YYYY',
    DAY_MONTH: 'DD/MM',
  },
} as const;

export const DISCOUNT_CODES = { PREMIUM_TRIAL: 'PREMIUM_TRIAL' } as const;

/** A search in the connected CRM starts with a text longer than this. */
export const INTEGRATION_CONSTANTS = { BASIC_SEARCH_SEARCH_TERM_MIN_THRESHOLD: 3 } as const;

export const MESSAGE_CONSTANTS = {
  MIN_LENGTH: 1,
  MAX_LENGTH: 2048,
  FETCH_MESSAGE_ELEMENT_LIMIT: 30,
  FETCH_MESSAGE_LOADING_SKELETON_COUNT: 10,
  MULTI_RECIPIENT_CONTACT_LIMIT: 20,
  MMS_ACCEPTED_FILE_FORMATS: '.jpg, .jpeg, .png, .gif, .webp, .bmp, .wav, .mp3, .ogg',
} as const;

/** In characters, as typed. */
export const CALL_NOTE_LIMITS = { MAX_LENGTH: 5000 } as const;
export const CONTACT_NOTE_LIMITS = { MAX_LENGTH: 2048 } as const;

export const MULTI_DEVICE_CONSTANTS = { MAX_CONNECTED_DEVICES: 3 } as const;

/** `DEFAULT_PLAN_PERIOD` is in months. */
export const PURCHASE_CONSTANTS = { CREDIT_CARDS_LIMIT: 5, DEFAULT_PLAN_PERIOD: 1 } as const;

/** In months. */
export const PREMIUM_CONSTANTS = { DEFAULT_PREMIUM_PERIOD: 12 } as const;

export const SUBSCRIPTION_QUERY_PARAMS = { SUBSCRIPTION_UPDATE: 'subscription_update' } as const;

export const LANGUAGES = { EN: 'EN', FR: 'FR' } as const;

export const IP_PATTERNS = {
  IPV4: /^(?:(?:25[0-5]|2[0-4]\d|[01]?\d?\d)(?:\.(?!$)|$)){4}$/,
} as const;

/** What the card-payment provider adds to the address to which it returns. */
export const CheckoutSessionQueryKey = { CHECKOUT_SESSION_ID: 'cko-session-id' } as const;
export const CheckoutErrorQueryKey = { ERROR: 'error' } as const;
export const CheckoutErrorCode = { ADDING_CREDIT_CARD_FAILED: 'adding_credit_card_failed' } as const;
