import type { Category } from '../categories/types.ts';
import { utcNowText } from '../dates.ts';
import { generateRandomId } from '../ids.ts';
import { normalizePhoneNumber } from '../phone/phoneNumbers.ts';
import type { Message } from './types.ts';

type OutgoingMessage = {
  message: string | File;
  category: Category;
  targetPhoneNumbers: string[];
};

/** A message of which nobody has said yet what it holds. */
export type MessageDraft = Omit<Message, 'type'>;

/** A message as it is before the service has given it an id and a conversation. */
export function buildOutgoingMessage({ message, category, targetPhoneNumbers }: OutgoingMessage): MessageDraft {
  // In the form that the service gives them: blocked numbers, for one, are compared as text.
  const recipients = [...new Set(targetPhoneNumbers.map(normalizePhoneNumber))];
  const isText = typeof message === 'string';
  return {
    id: generateRandomId(),
    threadId: '',
    creatorId: '',
    createdAt: utcNowText(),
    incoming: false,
    group: false,
    sourceCategoryId: category.id,
    targetCategoryId: '',
    sourcePhoneNumber: category.virtualPhoneNumber.number,
    targetPhoneNumber: recipients[0] ?? '',
    targetPhoneNumbers: recipients,
    sms: isText,
    mms: !isText,
    body: isText ? message : '',
  };
}
