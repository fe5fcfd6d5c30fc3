export const IS_POWER_DIALER_ENABLED: boolean = true;

export const CALL_LOG_DETAILS_URL = 'mobile/power-dialer/call/log';
export const PROSPECT_HISTORY_URL = 'mobile/power-dialer/prospect/get-history';
