import type { ImmutableMap } from './immutableMap.ts';

export const PhoneType = { MOBILE: 'mobile', MAIN: 'main', HOME: 'home', WORK: 'work', OTHER: 'other' } as const;
export const EmailType = { HOME: 'home', WORK: 'work', OTHER: 'other' } as const;

/** Where a contact of the contacts page comes from; beside it stand the names of the connected CRMs. */
export const ContactSource = { ZELVO: 'ZELVO' } as const;

/** The first name of the placeholder that stands for a number without a known owner. */
export const UNKNOWN_CONTACT_NAME = 'Unknown';

export type ContactPhone = {
  /** The number as it was entered, not normalised. */
  number: string;
  /** Without spaces and "+". */
  normalNumber?: string;
  /** A `PhoneType` or a name in the user's language. */
  type?: string;
  favorite?: boolean;
};

export type ContactEmail = { email: string; type?: string };

/** One of the user's own contacts, as the service keeps it. */
export type SimpleContact = {
  id?: string;
  /** The user's number to which the contact belongs. */
  categoryId?: string;
  firstName?: string;
  lastName?: string;
  jobTitle?: string;
  company?: string;
  notes?: string;
  blocked?: boolean;
  favorite?: boolean;
  phones?: ContactPhone[];
  emails?: ContactEmail[];
  imageUrl?: string;
  /** The rest is kept for other devices and never read here. */
  birthday?: unknown;
  urls?: unknown;
  addresses?: unknown;
  socialProfiles?: unknown;
  phoneBookId?: unknown;
};

/** A contact as the store holds it. */
export type StoredContact = SimpleContact & { id: string; key: string; isFriend: boolean; displayName: string };

/** Contacts by the digits of each of their numbers; a plain `Map` will do for a look-up. */
export type PhoneNumberContactMap = Pick<ImmutableMap<StoredContact>, 'get' | 'size'>;

/** What the contact form hands over. */
export type ContactFormValues = Omit<SimpleContact, 'imageUrl'> & {
  /** A text keeps the photo, picked files replace it, null removes it. */
  imageUrl?: string | FileList | File[] | null;
};
