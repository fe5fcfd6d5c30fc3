/**
 * Shared by `ButtonDashboard` and `ButtonDashboardRound`; only `LARGE` adds a class.
 */
export const ButtonDashboardSize = { DEFAULT: 'default', LARGE: 'large' } as const;
export type ButtonDashboardSize = (typeof ButtonDashboardSize)[keyof typeof ButtonDashboardSize];
