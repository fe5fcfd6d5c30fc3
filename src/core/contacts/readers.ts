import {
  asBoolean,
  asId,
  asIs,
  asNumber,
  asText,
  changesOf,
  type Fields,
  listOf,
  type Reader,
  recordOf,
  required,
  withDefault,
} from '../readers.ts';
import type { ContactEmail, ContactPhone, SimpleContact } from './types.ts';

const readPhoneFields = recordOf<ContactPhone>({
  number: withDefault(asText, ''),
  normalNumber: asText,
  type: asText,
  favorite: asBoolean,
});

/** The service may know a phone by its normalised number alone. Without `number`, the next save would delete it. */
const readPhone: Reader<ContactPhone> = (value) => {
  const phone = readPhoneFields(value);
  if (!phone || phone.number) return phone;
  return phone.normalNumber ? { ...phone, number: phone.normalNumber } : undefined;
};

const CONTACT_FIELDS: Fields<SimpleContact> = {
  id: required(asId),
  categoryId: asText,
  firstName: asText,
  lastName: asText,
  jobTitle: asText,
  company: asText,
  notes: asText,
  blocked: asBoolean,
  favorite: asBoolean,
  phones: listOf(readPhone),
  emails: listOf(recordOf<ContactEmail>({ email: required(asText), type: asText })),
  imageUrl: asText,
  birthday: asIs,
  urls: asIs,
  addresses: asIs,
  socialProfiles: asIs,
  phoneBookId: asIs,
};

export const CONTACT_FIELD_NAMES = Object.keys(CONTACT_FIELDS) as (keyof SimpleContact)[];

export const readContactChanges = changesOf(CONTACT_FIELDS);

export const readContactsPage = recordOf<{ data: SimpleContact[]; totalCount: number }>({
  data: withDefault(listOf(recordOf(CONTACT_FIELDS)), []),
  totalCount: withDefault(asNumber, 0),
});
