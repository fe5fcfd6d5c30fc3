import { useState } from 'react';
import type { Category } from '#core/categories/types.ts';
import { sendThreadMessage } from '#core/messages/sending.ts';
import { formatThreadRemoteNumbers } from '#core/messages/threads/participants.ts';
import { selectThreadCategory } from '#core/messages/threads/selectors.ts';
import type { Thread } from '#core/messages/threads/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { isMessageContentValid, type MessageContent } from '../composer/messageContent.ts';
import { SMSCore } from '../composer/SMSCore.tsx';
import styles from './MessagesInfoComposer.module.css';

/** Holds the typed text, so that a keystroke does not render the conversation again. */
export function MessagesInfoComposer({ thread }: { thread: Thread }) {
  const dispatch = useAppDispatch();
  const threadCategory = useAppSelector(selectThreadCategory(thread));
  const [value, setValue] = useState<MessageContent>('');
  const [isSending, setIsSending] = useState(false);

  const send = async (content: MessageContent, category: Category) => {
    const { threadId, group } = thread;
    const targetPhoneNumbers = formatThreadRemoteNumbers(thread);
    setIsSending(true);
    const isSent = await dispatch(sendThreadMessage({ content, category, targetPhoneNumbers, threadId, group }));
    setIsSending(false);
    // A failed text stands in the conversation, to be tried again. A failed file has only the composer.
    if (isSent || typeof content === 'string') setValue('');
  };

  return (
    <SMSCore
      className={styles.composer}
      value={value}
      activeThreadCategory={threadCategory}
      isDisabled={!isMessageContentValid(value)}
      isSending={isSending}
      onChange={setValue}
      onSend={(content, category) => void send(content, category)}
    />
  );
}
