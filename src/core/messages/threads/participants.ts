import { weakMapMemoize } from '@reduxjs/toolkit';
import { getContactFromPhoneNumberMap } from '../../contacts/lookup.ts';
import { getContactDisplayName } from '../../contacts/names.ts';
import type { PhoneNumberContactMap, StoredContact } from '../../contacts/types.ts';
import { formatPhoneNumber } from '../../phone/phoneNumbers.ts';
import type { Thread, ThreadWithDisplayName } from './types.ts';

/** The number of the other side, or those of everyone in a group. */
export function getThreadRemoteNumbers(thread: Thread | false): string[] {
  if (!thread) return [];
  if (thread.group && thread.targetPhoneNumbers?.length) return thread.targetPhoneNumbers;
  return [thread.incoming ? thread.sourcePhoneNumber : thread.targetPhoneNumber];
}

/** Formats the numbers for display. Memoised: formatting is slow, and every search and contact change asks again. */
export const formatThreadRemoteNumbers = weakMapMemoize((thread: Thread | false) =>
  getThreadRemoteNumbers(thread).map((phoneNumber) => formatPhoneNumber(phoneNumber)),
);

/** Memoised, so that a conversation that has not changed stays the same object, and its row on the screen as it is. */
export const withThreadDisplayName = weakMapMemoize(
  (thread: Thread, contacts: PhoneNumberContactMap, country: string): ThreadWithDisplayName => {
    const names = formatThreadRemoteNumbers(thread).map((phoneNumber) => {
      const contact = getContactFromPhoneNumberMap(phoneNumber, contacts, country);
      return contact ? getContactDisplayName(contact) : phoneNumber;
    });
    return { ...thread, displayName: names.join(', ') };
  },
);

export const findThreadContact = (
  thread: Thread | false | undefined,
  contacts: PhoneNumberContactMap,
  country: string,
): StoredContact | undefined =>
  thread
    ? getContactFromPhoneNumberMap(
        thread.incoming ? thread.sourcePhoneNumber : thread.targetPhoneNumber,
        contacts,
        country,
      )
    : undefined;

/** The user's number through which the conversation runs. */
export const getThreadCategoryId = ({ incoming, sourceCategoryId, targetCategoryId }: Thread) =>
  incoming ? targetCategoryId : sourceCategoryId;
