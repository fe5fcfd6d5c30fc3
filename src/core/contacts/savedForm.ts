import { CONTACT_FIELD_NAMES } from './readers.ts';
import type { SimpleContact } from './types.ts';

/** An entry without a type is kept, so that its number or address is not lost. */
const keepFilledEntries = <Entry>(entries: Entry[] | undefined, getValue: (entry: Entry) => string | undefined) =>
  entries?.length ? entries.filter((entry) => getValue(entry)?.trim()) : undefined;

/** The contact without what only this program adds to it. */
export function prepareForSave(contact: SimpleContact): SimpleContact {
  const prepared: SimpleContact = {
    ...contact,
    blocked: contact.blocked ?? false,
    favorite: contact.favorite ?? false,
    phones: keepFilledEntries(contact.phones, ({ number }) => number),
    emails: keepFilledEntries(contact.emails, ({ email }) => email),
  };
  return Object.fromEntries(
    CONTACT_FIELD_NAMES.filter((field) => prepared[field] !== undefined).map((field) => [field, prepared[field]]),
  );
}

/** A photo picked on this machine has an address that no other device could open. */
export function withoutLocalPhoto({ imageUrl, ...contact }: SimpleContact): SimpleContact {
  return imageUrl && /^https?:/i.test(imageUrl) ? { ...contact, imageUrl } : contact;
}
