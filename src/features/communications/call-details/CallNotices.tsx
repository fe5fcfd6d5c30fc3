import type { ReactNode } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { isFraudCall, isMissedGreetingCall } from '#core/calls/callOutcome.ts';
import type { CallLog, CallLogGreeting } from '#core/calls/types.ts';
import { getPhoneNumberDisplayLabel } from '#core/contacts/labels.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { keepDigitsTogether } from '#core/text.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './CallNotices.module.css';

/** The banners above the details: spam, a transfer, and what became of a call to a greeting. */
export function CallNotices({ callLog }: { callLog: CallLog }) {
  const { greeting, isTransferredCall, transfereeNumber } = callLog;
  const answeredBy = greeting.answeredUserName || formatPhoneNumber(greeting.answeredPhoneNumber);

  return (
    <div className={styles.notices}>
      {isFraudCall(callLog) && (
        <Notice tone="danger" iconName={IconName.WARNING} testId={testIds.callsInfoFraudNoticeBanner}>
          <FormattedMessage id="CallLogs.fraud_call_notice" />
        </Notice>
      )}
      {isTransferredCall && transfereeNumber && <TransferNotice phoneNumber={transfereeNumber} />}
      {answeredBy && (
        <Notice tone="success" iconName={IconName.CALL} testId={testIds.callsInfoGreetingAnsweredByBanner}>
          <FormattedMessage
            id="CallLogs.greeting_answered_by"
            values={{ answeredBy: <b>{keepDigitsTogether(answeredBy)}</b> }}
          />
        </Notice>
      )}
      {isMissedGreetingCall(callLog) && <CallbackNotice greeting={greeting} />}
    </div>
  );
}

function TransferNotice({ phoneNumber }: { phoneNumber: string }) {
  const { formatMessage } = useIntl();
  const contact = useAppSelector(selectContactByPhoneNumber(phoneNumber));
  const label = getPhoneNumberDisplayLabel({
    phoneNumberOrEmpty: phoneNumber,
    contact,
    showPhoneNumberAfterContactName: true,
  });

  return (
    <Notice tone="warning" iconName={IconName.TRANSFER_CALL}>
      {formatMessage({ id: 'CallLogs.call_transfer_details' }, { contact: keepDigitsTogether(label) })}
    </Notice>
  );
}

function CallbackNotice({ greeting }: { greeting: CallLogGreeting }) {
  const calledBackBy = greeting.callbackUserName || formatPhoneNumber(greeting.callbackPhoneNumber);

  return calledBackBy ? (
    <Notice tone="success" iconName={IconName.CHECK_CIRCLE_FILLED} testId={testIds.callsInfoGreetingCalledBackBanner}>
      <FormattedMessage
        id="CallLogs.greeting_called_back_by"
        values={{ calledBackBy: <b>{keepDigitsTogether(calledBackBy)}</b> }}
      />
    </Notice>
  ) : (
    <Notice tone="info" iconName={IconName.INFO_FILLED} testId={testIds.callsInfoGreetingCallbackInfoBanner}>
      <FormattedMessage
        id="CallLogs.greeting_callback_info"
        values={{ greetingNumber: <b>{keepDigitsTogether(formatPhoneNumber(greeting.greetingNumber))}</b> }}
      />
    </Notice>
  );
}

type NoticeProps = {
  tone: 'danger' | 'warning' | 'success' | 'info';
  iconName: IconName;
  testId?: string;
  children: ReactNode;
};

const Notice = ({ tone, iconName, testId, children }: NoticeProps) => (
  <p {...testIdProps(testId)} className={classNames(styles.notice, styles[tone])}>
    <IconCommon name={iconName} />
    <span>{children}</span>
  </p>
);
