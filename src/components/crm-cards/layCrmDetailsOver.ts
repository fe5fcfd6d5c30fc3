import type { IntegrationContactDetails } from '#core/contacts/integrations/types.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { arePhoneNumbersEqual } from '#core/phone/phoneNumbers.ts';

/**
 * The contact with the names, numbers, e-mail addresses and company that a CRM has. What the CRM lacks stays as it is,
 * and so does the type of a number or an address that both have.
 */
export function layCrmDetailsOver(contact: SimpleContact = {}, details: IntegrationContactDetails): SimpleContact {
  const phones = details.phones?.map((number) => ({
    ...contact.phones?.find((phone) => arePhoneNumbersEqual(phone.number, number)),
    number,
  }));
  const emails = details.emails?.map((email) => contact.emails?.find((entry) => entry.email === email) ?? { email });
  return {
    ...contact,
    firstName: details.firstName || contact.firstName,
    lastName: details.lastName || contact.lastName,
    company: details.companyName || contact.company,
    phones: phones?.length ? phones : contact.phones,
    emails: emails?.length ? emails : contact.emails,
  };
}
