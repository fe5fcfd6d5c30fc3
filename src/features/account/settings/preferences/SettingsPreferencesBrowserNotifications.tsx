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
import { SettingsSection } from '../SettingsSection.tsx';
import { PreferencesSectionAnchor } from './PreferencesSectionAnchor.ts';
import { SettingsPreferencesToggle } from './SettingsPreferencesToggle.tsx';

const NOTIFICATIONS = [
  {
    kind: 'incoming_call',
    preference: 'webNotificationsForCallsEnabled',
    selectIsOn: selectWebNotificationsForCallsEnabled,
    status: 'updateIncomingCallNotification',
  },
  {
    kind: 'new_message',
    preference: 'webNotificationsForMessagesEnabled',
    selectIsOn: selectWebNotificationsForMessagesEnabled,
    status: 'updateNewMessageNotification',
  },
  {
    kind: 'new_voicemail',
    preference: 'webNotificationsForVoicemailsEnabled',
    selectIsOn: selectWebNotificationsForVoicemailsEnabled,
    status: 'updateNewVoicemailNotification',
  },
] as const;

export const SettingsPreferencesBrowserNotifications = () => (
  <SettingsSection
    anchor={PreferencesSectionAnchor.BROWSER_NOTIFICATIONS}
    title={<FormattedMessage id="Settings.BrowserNotifications.title" />}
  >
    {NOTIFICATIONS.map((notification) => (
      <NotificationToggle key={notification.kind} {...notification} />
    ))}
  </SettingsSection>
);

function NotificationToggle({ kind, preference, selectIsOn, status }: (typeof NOTIFICATIONS)[number]) {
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
