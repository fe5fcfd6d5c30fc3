/**
 * The values are also the class names looked up by SwitchDashboard.
 */
export const SwitchDashboardSize = { DEFAULT: 'default', SMALL: 'small' } as const;
export type SwitchDashboardSize = (typeof SwitchDashboardSize)[keyof typeof SwitchDashboardSize];
