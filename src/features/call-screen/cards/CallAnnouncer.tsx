import { FormattedMessage } from 'react-intl';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import type { SipCall } from '#core/sip/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { getCallStage, isCallCompleted } from '../contact-display/callProgress.ts';
import { useContactDisplayInfo } from '../contact-display/useContactDisplayInfo.ts';
import styles from './CallAnnouncer.module.css';
import { CALL_STAGE_TEXTS } from './callStageTexts.ts';

/**
 * Announces incoming calls and changes of state to a screen reader. Any new text here is spoken, so each line is keyed
 * by the call's number: its ids change during the set-up.
 */
export function CallAnnouncer({ calls }: { calls: SipCall[] }) {
  const newestByNumber = new Map(calls.toReversed().map((call) => [formatPhoneNumber(call.phoneNumbers.remote), call]));
  return (
    <div aria-live="assertive" className={styles.spoken}>
      {[...newestByNumber].map(([number, call]) => (
        <Announcement key={number} call={call} />
      ))}
    </div>
  );
}

function Announcement({ call }: { call: SipCall }) {
  const phoneNumberRemote = call.phoneNumbers.remote;
  const contact = useAppSelector(selectContactByPhoneNumber(phoneNumberRemote));
  const { callDisplayNameOrPhoneNumber } = useContactDisplayInfo({ phoneNumberRemote, contact });
  return (
    <p aria-atomic="true">
      <FormattedMessage
        id={isCallCompleted(call) ? 'SIP.Calls.UI.state_call_ended' : CALL_STAGE_TEXTS[getCallStage(call)]}
      />{' '}
      {callDisplayNameOrPhoneNumber}
    </p>
  );
}
