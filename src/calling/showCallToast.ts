import { type MessageId, translate } from '#core/intl.ts';
import type { showErrorToast } from '#ui/toast/toastNotifications.ts';

export type CallNotification = MessageId extends infer Id
  ? Id extends `SIP.Notifications.${infer Name}.title`
    ? Name
    : never
  : never;

/** Tells the user what became of a call, in the toast of the given kind. */
export const showCallToast = (showToast: typeof showErrorToast, notification: CallNotification) =>
  showToast({
    heading: translate(`SIP.Notifications.${notification}.title`),
    message: translate(`SIP.Notifications.${notification}.description`),
  });
