export const IS_POWER_DIALER_ENABLED: boolean = true;
