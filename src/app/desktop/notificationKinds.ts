import { AppRoute } from '#core/constants/routes.ts';
import type { BrowserNotificationType } from '#core/interface/notifications-browser/types.ts';
import type { MessageId } from '#core/intl.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import {
  selectWebNotificationsForCallsEnabled,
  selectWebNotificationsForMessagesEnabled,
  selectWebNotificationsForVoicemailsEnabled,
} from '#core/user/selectors.ts';
import type { NotificationKind } from '#host/bridge.ts';

type NotificationRecipe = {
  kind: NotificationKind;
  titleId: MessageId;
  bodyId: MessageId;
  /** Whether the user wants them. */
  selectIsEnabled: (state: RootState) => boolean;
};

export const NOTIFICATIONS: Record<BrowserNotificationType, NotificationRecipe> = {
  calls: {
    kind: 'call',
    titleId: 'Notifications.Browser.title_calls',
    bodyId: 'Notifications.Browser.body_calls',
    selectIsEnabled: selectWebNotificationsForCallsEnabled,
  },
  messages: {
    kind: 'message',
    titleId: 'Notifications.Browser.title_messages',
    bodyId: 'Notifications.Browser.body_messages',
    selectIsEnabled: selectWebNotificationsForMessagesEnabled,
  },
  voicemails: {
    kind: 'voicemail',
    titleId: 'Notifications.Browser.title_voicemails',
    bodyId: 'Notifications.Browser.body_voicemails',
    selectIsEnabled: selectWebNotificationsForVoicemailsEnabled,
  },
};

/** Where a press on a notification leads. */
export const NOTIFICATION_KIND_ROUTES: Record<NotificationKind, AppRoute> = {
  call: AppRoute.CALLS,
  message: AppRoute.MESSAGES,
  voicemail: AppRoute.VOICEMAILS,
};
