/*
 * Renders one toggle for each kind of browser notification, driven by a single table. The key of
 * an entry is the preference that gets updated, and its fields tell which texts, which selector
 * and which request status belong to it. A switch dispatches the update, and the new value comes
 * back through the selector. Another kind of notification needs an entry in the table but no new
 * markup.
 */
import { FormattedMessage } from 'react-intl';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { updateBrowserNotificationPreference } from '#core/user/operations.ts';
import {
  selectUserStatuses,
  selectWebNotificationsForCallsEnabled,
  selectWebNotificationsForMessagesEnabled,
  selectWebNotificationsForVoicemailsEnabled,
} from '#core/user/selectors.ts';
import type { WebNotificationPreference } from '#core/user/types.ts';
import { SettingsSection } from '../SettingsSection.tsx';
import { PreferencesSectionAnchor } from './PreferencesSectionAnchor.ts';
import { SettingsPreferencesToggle } from './SettingsPreferencesToggle.tsx';

/**
 * satisfies makes the compiler demand an entry for every preference, while as const keeps the
 * strings literal so that the message ids built from kind can be checked. For example,
 * 'incoming_call' becomes
 * 'Settings.BrowserNotifications.Preferences.incoming_call_notification_title'.
 */
const NOTIFICATIONS = {
  webNotificationsForCallsEnabled: {
    kind: 'incoming_call',
    selectIsOn: selectWebNotificationsForCallsEnabled,
    status: 'updateIncomingCallNotification',
  },
  webNotificationsForMessagesEnabled: {
    kind: 'new_message',
    selectIsOn: selectWebNotificationsForMessagesEnabled,
    status: 'updateNewMessageNotification',
  },
  webNotificationsForVoicemailsEnabled: {
    kind: 'new_voicemail',
    selectIsOn: selectWebNotificationsForVoicemailsEnabled,
    status: 'updateNewVoicemailNotification',
  },
} as const satisfies Record<WebNotificationPreference, object>;
/**
 * Object.keys is typed as string[], hence the cast. The order of the table is the order on the
 * page.
 */
const PREFERENCES = Object.keys(NOTIFICATIONS) as WebNotificationPreference[];

export const SettingsPreferencesBrowserNotifications = () => (
  <SettingsSection
    anchor={PreferencesSectionAnchor.BROWSER_NOTIFICATIONS}
    title={<FormattedMessage id="Settings.BrowserNotifications.title" />}
  >
    {PREFERENCES.map((preference) => (
      <NotificationToggle key={preference} preference={preference} />
    ))}
  </SettingsSection>
);

/**
 * A component of its own, so that each toggle calls its hooks once per render, whatever the length
 * of the list.
 */
function NotificationToggle({ preference }: { preference: WebNotificationPreference }) {
  // status names the request of this one preference, so saving it disables this toggle and leaves
  // the others usable.
  const { kind, selectIsOn, status } = NOTIFICATIONS[preference];
  const dispatch = useAppDispatch();
  return (
    <SettingsPreferencesToggle
      titleId={`Settings.BrowserNotifications.Preferences.${kind}_notification_title`}
      descriptionId={`Settings.BrowserNotifications.Preferences.${kind}_notification_description`}
      isSwitchedOn={useAppSelector(selectIsOn)}
      isDisabled={useAppSelector(selectUserStatuses)[status] === RequestStatus.LOADING}
      onSwitch={(isOn) => void dispatch(updateBrowserNotificationPreference(preference, isOn))}
    />
  );
}
