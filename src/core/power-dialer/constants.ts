import type { CallMetaData } from '../sip/types.ts';

export const IS_POWER_DIALER_ENABLED: boolean = true;

export const CAMPAIGN_LIST_PAGE_SIZE = 20;
export const CAMPAIGN_SEARCH_DEBOUNCE_MS = 500;
export const POWER_DIALER_NOTE_MAX_LENGTH = 1000;

/** How long the service keeps a lock that nobody extends. */
export const PROSPECT_LOCK_TTL_MS = 120_000;
export const PROSPECT_LOCK_HEARTBEAT_INTERVAL_MS = 30_000;
export const PROSPECT_LOCK_MAX_FAILED_HEARTBEATS = PROSPECT_LOCK_TTL_MS / PROSPECT_LOCK_HEARTBEAT_INTERVAL_MS;

export const POWER_DIALER_CALL_META_DATA: CallMetaData = { isPowerDialer: true };

export const CAMPAIGN_LIST_URL = 'mobile/power-dialer/campaign/list';
export const NEXT_PROSPECT_URL = 'mobile/power-dialer/prospect/get-next';
export const SKIP_PROSPECT_URL = 'mobile/power-dialer/prospect/skip';
export const PROSPECT_LOCK_URL = 'mobile/power-dialer/prospect/lock';
export const LOG_CALL_ATTEMPT_URL = 'mobile/power-dialer/call/log-attempt';
export const LOG_CALL_OUTCOME_URL = 'mobile/power-dialer/call/log-outcome';
export const LOG_INVALID_NUMBER_URL = 'mobile/power-dialer/call/log-invalid-number';
export const CALL_LOG_DETAILS_URL = 'mobile/power-dialer/call/log';
export const PROSPECT_HISTORY_URL = 'mobile/power-dialer/prospect/get-history';

// Under these keys every screen sees that the request is running, whichever screen sent it.
export const SKIP_PROSPECT_CACHE_KEY = 'skipProspect';
export const LOG_CALL_OUTCOME_CACHE_KEY = 'logCallOutcome';
