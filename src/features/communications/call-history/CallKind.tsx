import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { isFraudCall } from '#core/calls/callOutcome.ts';
import type { CallLog } from '#core/calls/types.ts';
import type { MessageId } from '#core/intl.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './CallKind.module.css';
import { useIsCampaignCall } from './callKinds.ts';

type BadgeProps = { textId: MessageId; variant: 'filled' | 'outlined' | 'fraud'; testId?: string };

const CallsListBadge = ({ textId, variant, testId }: BadgeProps) => (
  <span {...testIdProps(testId)} className={classNames(styles.badge, styles[variant])}>
    <FormattedMessage id={textId} />
  </span>
);

/** Shows the badge of a fraud, campaign or greeting call, and its children for any other call. */
export function CallKind({ callLog, children }: { callLog: CallLog; children: ReactNode }) {
  const isCampaignCall = useIsCampaignCall(callLog);

  if (isFraudCall(callLog)) {
    return (
      <CallsListBadge variant="fraud" textId="CallLogs.Badges.call_not_delivered" testId={testIds.callsFraudBadge} />
    );
  }
  if (isCampaignCall) {
    return (
      <CallsListBadge
        variant="outlined"
        textId="Features.PowerDialer.CallInfo.badge_campaign"
        testId={testIds.callsCampaignBadge}
      />
    );
  }
  if (callLog.greeting.greetingNumber)
    return <CallsListBadge variant="filled" textId="CallLogs.Badges.greeting_call" />;
  return children;
}
