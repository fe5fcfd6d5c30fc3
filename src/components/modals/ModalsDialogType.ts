/**
 * Each value doubles as the name of a drawing: `ModalsDialog` hands it to `Illustration`
 * unchanged.
 */
export const ModalsDialogType = {
  PREMIUM_UNLOCKED: 'PREMIUM_UNLOCKED',
  SUCCESS: 'SUCCESS',
  PREMIUM_FEATURE: 'PREMIUM_FEATURE',
  CREDITS: 'CREDITS',
} as const;
export type ModalsDialogType = (typeof ModalsDialogType)[keyof typeof ModalsDialogType];
