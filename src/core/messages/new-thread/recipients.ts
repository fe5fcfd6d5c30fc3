import { findCategoryById } from '../../categories/availability.ts';
import type { Category } from '../../categories/types.ts';
import { findContactByPhoneNumber } from '../../contacts/lookup.ts';
import { getContactFullName } from '../../contacts/names.ts';
import type { SimpleContact } from '../../contacts/types.ts';
import { arePhoneNumbersEqual, DEFAULT_REGION, parsePhoneNumber } from '../../phone/phoneNumbers.ts';
import type { Recipient } from './types.ts';

type RecipientSource = {
  /** The number as it was typed or picked, not normalised. */
  phoneNumber: string;
  contactId?: string;
  contacts: SimpleContact[];
  categories: Category[];
  region?: string;
};

export function getRecipientDetails(source: RecipientSource): Omit<Recipient, 'id'> {
  const { phoneNumber: input, contactId, contacts, categories } = source;
  const region = source.region || DEFAULT_REGION;
  const parsed = parsePhoneNumber(input, region);
  const phoneNumber = parsed?.formatInternational();
  // Of two numbers with a semicolon between them, the second is read as an extension of the first.
  const isValid = parsed?.isValid() === true && !parsed.ext;
  const contact = contactId
    ? contacts.find(({ id }) => id === contactId)
    : findContactByPhoneNumber(input, contacts, region);
  if (!contact) return { phoneNumber, isValid, label: (parsed?.isPossible() && phoneNumber) || input };

  const name = getContactFullName(contact) || phoneNumber || input;
  const phone = contact.phones?.find(({ number, normalNumber }) =>
    arePhoneNumbersEqual(normalNumber || number, input, region),
  );
  const label = phone?.type ? `${name} (${phone.type})` : name;
  return { phoneNumber, isValid, label, contact, category: findCategoryById(categories, contact.categoryId) };
}

export const getRecipientPhoneNumbers = (recipients: Recipient[]): string[] =>
  recipients.flatMap(({ phoneNumber }) => phoneNumber || []);
