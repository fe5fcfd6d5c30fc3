import { isFraudCall, isMissedGreetingCall } from '#core/calls/callOutcome.ts';
import type { CallLog } from '#core/calls/types.ts';
import { selectDisplayCategoriesById } from '#core/categories/selectors.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { DetailPane } from '../page/DetailPane.tsx';
import { InfoTopBarPageType } from '../top-bar/InfoTopBarPageType.ts';
import { PartyTopBar } from '../top-bar/PartyTopBar.tsx';
import { CallsInfoMainContent } from './CallsInfoMainContent.tsx';

/** The right column with one call. Give it a new key for another call. */
export function CallsInfoMain({ callLog }: { callLog: CallLog }) {
  const contact = useAppSelector(selectContactByPhoneNumber(callLog.secondPartyPhone));
  const category = useAppSelector(selectDisplayCategoriesById)[callLog.categoryId];
  const { greetingNumber = '', greetingName = '' } = callLog.greeting;
  const isFraud = isFraudCall(callLog);

  return (
    <DetailPane>
      <PartyTopBar
        type={InfoTopBarPageType.PAGE_CALLS}
        phoneNumberOrEmpty={callLog.secondPartyPhone}
        contact={contact}
        category={category}
        greeting={isMissedGreetingCall(callLog) ? { greetingNumber, greetingName } : undefined}
        hasSpamIcon={isFraud}
        isCallbackDisabled={isFraud}
      />
      <CallsInfoMainContent callLog={callLog} contact={contact} />
    </DetailPane>
  );
}
