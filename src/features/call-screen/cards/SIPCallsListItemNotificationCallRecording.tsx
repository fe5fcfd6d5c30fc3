import record from '@material-design-icons/svg/round/radio_button_checked.svg?raw';
import { FormattedMessage } from 'react-intl';
import { cancelRecordingOfCall } from '#core/sip/callRecording.ts';
import { selectSipStatuses } from '#core/sip/selectors.ts';
import { CallRecordingStatus, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { InfoOutlinedGlyph } from '#ui/glyphs/glyphs.ts';
import { isCallOngoing } from '../contact-display/callProgress.ts';
import { SIPCallsListItemNotification, SIPCallsListItemNotificationButton } from './SIPCallsListItemNotification.tsx';
import styles from './SIPCallsListItemNotificationCallRecording.module.css';

const RecordGlyph = createGlyph(record);

/** Tells business users that a call is recorded, and lets them stop it. */
export function SIPCallsListItemNotificationCallRecording({ call }: { call: SipCall }) {
  const dispatch = useAppDispatch();
  const { isUserB2B } = useUserCapabilities();
  const isStopping = useAppSelector(
    (state) => selectSipStatuses(state).statusCancelCallRecording === RequestStatus.LOADING,
  );
  const { callRecording } = call.statuses;

  if (!isUserB2B || !isCallOngoing(call.timestamps) || callRecording === CallRecordingStatus.OFF) return null;
  if (callRecording === CallRecordingStatus.CANCELLED) {
    return (
      <SIPCallsListItemNotification
        icon={<InfoOutlinedGlyph />}
        content={<FormattedMessage id="SIP.Calls.UI.CallRecording.cancellation_success_title" />}
      />
    );
  }
  return (
    <SIPCallsListItemNotification
      icon={<RecordGlyph className={styles.recording} />}
      content={<FormattedMessage id="SIP.Calls.UI.CallRecording.cancellation_title" />}
      button={
        <SIPCallsListItemNotificationButton
          isLoading={isStopping}
          onClick={() => void dispatch(cancelRecordingOfCall({ transactionId: call.ids.transaction }))}
        >
          <FormattedMessage id="SIP.Calls.UI.CallRecording.cancellation_button" />
        </SIPCallsListItemNotificationButton>
      }
    />
  );
}
