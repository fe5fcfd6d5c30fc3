/**
 * Names the four kinds of premium dialog, as constants and as a union type derived from them.
 */
export const PremiumModalType = {
  INFO: 'INFO',
  TRIAL: 'TRIAL',
  UPGRADE: 'UPGRADE',
  UNSUBSCRIBE: 'UNSUBSCRIBE',
} as const;
export type PremiumModalType = (typeof PremiumModalType)[keyof typeof PremiumModalType];
