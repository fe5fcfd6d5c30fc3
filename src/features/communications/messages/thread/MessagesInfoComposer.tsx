import { useState } from 'react';
import type { Category } from '#core/categories/types.ts';
import { selectUnsentFile } from '#core/messages/selectors.ts';
import { sendThreadMessage } from '#core/messages/sending.ts';
import { setUnsentFile } from '#core/messages/state.ts';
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
  const unsentFile = useAppSelector(selectUnsentFile(thread.threadId));
  const [typed, setTyped] = useState<MessageContent>('');
  const [isSendingFile, setIsSendingFile] = useState(false);
  const [textsUnderWay, setTextsUnderWay] = useState(0);

  const value = typed || unsentFile || '';

  const change = (content: MessageContent) => {
    if (value === unsentFile) dispatch(setUnsentFile(thread.threadId));
    setTyped(content);
  };

  const send = async (content: MessageContent, category: Category) => {
    const { threadId, group } = thread;
    const targetPhoneNumbers = formatThreadRemoteNumbers(thread);
    const sending = sendThreadMessage({ content, category, targetPhoneNumbers, threadId, group });
    if (typeof content === 'string') {
      // The next text can be written and sent meanwhile. One that fails stands in the conversation.
      change('');
      setTextsUnderWay((count) => count + 1);
      await dispatch(sending);
      setTextsUnderWay((count) => count - 1);
    } else {
      change(content);
      setIsSendingFile(true);
      await dispatch(sending);
      setIsSendingFile(false);
      setTyped('');
    }
  };

  return (
    <SMSCore
      className={styles.composer}
      value={value}
      activeThreadCategory={threadCategory}
      isDisabled={!isMessageContentValid(value)}
      isSending={isSendingFile || (textsUnderWay > 0 && value === '')}
      onChange={change}
      onSend={(content, category) => void send(content, category)}
    />
  );
}
