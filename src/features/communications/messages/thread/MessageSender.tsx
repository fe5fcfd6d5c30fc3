import { FormattedMessage } from 'react-intl';
import { getPhoneNumberDisplayLabel } from '#core/contacts/labels.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import type { Message } from '#core/messages/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';

type Props = { message: Pick<Message, 'incoming' | 'sourcePhoneNumber'> };

/** Says who wrote a message. On the screen its side and colour tell. */
export function MessageSender({ message: { incoming, sourcePhoneNumber } }: Props) {
  const contact = useAppSelector(selectContactByPhoneNumber(sourcePhoneNumber));
  return (
    <>
      {incoming ? (
        getPhoneNumberDisplayLabel({ phoneNumberOrEmpty: sourcePhoneNumber, contact })
      ) : (
        <FormattedMessage id="Messages.you" />
      )}
      {': '}
    </>
  );
}
