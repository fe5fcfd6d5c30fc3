import { normalizePhoneNumber } from '../../phone/phoneNumbers.ts';

/** Somebody about whom the CRMs are asked. */
export type CrmPerson = {
  /** The id of a contact or a prospect; empty for somebody of whom only the number is known. */
  contactId: string;
  phoneNumbers: string[];
  /** The id that a CRM gave the person, when its search found them. */
  appContactId?: string;
};

/** The key under which the store keeps what the CRMs know of this person. */
export const getCrmPersonKey = ({ contactId, phoneNumbers }: CrmPerson): string =>
  contactId || phoneNumbers.map(normalizePhoneNumber).join();
