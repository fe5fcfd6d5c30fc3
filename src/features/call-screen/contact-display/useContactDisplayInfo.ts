import { getContactDisplayName, isUnknownContact } from '#core/contacts/names.ts';
import { type SimpleContact, UNKNOWN_CONTACT_NAME } from '#core/contacts/types.ts';
import { translate } from '#core/intl.ts';
import { formatPhoneNumber, normalizePhoneNumber } from '#core/phone/phoneNumbers.ts';

type OtherParty = { phoneNumberRemote: string; contact?: SimpleContact };

const inParentheses = (text: string) => text && `(${text})`;

function getDisplayName(contact?: SimpleContact): string {
  if (!contact) return '';
  return isUnknownContact(contact) ? UNKNOWN_CONTACT_NAME : getContactDisplayName(contact);
}

/** How the other party of a call is shown. A text that is not known is empty. */
export function useContactDisplayInfo({ phoneNumberRemote, contact }: OtherParty) {
  const contactDisplayName = getDisplayName(contact);
  const contactCompany = contact?.company ?? '';
  const digits = normalizePhoneNumber(phoneNumberRemote);
  const phone = contact?.phones?.find(
    ({ number, normalNumber }) => normalizePhoneNumber(normalNumber || number) === digits,
  );
  const contactPhoneNumberType = phone?.type ?? '';
  const callDisplayPhoneNumber =
    formatPhoneNumber(phoneNumberRemote) || translate('App.clir_calling_line_identification_restriction');

  return {
    contactDisplayName,
    contactImageUrl: contact?.imageUrl ?? '',
    contactCompany,
    contactPhoneNumberType,
    contactEmail: contact?.emails?.[0]?.email ?? '',
    isContactFavorited: contact?.favorite ?? false,
    isContactBlocked: contact?.blocked ?? false,
    callDisplayPhoneNumber,
    callDisplayNameOrPhoneNumber: contactDisplayName || callDisplayPhoneNumber,
    callDisplayPhoneNumberType: inParentheses(contactPhoneNumberType),
    callDisplayCompanyName: inParentheses(contactCompany),
  };
}
