import { weakMapMemoize } from '@reduxjs/toolkit';
import {
  arePhoneNumbersEqual,
  DEFAULT_REGION,
  FRENCH_REGIONS,
  normalizePhoneNumber,
  parsePhoneNumber,
} from '../phone/phoneNumbers.ts';
import { keepDigits } from '../text.ts';
import type { PhoneNumberContactMap, SimpleContact, StoredContact } from './types.ts';

/**
 * Finds the contact with this number, in whichever form either is written. It parses once, and makes at most three
 * look-ups.
 */
export function getContactFromPhoneNumberMap(
  phoneNumber: string | undefined,
  contacts: PhoneNumberContactMap,
  region = DEFAULT_REGION,
): StoredContact | undefined {
  const digits = keepDigits(phoneNumber);
  if (!digits || contacts.size === 0) return undefined;
  const parsed = parsePhoneNumber(digits, region);
  if (!parsed) return contacts.get(digits);
  return (
    contacts.get(parsed.nationalNumber) ??
    contacts.get(keepDigits(parsed.number)) ??
    (FRENCH_REGIONS.includes(parsed.country ?? '') ? contacts.get(`0${parsed.nationalNumber}`) : undefined)
  );
}

/** Those of the numbers that belong to a contact, in their order. */
export const findContactsByPhoneNumbers = (
  contacts: PhoneNumberContactMap,
  phoneNumbers: string[] | undefined,
  region = DEFAULT_REGION,
): StoredContact[] | undefined =>
  phoneNumbers
    ?.map((phoneNumber) => {
      const international = parsePhoneNumber(phoneNumber, region)?.formatInternational();
      return contacts.get(normalizePhoneNumber(international ?? phoneNumber));
    })
    .filter((contact) => contact !== undefined);

const getLastDigits = (phoneNumber: string) => keepDigits(phoneNumber).slice(-5);

/** Equal numbers have the same last digits in any form, so only a few contacts need to be compared. */
const groupByLastDigits = weakMapMemoize((contacts: SimpleContact[]) => {
  const groups = new Map<string, SimpleContact[]>();
  for (const contact of contacts) {
    for (const { number, normalNumber } of contact.phones ?? []) {
      const lastDigits = getLastDigits(normalNumber || number);
      const group = groups.get(lastDigits);
      if (group) group.push(contact);
      else groups.set(lastDigits, [contact]);
    }
  }
  return groups;
});

export const findContactByPhoneNumber = <Contact extends SimpleContact>(
  phoneNumber: string,
  contacts: Contact[],
  region = DEFAULT_REGION,
): Contact | undefined =>
  (groupByLastDigits(contacts).get(getLastDigits(phoneNumber)) as Contact[] | undefined)?.find(({ phones }) =>
    phones?.some(({ number, normalNumber }) => arePhoneNumbersEqual(normalNumber || number, phoneNumber, region)),
  );

/** The contacts behind the first of these numbers, each with only the number in question. */
export function findRecentContacts<Contact extends SimpleContact>(
  contacts: Contact[],
  phoneNumbers: string[],
  limit = 3,
): Contact[] {
  const recent: Contact[] = [];
  for (const phoneNumber of new Set(phoneNumbers)) {
    if (recent.length === limit) break;
    const contact = findContactByPhoneNumber(phoneNumber, contacts);
    const phones = contact?.phones?.filter(({ number }) => arePhoneNumbersEqual(number, phoneNumber));
    if (contact) recent.push({ ...contact, phones });
  }
  return recent;
}
