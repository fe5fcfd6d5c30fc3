import type { Category } from '../categories/types.ts';
import {
  formatPhoneNumber,
  isNorthAmericanStyle,
  normalizePhoneNumber,
  parseStoredNumber,
} from '../phone/phoneNumbers.ts';
import { getServiceContactInfo } from '../phone/serviceContacts.ts';
import { capitalize } from '../text.ts';
import { getContactFullName, isUnknownContact } from './names.ts';
import { type ContactPhone, type SimpleContact, UNKNOWN_CONTACT_NAME } from './types.ts';

/** What kind of number this is for the contact, such as "Mobile"; the number without spaces and "+". */
export const getPhoneTypeLabel = (normalNumber: string, contact?: SimpleContact): string =>
  capitalize(contact?.phones?.find((phone) => phone.normalNumber === normalNumber)?.type ?? '');

type DisplayLabelOptions = {
  phoneNumberOrEmpty?: string;
  /** Stands for a caller who withholds the number. */
  clirText?: string;
  contact?: SimpleContact;
  showContactPhoneNumberAndType?: boolean;
  showPhoneNumberAfterContactName?: boolean;
  hideUnknownContactNumber?: boolean;
};

/** How a list or a call names the other side. */
export function getPhoneNumberDisplayLabel({
  phoneNumberOrEmpty: phoneNumber = '',
  clirText = '',
  contact,
  showContactPhoneNumberAndType = false,
  showPhoneNumberAfterContactName = false,
  hideUnknownContactNumber = false,
}: DisplayLabelOptions): string {
  const { serviceContactDisplayName } = getServiceContactInfo({ phoneNumber });
  if (serviceContactDisplayName) return serviceContactDisplayName;
  if (!phoneNumber) return clirText;

  const formattedNumber = formatPhoneNumber(phoneNumber);
  if (showContactPhoneNumberAndType) {
    const type = getPhoneTypeLabel(phoneNumber, contact);
    return type ? `${formattedNumber} (${type})` : formattedNumber;
  }
  const fullName = getContactFullName(contact);
  if (!fullName) return formattedNumber;
  const name = isUnknownContact(contact) ? UNKNOWN_CONTACT_NAME : fullName;
  if (hideUnknownContactNumber && isUnknownContact(contact)) return name;
  return showPhoneNumberAfterContactName ? `${name} ${formattedNumber}` : fullName;
}

/** The number as the service knows it. Of "(646) 228-5218" it may know no more than that, and not its country. */
export const getNormalNumber = ({ number, normalNumber = '' }: ContactPhone) =>
  isNorthAmericanStyle(number) && normalNumber === normalizePhoneNumber(number) ? '' : normalNumber;

/** No country code begins with 0. */
const toDialableNumber = (phone: ContactPhone, countryCode?: string) =>
  parseStoredNumber(phone.number, countryCode)?.number ??
  (/^[1-9]/.test(getNormalNumber(phone)) ? `+${phone.normalNumber}` : phone.number);

export type ContactPhoneOption = {
  avatarProps: { imageSrc?: string; backgroundColor?: string; fullName: string };
  /** The name, followed by the type of the number. */
  contactFullName: string;
  phoneNumber: string;
  contactId?: string;
};

/** One choice for each number of each contact. */
export function buildContactPhoneOptions(
  contacts: SimpleContact[],
  categories: Pick<Category, 'id' | 'color'>[],
  countryCode?: string,
): ContactPhoneOption[] {
  const colors = new Map(categories.map(({ id, color }) => [id, color]));
  return contacts.flatMap((contact) => {
    const isUnknown = isUnknownContact(contact);
    const name = isUnknown ? UNKNOWN_CONTACT_NAME : getContactFullName(contact);
    return (contact.phones ?? []).map((phone) => {
      const { type } = phone;
      const phoneNumber = toDialableNumber(phone, countryCode);
      const shownName = name || formatPhoneNumber(phoneNumber);
      return {
        avatarProps: {
          imageSrc: contact.imageUrl,
          backgroundColor: colors.get(contact.categoryId ?? ''),
          fullName: shownName,
        },
        contactFullName: type && !isUnknown ? `${shownName} (${capitalize(type)})` : shownName,
        phoneNumber,
        contactId: contact.id,
      };
    });
  });
}
