import { useIntl } from 'react-intl';
import { DetailSectionWithTitle } from '#components/detail-section/DetailSectionWithTitle.tsx';
import { IconSize } from '#components/icon/IconSize.ts';
import { useAudioDateLabel } from '#components/time-labels/useAudioDateLabel.ts';
import { formatCallDuration } from '#core/calls/callDuration.ts';
import { isMissedCall } from '#core/calls/callOutcome.ts';
import type { CallLog } from '#core/calls/types.ts';
import { getPhoneNumberDisplayLabel } from '#core/contacts/labels.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { classNames } from '#ui/classNames.ts';
import { CallDirectionIcon } from '../call-history/CallDirectionIcon.tsx';
import { CallKind } from '../call-history/CallKind.tsx';
import { getCallTypeId } from '../call-history/callKinds.ts';
import styles from './CallDetailsSection.module.css';

export function CallDetailsSection({ callLog, contact }: { callLog: CallLog; contact?: SimpleContact }) {
  const { formatMessage } = useIntl();
  const startLabel = useAudioDateLabel(callLog.startedAt);
  const numberLabel = getPhoneNumberDisplayLabel({
    phoneNumberOrEmpty: callLog.secondPartyPhone,
    contact,
    clirText: formatMessage({ id: 'App.clir_calling_line_identification_restriction' }),
    showContactPhoneNumberAndType: true,
  });

  return (
    <DetailSectionWithTitle title={formatMessage({ id: 'CallLogs.call_details_title' })}>
      <div className={styles.row}>
        <CallDirectionIcon callLog={callLog} size={IconSize.DEFAULT} />
        <div className={styles.info}>
          <span className={classNames(styles.number, isMissedCall(callLog) && styles.missed)}>{numberLabel}</span>
          <CallKind callLog={callLog}>
            <span>{formatMessage({ id: getCallTypeId(callLog) })}</span>
          </CallKind>
        </div>
        <div className={styles.time}>
          <span>{startLabel}</span>
          <span>{formatCallDuration({ callDuration: callLog.duration }).callDurationAsFormatted}</span>
        </div>
      </div>
    </DetailSectionWithTitle>
  );
}
