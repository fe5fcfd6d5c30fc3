import { showSuccessToast, showWarningToast } from '#ui/toast/toastNotifications.ts';
import { awaitChange } from '../http/lostAnswer.ts';
import { translate } from '../intl.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { isBlobUrl, keepDigitsTogether } from '../text.ts';
import { selectActiveIntegrationContactId } from './integrations/selectors.ts';
import { setActiveIntegrationId } from './integrations/state.ts';
import { prepareForSave, withoutLocalPhoto } from './savedForm.ts';
import { selectActiveContactId, selectContactsBySource, selectSimpleContactsMap } from './selectors.ts';
import {
  addSimpleContact,
  deleteSimpleContacts,
  setActiveContactId,
  setContactsRequestStatus,
  setUnsavedNotes,
  updateSimpleContact,
} from './state.ts';
import type { SimpleContact, StoredContact } from './types.ts';

const getContact =
  (contactId: string): AppThunk<StoredContact> =>
  (_dispatch, getState) => {
    const contact = selectSimpleContactsMap(getState()).get(contactId);
    if (!contact) throw new Error('contact not found');
    return contact;
  };

/** Changes these fields alone, so that what a push changed meanwhile stays. */
const changeStoredContact =
  (contactId: string, changes: Partial<SimpleContact>): AppThunk =>
  (dispatch, getState) => {
    const contact = selectSimpleContactsMap(getState()).get(contactId);
    if (contact) dispatch(updateSimpleContact(prepareForSave({ ...contact, ...changes })));
  };

/** The push that made a stored record. The record alone cannot tell it from a change that is only shown ahead. */
const pushes = new WeakMap<StoredContact, SimpleContact>();

/**
 * Shows the new value at once, and the old one again when the request fails, unless a push has brought another. A
 * failure reaches the caller.
 */
const changeAhead =
  <Field extends 'favorite' | 'blocked' | 'notes'>(
    contactId: string,
    field: Field,
    value: SimpleContact[Field],
    request: Promise<unknown>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = dispatch(getContact(contactId))[field];
    dispatch(changeStoredContact(contactId, { [field]: value }));
    try {
      await awaitChange(request, () => {
        const contact = selectSimpleContactsMap(getState()).get(contactId);
        return contact !== undefined && pushes.get(contact)?.[field] === value;
      });
    } catch (error) {
      const isStillShown = selectSimpleContactsMap(getState()).get(contactId)?.[field] === value;
      if (isStillShown) dispatch(changeStoredContact(contactId, { [field]: before }));
      throw error;
    }
  };

/**
 * Deselects the contact whom the user's new search or filter hides. What else changes leaves the selection, as the user
 * may be writing in an open form.
 */
export const deselectHiddenContact =
  (isFavoritesOnly: boolean): AppThunk =>
  (dispatch, getState) => {
    const lists = Object.values(selectContactsBySource(isFavoritesOnly)(getState()));
    const isListed = (contactId: string) => lists.some((contacts) => contacts.some(({ id }) => id === contactId));
    if (!isListed(selectActiveContactId(getState()))) dispatch(setActiveContactId(''));
    if (!isListed(selectActiveIntegrationContactId(getState()))) dispatch(setActiveIntegrationId(''));
  };

/** Deletes a contact, and tells of the success. A failure reaches the caller. */
export const removeContact =
  (contactId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { contactsService }) => {
    // The push of this deletion can take the contact away before the answer comes.
    const displayName = selectSimpleContactsMap(getState()).get(contactId)?.displayName ?? '';
    dispatch(setContactsRequestStatus('deleteContact', RequestStatus.LOADING));
    try {
      const isGone = () => !selectSimpleContactsMap(getState()).get(contactId);
      await awaitChange(contactsService.deleteContact({ contactId }), isGone);
      dispatch(setContactsRequestStatus('deleteContact', RequestStatus.SUCCEEDED));
      dispatch(deleteSimpleContacts([contactId]));
    } catch (error) {
      dispatch(setContactsRequestStatus('deleteContact', RequestStatus.FAILED));
      throw error;
    }
    showSuccessToast({
      heading: translate('Contacts.Notifications.delete_contact_success_title'),
      message: translate('Contacts.Notifications.delete_contact_success_description', {
        displayName: keepDigitsTogether(displayName),
      }),
    });
  };

/** The contact changes at once, and back when the service refuses. A failure reaches the caller. */
export const toggleContactFavorite =
  (contactId: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { contactsService }) => {
    const favorite = !dispatch(getContact(contactId)).favorite;
    const request = contactsService.toggleContactIsFavorite({ simpleContactId: contactId, favorite });
    await dispatch(changeAhead(contactId, 'favorite', favorite, request));
    const change = favorite ? 'add_contact_to' : 'remove_contact_from';
    showSuccessToast({
      heading: translate(`Contacts.Notifications.${change}_favorites_success_title`),
      message: translate(`Contacts.Notifications.${change}_favorites_success_description`),
    });
  };

/** The contact changes at once, and back when the service refuses. A failure reaches the caller. */
export const toggleContactBlocked =
  (contactId: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { contactsService }) => {
    const blocked = !dispatch(getContact(contactId)).blocked;
    dispatch(setContactsRequestStatus('toggleBlockContact', RequestStatus.LOADING));
    try {
      const request = contactsService.toggleContactIsBlocked({ simpleContactId: contactId, blocked });
      await dispatch(changeAhead(contactId, 'blocked', blocked, request));
    } catch (error) {
      dispatch(setContactsRequestStatus('toggleBlockContact', RequestStatus.FAILED));
      throw error;
    }
    const change = blocked ? 'block' : 'unblock';
    const showToast = blocked ? showWarningToast : showSuccessToast;
    showToast({
      heading: translate(`Contacts.Notifications.${change}_contact_success_title`),
      message: translate(`Contacts.Notifications.${change}_contact_success_description`),
    });
    dispatch(setContactsRequestStatus('toggleBlockContact', RequestStatus.SUCCEEDED));
  };

/** The notes change at once. After a failure, which reaches the caller, they change back, and the new text is kept. */
export const saveContactNotes =
  (contactId: string, notes: string): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { contactsService }) => {
    const contact = dispatch(getContact(contactId));
    const request = contactsService.saveContact(withoutLocalPhoto(prepareForSave({ ...contact, notes })));
    try {
      await dispatch(changeAhead(contactId, 'notes', notes, request));
    } catch (error) {
      dispatch(setUnsavedNotes(contactId, notes));
      throw error;
    }
    showSuccessToast({ message: translate('ContactInfo.notes_saved_successfully') });
  };

/** Takes in a contact made on any device, this one included: then its photo may still be on its way to the service. */
export const addContactFromPush =
  ({ contact }: { contact: SimpleContact }): AppThunk =>
  (dispatch, getState) => {
    const known = selectSimpleContactsMap(getState()).get(contact.id ?? '');
    dispatch(addSimpleContact(prepareForSave({ ...known, ...contact, imageUrl: contact.imageUrl || known?.imageUrl })));
  };

export const updateContactFromPush =
  ({ contact }: { contact: SimpleContact }): AppThunk =>
  (dispatch, getState) => {
    const findStored = () => selectSimpleContactsMap(getState()).get(contact.id ?? '');
    const previous = findStored();
    dispatch(updateSimpleContact(prepareForSave({ ...previous, ...contact })));
    const stored = findStored();
    if (stored) pushes.set(stored, contact);
    if (contact.imageUrl && previous?.imageUrl && isBlobUrl(previous.imageUrl)) URL.revokeObjectURL(previous.imageUrl);
  };
