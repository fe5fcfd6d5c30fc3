export const LANGUAGES = ['EN', 'FR'] as const;
export type Language = (typeof LANGUAGES)[number];

export const NOTIFICATION_KINDS = ['call', 'message', 'voicemail'] as const;
export type NotificationKind = (typeof NOTIFICATION_KINDS)[number];
export type DesktopNotificationRequest = { kind: NotificationKind; title: string; body: string };

export const POWER_EVENTS = ['suspend', 'resume', 'lock-screen', 'unlock-screen'] as const;
export type PowerEvent = (typeof POWER_EVENTS)[number];

/** How the confirmation of a new card ended. "closed" means that the user closed its window. */
export type PaymentConfirmationOutcome =
  { outcome: 'confirmed'; sessionId: string } | { outcome: 'failed' } | { outcome: 'closed' };

/** What each message from the page to the host carries. */
export type ToHost = {
  'set-language': Language;
  'set-badge-count': number;
  'notification-show': DesktopNotificationRequest;
  'set-call-in-progress': boolean;
  /** Whether a restart would lose what the user has written. It is told when he leaves the window. */
  'set-writing': boolean;
  /** The address of the page on which a card holder confirms, or null to close its window. */
  'set-payment-confirmation': string | null;
};

/** What each message from the host to the page carries. */
export type ToPage = {
  'notification-click': { kind: NotificationKind };
  'deep-link': string;
  'power-event': PowerEvent;
  'payment-confirmation-result': { address: string } & PaymentConfirmationOutcome;
};

export type Send<Channel extends keyof ToHost> = (payload: ToHost[Channel]) => void;

/** Returns the function that ends exactly this subscription. */
export type Subscribe<Channel extends keyof ToPage> = (listener: (payload: ToPage[Channel]) => void) => () => void;

/** What the page finds of the host. Without it the page runs in an ordinary browser. */
export type DesktopBridge = {
  isDesktop: true;
  platform: string;
  versions: { shell: string | undefined; engine: string | undefined; runtime: string | undefined };
  setLanguage: Send<'set-language'>;
  setBadgeCount: Send<'set-badge-count'>;
  showNotification: Send<'notification-show'>;
  onNotificationClick: Subscribe<'notification-click'>;
  setCallInProgress: Send<'set-call-in-progress'>;
  setWriting: Send<'set-writing'>;
  onDeepLink: Subscribe<'deep-link'>;
  onPowerEvent: Subscribe<'power-event'>;
  setPaymentConfirmation: Send<'set-payment-confirmation'>;
  onPaymentConfirmationResult: Subscribe<'payment-confirmation-result'>;
};

declare global {
  var desktopBridge: DesktopBridge | undefined;
}
