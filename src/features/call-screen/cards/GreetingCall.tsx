import voice from '@material-design-icons/svg/round/record_voice_over.svg?raw';
import { FormattedMessage } from 'react-intl';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import type { CallGreeting, SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { keepDigitsTogether } from '#core/text.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { CallButtonTooltip } from '../buttons/CallButtonTooltip.tsx';
import styles from './GreetingCall.module.css';
import { SIPCallsListItemNotification } from './SIPCallsListItemNotification.tsx';

const VoiceGlyph = createGlyph(voice);

type Props = { call: SipCall; isCallOngoing: boolean };

/** Names the greeting through which the caller came. */
const GreetingText = ({ greeting }: { greeting: CallGreeting }) => (
  <FormattedMessage
    id="SIP.Calls.UI.greeting_call"
    values={{
      name: <strong>{greeting.greetingName || keepDigitsTogether(formatPhoneNumber(greeting.greetingNumber))}</strong>,
    }}
  />
);

export const SIPCallsListItemGreetingCallIcon = ({ call: { greeting }, isCallOngoing }: Props) =>
  isCallOngoing &&
  greeting?.greetingNumber && (
    <CallButtonTooltip content={<GreetingText greeting={greeting} />} placement="top-start">
      <span className={styles.icon} data-testid={testIds.sipCallsListItemGreetingCallIcon}>
        <VoiceGlyph size="small" />
      </span>
    </CallButtonTooltip>
  );

export const SIPCallsListItemNotificationGreetingCall = ({ call: { greeting }, isCallOngoing }: Props) =>
  !isCallOngoing &&
  greeting?.greetingNumber && (
    <SIPCallsListItemNotification
      icon={<VoiceGlyph />}
      content={<GreetingText greeting={greeting} />}
      testId={testIds.sipCallsListItemNotificationGreetingCall}
    />
  );
