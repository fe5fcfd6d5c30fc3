/*
 * Holds the contacts with their look-up maps, plus the selection, search text, unsaved notes and
 * request statuses. Every change of contacts goes through indexContacts or replaceContacts, which
 * renew the list and both maps together. While the whole list is loading, single changes are also
 * noted in changesSinceRequest, so the status must be LOADING before the request and leave it only
 * after SET_SIMPLE_CONTACTS. Deletions are remembered, and a selected contact that disappears is
 * deselected.
 */
import { RequestStatus } from '../store/requestStatus.ts';
import {
  type ContactIndex,
  emptyContactIndex,
  indexContacts,
  replaceContacts,
  toStoredContact,
} from './contactIndex.ts';
import { ImmutableMap } from './immutableMap.ts';
import type { SimpleContact, StoredContact } from './types.ts';

type ContactsRequest = 'fetchContacts' | 'deleteContact' | 'saveContact' | 'toggleBlockContact';

export type ContactsState = ContactIndex & {
  /** The answer to a saving may come after the contact has been deleted, and must not bring it back. */
  deletedIds: Record<string, true>;
  /** The contact that the contacts page shows. */
  activeId: string;
  /**
   * Kept as typed; the filtering happens in the selectors, so the stored contacts never depend on
   * it.
   */
  searchString: string;
  /** Notes whose saving failed, by the id of their contact. They wait in the editor for the next try. */
  unsavedNotes: Record<string, string | undefined>;
  /**
   * One status for each kind of request, not for each contact.
   */
  statuses: Record<ContactsRequest, RequestStatus>;
  /**
   * The contacts that changed while all are being loaded, with null for a deleted one. The answer may be older than
   * these.
   */
  changesSinceRequest?: ImmutableMap<StoredContact | null>;
};

export type ContactsAction =
  | { type: 'SET_SIMPLE_CONTACTS'; contacts: SimpleContact[] }
  | { type: 'ADD_SIMPLE_CONTACT'; contact: SimpleContact }
  | { type: 'UPDATE_SIMPLE_CONTACT'; contact: SimpleContact }
  | { type: 'DELETE_SIMPLE_CONTACTS'; contactIds: string[] }
  | { type: 'CONTACTS_SET_SEARCH_STRING'; searchString: string }
  | { type: 'CONTACTS_CLEAR_SEARCH_STRING' }
  | { type: 'CONTACTS_SET_ACTIVE_ID'; contactId: string }
  | { type: 'CONTACTS_SET_UNSAVED_NOTES'; contactId: string; notes?: string }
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
/**
 * Leaving out the notes clears what was kept for the contact.
 */
export const setUnsavedNotes = (contactId: string, notes?: string): ContactsAction => ({
  type: 'CONTACTS_SET_UNSAVED_NOTES',
  contactId,
  notes,
});
export const setContactsRequestStatus = (request: ContactsRequest, status: RequestStatus): ContactsAction => ({
  type: 'CONTACTS_SET_STATUS',
  request,
  status,
});

const initialState: ContactsState = {
  ...emptyContactIndex,
  deletedIds: {},
  activeId: '',
  searchString: '',
  unsavedNotes: {},
  statuses: {
    fetchContacts: RequestStatus.IDLE,
    deleteContact: RequestStatus.IDLE,
    saveContact: RequestStatus.IDLE,
    toggleBlockContact: RequestStatus.IDLE,
  },
};

/** A contact who is gone is no longer selected. */
const deselectMissing = (state: ContactsState): ContactsState =>
  state.activeId && !state.simpleContactsMap.get(state.activeId) ? { ...state, activeId: '' } : state;

/** Puts the contact in place of the one with its id. */
function putContact(state: ContactsState, stored: StoredContact): ContactsState {
  // The old version is needed as well as the new one, so that numbers the contact no longer has
  // lose their entries. Without an old version this simply adds.
  const previous = state.simpleContactsMap.get(stored.id);
  return { ...state, ...replaceContacts(state, previous ? [previous] : [], [stored]) };
}

function deleteContacts(state: ContactsState, contactIds: string[]): ContactsState {
  // Ids that are not in the store are skipped, as a deletion made here may be announced again by a
  // push.
  const removed = contactIds.map((id) => state.simpleContactsMap.get(id)).filter((contact) => !!contact);
  // Returning the same object spares subscribers an update without a change.
  if (removed.length === 0) return state;
  const deletedIds = { ...state.deletedIds, ...Object.fromEntries(removed.map(({ id }) => [id, true as const])) };
  // The selection is checked against the new maps; with the old ones the deleted contact would
  // still be found.
  return deselectMissing({ ...state, ...replaceContacts(state, removed, []), deletedIds });
}

/**
 * Does nothing unless a load is running, because changesSinceRequest is set only during one.
 */
const noteChanges = (
  state: ContactsState,
  changes: (readonly [contactId: string, StoredContact | null])[],
): ContactsState =>
  state.changesSinceRequest ? { ...state, changesSinceRequest: state.changesSinceRequest.with(changes) } : state;

export function contactsReducer(state = initialState, action: ContactsAction): ContactsState {
  switch (action.type) {
    case 'SET_SIMPLE_CONTACTS':
      // The state goes along with the answer while it still holds the changes noted during the
      // load. A status other than LOADING, set earlier, would have dropped them.
      return deselectMissing({ ...state, ...indexContacts(action.contacts, state) });
    // A contact saved here also comes as a push, before or after the answer.
    case 'ADD_SIMPLE_CONTACT': {
      const contact = toStoredContact(action.contact);
      // Checked before anything is noted, so a late answer neither lists the contact again nor
      // replaces the null that marks its deletion.
      if (state.deletedIds[contact.id]) return state;
      return putContact(noteChanges(state, [[contact.id, contact]]), contact);
    }
    case 'UPDATE_SIMPLE_CONTACT': {
      const contact = toStoredContact(action.contact);
      const noted = noteChanges(state, [[contact.id, contact]]);
      // An unknown contact is not added, but its change is noted: the list being loaded may
      // contain an older version of it. Outside a load, the state stays the same object.
      return state.simpleContactsMap.get(contact.id) ? putContact(noted, contact) : noted;
    }
    case 'DELETE_SIMPLE_CONTACTS': {
      // Notes every id, even of contacts not held yet, since the answer on its way may still list
      // them.
      const noted = noteChanges(
        state,
        action.contactIds.map((id) => [id, null]),
      );
      return deleteContacts(noted, action.contactIds);
    }
    case 'CONTACTS_SET_SEARCH_STRING':
      return { ...state, searchString: action.searchString };
    case 'CONTACTS_CLEAR_SEARCH_STRING':
      return { ...state, searchString: '' };
    case 'CONTACTS_SET_ACTIVE_ID':
      // An id without a contact ends up as '', so activeId never points to someone who is not in
      // the store.
      return deselectMissing({ ...state, activeId: action.contactId });
    case 'CONTACTS_SET_UNSAVED_NOTES':
      return { ...state, unsavedNotes: { ...state.unsavedNotes, [action.contactId]: action.notes } };
    case 'CONTACTS_SET_STATUS': {
      const statuses = { ...state.statuses, [action.request]: action.status };
      // Saving, deleting or blocking during a load must not touch the notes that the load depends
      // on.
      if (action.request !== 'fetchContacts') return { ...state, statuses };
      const isLoading = action.status === RequestStatus.LOADING;
      // LOADING begins with an empty map, and every other status ends the noting. A second load
      // therefore starts without the changes noted for the first.
      return { ...state, statuses, changesSinceRequest: isLoading ? new ImmutableMap() : undefined };
    }
    default:
      return state;
  }
}
