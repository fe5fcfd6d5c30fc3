export const FlagRoundSize = {
  /** 14 px */
  MINI: 'mini',
  /** 18 px */
  TINY: 'tiny',
  /** 24 px */
  DEFAULT: 'default',
  /** 28 px */
  MEDIUM: 'medium',
  /** 32 px */
  BIG: 'big',
  /** 36 px */
  LARGE: 'large',
  /** 48 px */
  HUGE: 'huge',
} as const;
export type FlagRoundSize = (typeof FlagRoundSize)[keyof typeof FlagRoundSize];
