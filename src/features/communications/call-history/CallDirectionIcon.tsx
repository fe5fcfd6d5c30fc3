import { useIntl } from 'react-intl';
import { IconColor } from '#components/icon/IconColor.ts';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { isMissedCall } from '#core/calls/callOutcome.ts';
import type { CallLog } from '#core/calls/types.ts';
import styles from './CallDirectionIcon.module.css';
import { getCallTypeId } from './callKinds.ts';

function getLook(callLog: CallLog): { name: IconName; iconColor: IconColor } {
  if (callLog.isTransferredCall) return { name: IconName.TRANSFER_CALL, iconColor: IconColor.WARNING };
  if (isMissedCall(callLog)) return { name: IconName.MISSED_INCOMING_CALL, iconColor: IconColor.DANGER };
  return { name: callLog.incoming ? IconName.INCOMING_CALL : IconName.OUTGOING_CALL, iconColor: IconColor.B2B_GREEN };
}

type Props = { callLog: CallLog; size?: IconSize };

export function CallDirectionIcon({ callLog, size = IconSize.TINY }: Props) {
  const { formatMessage } = useIntl();
  const labelId = callLog.isTransferredCall ? 'CallLogs.transferred_call' : getCallTypeId(callLog);
  return (
    <span role="img" aria-label={formatMessage({ id: labelId })} className={styles.icon}>
      <IconCommon {...getLook(callLog)} size={size} />
    </span>
  );
}
