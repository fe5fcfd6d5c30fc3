import { FormattedMessage } from 'react-intl';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { InfoOutlinedGlyph } from '#ui/glyphs/glyphs.ts';
import { SIPCallsListItemNotification } from './SIPCallsListItemNotification.tsx';

/** On this plan a manager can listen in. */
export function SIPCallsListItemNotificationCallWhispering({ isCallOngoing }: { isCallOngoing: boolean }) {
  const { isMaxPlan } = useUserCapabilities();
  return (
    isCallOngoing &&
    isMaxPlan && (
      <SIPCallsListItemNotification
        icon={<InfoOutlinedGlyph />}
        content={<FormattedMessage id="SIP.Calls.UI.CallWhisperingNotification" />}
      />
    )
  );
}
