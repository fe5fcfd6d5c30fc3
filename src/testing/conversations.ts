import type { Category } from '#core/categories/types.ts';
import type { Thread } from '#core/messages/threads/types.ts';
import type { Message } from '#core/messages/types.ts';

/** The user's number in the conversations below. */
export const ownNumber = {
  id: 'office',
  name: 'Office',
  isVisible: true,
  virtualPhoneNumber: { number: '+33170000000', countryIsoCode: 'FR' },
} as Category;

/** A text from Ann to the user's number. */
export const textFromAnn = (id: string, fields: Partial<Message> = {}): Message => ({
  id,
  threadId: 'ann',
  type: 'TEXT',
  body: `text ${id}`,
  createdAt: '2025-02-03T10:00:00Z',
  incoming: true,
  sourceCategoryId: '',
  targetCategoryId: ownNumber.id,
  sourcePhoneNumber: '33612345678',
  targetPhoneNumber: '33170000000',
  group: false,
  creatorId: '',
  sms: true,
  mms: false,
  ...fields,
});

/** The user's conversation with Ann, as a page of conversations brings it. */
export const threadWithAnn = (fields: Partial<Thread> = {}): Thread => {
  const { silent, failedToSend, videoThumbnail, ...latestMessage } = textFromAnn('latest');
  return { ...latestMessage, unreadMessages: 0, ...fields };
};
