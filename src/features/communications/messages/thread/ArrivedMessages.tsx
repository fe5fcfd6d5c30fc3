import { FormattedMessage } from 'react-intl';
import { getMessageExcerptId, isMediaType } from '#core/messages/mediaExcerpts.ts';
import type { Message } from '#core/messages/types.ts';
import { Spoken } from '#ui/spoken/Spoken.tsx';
import { MessageSender } from './MessageSender.tsx';

/** Reads the messages aloud that have just arrived in the open conversation. */
export const ArrivedMessages = ({ messages }: { messages: Message[] }) => (
  <Spoken role="log">
    {messages.map((message) => (
      <span key={message.id}>
        <MessageSender message={message} />
        {isMediaType(message.type) ? <FormattedMessage id={getMessageExcerptId(message.type)} /> : message.body}
      </span>
    ))}
  </Spoken>
);
