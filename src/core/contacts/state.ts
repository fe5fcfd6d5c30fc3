import { RequestStatus } from '../store/requestStatus.ts';
import { keepDigits } from '../text.ts';
import { ImmutableMap } from './immutableMap.ts';
import { getContactDisplayName } from './names.ts';
import type { SimpleContact, StoredContact } from './types.ts';

type ContactsRequest = 'fetchContacts' | 'deleteContact' | 'saveContact' | 'toggleBlockContact';

export type ContactsState = {
  simpleContacts: StoredContact[];
  simpleContactsMap: ImmutableMap<StoredContact>;
  /** By the digits of each number. Of several contacts with one number, the latest holds it. */
  phoneNumberContactMap: ImmutableMap<StoredContact>;
  activeId: string;
  searchString: string;
  statuses: Record<ContactsRequest, RequestStatus>;
};

export type ContactsAction =
  | { type: 'SET_SIMPLE_CONTACTS'; contacts: SimpleContact[] }
  | { type: 'ADD_SIMPLE_CONTACT'; contact: SimpleContact }
  | { type: 'UPDATE_SIMPLE_CONTACT'; contact: SimpleContact }
  | { type: 'DELETE_SIMPLE_CONTACTS'; contactIds: string[] }
  | { type: 'CONTACTS_SET_SEARCH_STRING'; searchString: string }
  | { type: 'CONTACTS_CLEAR_SEARCH_STRING' }
  | { type: 'CONTACTS_SET_ACTIVE_ID'; contactId: string }
  | { type: 'CONTACTS_SET_STATUS'; request: ContactsRequest; status: RequestStatus };

export const setSimpleContacts = (contacts: SimpleContact[]): ContactsAction => ({
  type: 'SET_SIMPLE_CONTACTS',
  contacts,
});
export const addSimpleContact = (contact: SimpleContact): ContactsAction => ({ type: 'ADD_SIMPLE_CONTACT', contact });
export const updateSimpleContact = (contact: SimpleContact): ContactsAction => ({
  type: 'UPDATE_SIMPLE_CONTACT',
  contact,
});
export const deleteSimpleContacts = (contactIds: string[]): ContactsAction => ({
  type: 'DELETE_SIMPLE_CONTACTS',
  contactIds,
});
export const setContactsSearchString = (searchString: string): ContactsAction => ({
  type: 'CONTACTS_SET_SEARCH_STRING',
  searchString,
});
export const clearContactsSearchString = (): ContactsAction => ({ type: 'CONTACTS_CLEAR_SEARCH_STRING' });
export const setActiveContactId = (contactId: string): ContactsAction => ({
  type: 'CONTACTS_SET_ACTIVE_ID',
  contactId,
});
export const setContactsRequestStatus = (request: ContactsRequest, status: RequestStatus): ContactsAction => ({
  type: 'CONTACTS_SET_STATUS',
  request,
  status,
});

const initialState: ContactsState = {
  simpleContacts: [],
  simpleContactsMap: new ImmutableMap(),
  phoneNumberContactMap: new ImmutableMap(),
  activeId: '',
  searchString: '',
  statuses: {
    fetchContacts: RequestStatus.IDLE,
    deleteContact: RequestStatus.IDLE,
    saveContact: RequestStatus.IDLE,
    toggleBlockContact: RequestStatus.IDLE,
  },
};

const toStoredContact = (contact: SimpleContact): StoredContact => {
  const id = contact.id ?? '';
  return { ...contact, id, key: id, isFriend: false, displayName: getContactDisplayName(contact) };
};

type PhoneEntry = readonly [digits: string, contact: StoredContact];

const toPhoneEntries = (contact: StoredContact): PhoneEntry[] =>
  (contact.phones ?? [])
    .map(({ number, normalNumber }) => [keepDigits(normalNumber || number), contact] as const)
    .filter(([digits]) => digits);

function setContacts(state: ContactsState, contacts: SimpleContact[]): ContactsState {
  const contactsById = new Map(contacts.map(toStoredContact).map((contact) => [contact.id, contact]));
  const simpleContacts = [...contactsById.values()];
  return {
    ...state,
    simpleContacts,
    simpleContactsMap: new ImmutableMap<StoredContact>().with(contactsById),
    phoneNumberContactMap: new ImmutableMap<StoredContact>().with(simpleContacts.flatMap(toPhoneEntries)),
  };
}

/** Takes contacts out and puts others in. A number that loses its contact goes to another one that has it too. */
function replaceContacts(state: ContactsState, removedIds: string[], added: StoredContact[]): ContactsState {
  const removed = new Set(removedIds.filter((id) => state.simpleContactsMap.get(id)));
  if (removed.size === 0 && added.length === 0) return state;

  const remaining =
    removed.size === 0 ? state.simpleContacts : state.simpleContacts.filter(({ id }) => !removed.has(id));
  const addedEntries = added.flatMap(toPhoneEntries);
  const takenOver = new Set(addedEntries.map(([digits]) => digits));
  const freed = new Set(
    [...removed]
      .flatMap((id) => toPhoneEntries(state.simpleContactsMap.get(id) as StoredContact))
      .map(([digits]) => digits)
      .filter((digits) => !takenOver.has(digits) && removed.has(state.phoneNumberContactMap.get(digits)?.id ?? '')),
  );
  const inherited = freed.size === 0 ? [] : remaining.flatMap(toPhoneEntries).filter(([digits]) => freed.has(digits));

  return {
    ...state,
    simpleContacts: [...remaining, ...added],
    simpleContactsMap: state.simpleContactsMap.with([
      ...[...removed].map((id) => [id, undefined] as const),
      ...added.map((contact) => [contact.id, contact] as const),
    ]),
    phoneNumberContactMap: state.phoneNumberContactMap.with([
      ...[...freed].map((digits) => [digits, undefined] as const),
      ...inherited,
      ...addedEntries,
    ]),
  };
}

export function contactsReducer(state = initialState, action: ContactsAction): ContactsState {
  switch (action.type) {
    case 'SET_SIMPLE_CONTACTS':
      return setContacts(state, action.contacts);
    // A contact saved here also comes as a push, before or after the answer.
    case 'ADD_SIMPLE_CONTACT': {
      const contact = toStoredContact(action.contact);
      return replaceContacts(state, [contact.id], [contact]);
    }
    case 'UPDATE_SIMPLE_CONTACT': {
      const contact = toStoredContact(action.contact);
      return state.simpleContactsMap.get(contact.id) ? replaceContacts(state, [contact.id], [contact]) : state;
    }
    case 'DELETE_SIMPLE_CONTACTS':
      return replaceContacts(state, action.contactIds, []);
    case 'CONTACTS_SET_SEARCH_STRING':
      return { ...state, searchString: action.searchString };
    case 'CONTACTS_CLEAR_SEARCH_STRING':
      return { ...state, searchString: '' };
    case 'CONTACTS_SET_ACTIVE_ID':
      return { ...state, activeId: action.contactId };
    case 'CONTACTS_SET_STATUS':
      return { ...state, statuses: { ...state.statuses, [action.request]: action.status } };
    default:
      return state;
  }
}
