/*
 * Derives the text that names a contact. The full name comes first, and both the display name and
 * the title fall back to other fields when it is empty.
 */
import { formatPhoneNumber } from '../phone/phoneNumbers.ts';
import { type SimpleContact, UNKNOWN_CONTACT_NAME } from './types.ts';

type NamedContact = Pick<SimpleContact, 'firstName' | 'lastName'>;

/**
 * Trimming the joined result as well drops the space that a missing part leaves. Without any name
 * the result is '', which lets the || chains below move on.
 */
export const getContactFullName = (contact?: NamedContact): string =>
  `${contact?.firstName?.trim() ?? ''} ${contact?.lastName?.trim() ?? ''}`.trim();

/** Stands for a number without a known owner. */
export const isUnknownContact = (contact?: NamedContact): boolean =>
  contact?.firstName?.trim() === UNKNOWN_CONTACT_NAME;

/** Gives the first of the contact's fields that identifies it. */
export const getContactDisplayName = (contact: SimpleContact): string =>
  getContactFullName(contact) ||
  contact.firstName ||
  contact.lastName ||
  contact.company ||
  (contact.phones?.[0] ? contact.phones[0].number : contact.emails?.[0]?.email) ||
  '';

export function getContactTitle(
  contact: (NamedContact & { displayName?: string }) | undefined,
  isUnknownNamed = false,
): string {
  if (!contact) return '';
  if (isUnknownNamed && isUnknownContact(contact)) return UNKNOWN_CONTACT_NAME;
  return getContactFullName(contact) || formatPhoneNumber(contact.displayName);
}
