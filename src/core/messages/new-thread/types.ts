import type { Category } from '../../categories/types.ts';
import type { SimpleContact } from '../../contacts/types.ts';
import type { ModalProps } from '../../modals/modalIds.ts';

export type Recipient = {
  id: string;
  /** In international format; `undefined` if what was typed cannot be read as a number. */
  phoneNumber?: string;
  label: string;
  isValid: boolean;
  contact?: SimpleContact;
  /** The user's number that the contact belongs to, if it can send messages. */
  category?: Category;
};

/** What the user has entered in "New message". It outlives the dialog, which others can cover or close. */
export type NewThreadDraft = {
  id: string;
  /** The dialog that was opened with this very list finds its draft again by it. */
  openedWith: ModalProps['NEW_THREAD']['phoneNumbers'];
  recipients: Recipient[];
  /** What is typed into the recipient field, and is no recipient yet. */
  recipientText: string;
  content: string | File;
  categoryId?: string;
  /** Until the sending number is fixed, it follows the recipients. */
  isCategoryFixed: boolean;
  isSending: boolean;
  /** Stays the same object through all changes, so that a second try to send the draft is known as such. */
  source: object;
};
