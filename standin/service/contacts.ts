import type { SimpleContact } from '#core/contacts/types.ts';
import { createFile } from './files.ts';
import { findRecord } from './records.ts';
import { type Context, Refusal, type Requests } from './requests.ts';

function changeContact({ account, push }: Context, contactId: string, changes: Partial<SimpleContact>) {
  const contact = Object.assign(findRecord(account.contacts, contactId), changes);
  push('SIMPLE_CONTACT_CHANGE', contact);
}

export const contactRequests: Requests = {
  'GET /mobile/v2/get-simple-contacts': (
    { offset, limit }: { offset: string; limit: string },
    { account: { contacts } },
  ) => ({ data: contacts.slice(Number(offset), Number(offset) + Number(limit)), totalCount: contacts.length }),

  'POST /mobile/save-simple-contact': (saved: SimpleContact, { account, push }) => {
    if (saved.id) {
      // A field that is not sent is removed, except the photo, which has its own requests.
      const previous = findRecord(account.contacts, saved.id);
      const contact = { ...saved, imageUrl: previous.imageUrl };
      account.contacts[account.contacts.indexOf(previous)] = contact;
      push('SIMPLE_CONTACT_CHANGE', contact);
      return { id: saved.id };
    }
    const contact = { ...saved, id: crypto.randomUUID() };
    account.contacts.push(contact);
    push('SIMPLE_CONTACT', contact);
    return { id: contact.id };
  },
  'POST /mobile/delete-simple-contact': ({ contactId }: { contactId: string }, { account, push }) => {
    const deleted = findRecord(account.contacts, contactId);
    account.contacts = account.contacts.filter((contact) => contact !== deleted);
    push('SIMPLE_CONTACT_DELETE', [contactId]);
  },

  'GET /mobile/contacts/generate-image-presigned-url': (
    { contactId, contentType }: { contactId: string; contentType: string },
    { account, service },
  ) => {
    findRecord(account.contacts, contactId);
    const { id, address } = createFile(service, contentType);
    return { objectId: id, presignedUrl: address };
  },
  'POST /mobile/contacts/save-simple-contact-image': (
    { contactId, objectId }: { contactId: string; objectId: string },
    context,
  ) => {
    const file = context.service.files.get(objectId);
    if (!file?.bytes) throw new Refusal(209, { code: 'request.invalid', description: 'There is no such photo' });
    changeContact(context, contactId, { imageUrl: file.address });
  },
  'POST /mobile/delete-contact-pic': ({ contactId }: { contactId: string }, context) =>
    changeContact(context, contactId, { imageUrl: '' }),

  'POST /mobile/block-simple-contact': (
    { simpleContactId, blocked }: { simpleContactId: string; blocked: boolean },
    context,
  ) => changeContact(context, simpleContactId, { blocked }),
  'POST /mobile/mark-simple-contact-favorite': (
    { simpleContactId, favorite }: { simpleContactId: string; favorite: boolean },
    context,
  ) => changeContact(context, simpleContactId, { favorite }),
  'POST /mobile/assign-simple-contacts-to-category': (
    { categoryId, simpleContactIds }: { categoryId: string; simpleContactIds: string[] },
    context,
  ) => {
    for (const id of simpleContactIds) changeContact(context, id, { categoryId });
  },
  'POST /mobile/change-phonebook-display-order': () => {},
  'POST /mobile/change-phonebook-sort-order': () => {},

  'GET /mobile/retrieve-blocked-numbers': (_query, { account }) => account.blockedNumbers,
  'POST /mobile/block-number': ({ phoneNumber, blocked }: { phoneNumber: string; blocked: boolean }, { account }) => {
    const others = account.blockedNumbers.filter((number) => number !== phoneNumber);
    account.blockedNumbers = blocked ? [...others, phoneNumber] : others;
  },
};
