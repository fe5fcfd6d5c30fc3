/**
 * The values also become part of the avatar's class name, as `size-tiny`.
 */
export const AvatarSize = {
  /** 20 px */
  TINY: 'tiny',
  /** 32 px */
  SMALL: 'small',
  /** 50 px */
  DEFAULT: 'default',
  /** 82 px */
  LARGE: 'large',
} as const;
export type AvatarSize = (typeof AvatarSize)[keyof typeof AvatarSize];
