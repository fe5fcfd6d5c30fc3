export const BrowserNotificationPermission = { DEFAULT: 'default', DENIED: 'denied', GRANTED: 'granted' } as const;
export type BrowserNotificationPermission =
  (typeof BrowserNotificationPermission)[keyof typeof BrowserNotificationPermission];

export const BrowserNotificationType = { CALLS: 'calls', MESSAGES: 'messages', VOICEMAILS: 'voicemails' } as const;
export type BrowserNotificationType = (typeof BrowserNotificationType)[keyof typeof BrowserNotificationType];

/** A desktop notification that waits to be shown. */
export type BrowserNotificationItem = {
  id: string;
  type: BrowserNotificationType;
  contactNameOrNumber: string;
  /** Empty for calls and voicemails. */
  body: string;
};
