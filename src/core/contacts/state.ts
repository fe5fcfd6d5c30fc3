import { RequestStatus } from '../store/requestStatus.ts';
import {
  type ContactIndex,
  emptyContactIndex,
  indexContacts,
  replaceContacts,
  toStoredContact,
} from './contactIndex.ts';
import type { SimpleContact } from './types.ts';

type ContactsRequest = 'fetchContacts' | 'deleteContact' | 'saveContact' | 'toggleBlockContact';

export type ContactsState = ContactIndex & {
  /** The contact that the contacts page shows. */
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
  ...emptyContactIndex,
  activeId: '',
  searchString: '',
  statuses: {
    fetchContacts: RequestStatus.IDLE,
    deleteContact: RequestStatus.IDLE,
    saveContact: RequestStatus.IDLE,
    toggleBlockContact: RequestStatus.IDLE,
  },
};

/** Puts the contact in place of the one with its id. */
function putContact(state: ContactsState, contact: SimpleContact): ContactsState {
  const stored = toStoredContact(contact);
  const previous = state.simpleContactsMap.get(stored.id);
  return { ...state, ...replaceContacts(state, previous ? [previous] : [], [stored]) };
}

export function contactsReducer(state = initialState, action: ContactsAction): ContactsState {
  switch (action.type) {
    case 'SET_SIMPLE_CONTACTS':
      return { ...state, ...indexContacts(action.contacts, state) };
    // A contact saved here also comes as a push, before or after the answer.
    case 'ADD_SIMPLE_CONTACT':
      return putContact(state, action.contact);
    case 'UPDATE_SIMPLE_CONTACT':
      return state.simpleContactsMap.get(action.contact.id ?? '') ? putContact(state, action.contact) : state;
    case 'DELETE_SIMPLE_CONTACTS': {
      const removed = action.contactIds.map((id) => state.simpleContactsMap.get(id)).filter((contact) => !!contact);
      return removed.length > 0 ? { ...state, ...replaceContacts(state, removed, []) } : state;
    }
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
