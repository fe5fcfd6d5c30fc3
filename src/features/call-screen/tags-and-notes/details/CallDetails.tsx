import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { formatCallDuration } from '#core/calls/callDuration.ts';
import { useDialogTitleId } from '#ui/modal-frame/DialogTitleId.ts';
import styles from './CallDetails.module.css';
import { Heading } from './Heading.tsx';

export const CallDirection = { INCOMING: 'INCOMING', OUTGOING: 'OUTGOING' } as const;
export type CallDirection = (typeof CallDirection)[keyof typeof CallDirection];

type Props = {
  /** When it was answered. */
  callDurationStart: number;
  callDurationEnd: number;
  callDirection: CallDirection;
  /** Empty if the number belongs to no contact. */
  contactName: string;
  companyName: string;
  phoneNumber: string;
  phoneNumberType: string;
};

export function CallDetails({
  callDurationStart,
  callDurationEnd,
  callDirection,
  contactName,
  companyName,
  phoneNumber,
  phoneNumberType,
}: Props) {
  const isIncoming = callDirection === CallDirection.INCOMING;
  const callDuration = Math.floor((callDurationEnd - callDurationStart) / 1000);
  return (
    <section>
      <Heading id={useDialogTitleId()}>
        <FormattedMessage id="Modals.CallDetails.CallDetails.title" />
      </Heading>
      <div className={styles.call}>
        <IconCommon name={isIncoming ? IconName.INCOMING_CALL : IconName.OUTGOING_CALL} className={styles.icon} />
        <div className={styles.party}>
          <p className={styles.title}>
            {contactName ? `${contactName} ${companyName}` : `${phoneNumber} ${phoneNumberType}`}
          </p>
          <p className={styles.direction}>
            <FormattedMessage id={isIncoming ? 'CallLogs.incoming_call' : 'CallLogs.outgoing_call'} />
          </p>
        </div>
        <span className={styles.duration}>{formatCallDuration({ callDuration }).callDurationAsFormatted}</span>
      </div>
    </section>
  );
}
