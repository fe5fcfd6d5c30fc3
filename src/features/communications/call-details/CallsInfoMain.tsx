import { useState } from 'react';
import { useIntl } from 'react-intl';
import { isFraudCall, isMissedGreetingCall } from '#core/calls/callOutcome.ts';
import type { CallLog } from '#core/calls/types.ts';
import { selectDisplayCategoriesById } from '#core/categories/selectors.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import { DetailPane } from '../page/DetailPane.tsx';
import { InfoTopBarPageType } from '../top-bar/InfoTopBarPageType.ts';
import { PartyTopBar } from '../top-bar/PartyTopBar.tsx';
import { Transcription } from '../transcription/block/Transcription.tsx';
import { TranscriptionLimitModals } from '../transcription/block/TranscriptionLimitModals.tsx';
import { BackGlyph } from '../transcription/glyphs.ts';
import { CallsInfoMainContent, TranscriptionView } from './CallsInfoMainContent.tsx';

/** The right column with one call. Give it a new key for another call. */
export function CallsInfoMain({ callLog }: { callLog: CallLog }) {
  const { formatMessage } = useIntl();
  const [isViewingTranscription, setIsViewingTranscription] = useState(false);
  const openButton = useFocusRecovery<HTMLButtonElement>(isViewingTranscription);
  const contact = useAppSelector(selectContactByPhoneNumber(callLog.secondPartyPhone));
  const category = useAppSelector(selectDisplayCategoriesById)[callLog.categoryId];
  const { greetingNumber = '', greetingName = '' } = callLog.greeting;
  const isFraud = isFraudCall(callLog);

  const backButton = (
    <IconButton
      colorScheme="black"
      aria-label={formatMessage({ id: 'Features.CallTranscription.Labels.back' })}
      onClick={() => setIsViewingTranscription(false)}
    >
      <BackGlyph />
    </IconButton>
  );
  const transcription = (
    <Transcription
      callLog={callLog}
      openButtonRef={openButton}
      onNavigateToTranscriptionView={() => setIsViewingTranscription(true)}
    />
  );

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
        backButton={isViewingTranscription && backButton}
      />
      {isViewingTranscription ? (
        <TranscriptionView callLog={callLog} />
      ) : (
        <CallsInfoMainContent callLog={callLog} contact={contact} transcription={transcription} />
      )}
      <TranscriptionLimitModals />
    </DetailPane>
  );
}
