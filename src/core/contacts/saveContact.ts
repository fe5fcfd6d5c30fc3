import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { isRequestAbortedError } from '../http/errors.ts';
import { awaitChange, createOnce } from '../http/lostAnswer.ts';
import { UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import { translate } from '../intl.ts';
import { normalizePhoneNumber } from '../phone/phoneNumbers.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import { keepChangesSince } from '../store/staleAnswers.ts';
import type { AppThunk } from '../store/types.ts';
import { hasValues } from '../values.ts';
import { unblockPhoneNumber } from './privacy/operations.ts';
import { selectBlockedNumbers } from './privacy/selectors.ts';
import { prepareForSave, withoutLocalPhoto } from './savedForm.ts';
import { selectSimpleContacts, selectSimpleContactsMap } from './selectors.ts';
import { addSimpleContact, setContactsRequestStatus, updateSimpleContact } from './state.ts';
import type { ContactFormValues, ContactPhone, SimpleContact, StoredContact } from './types.ts';

/** Turns the form's values into a contact. The photo is uploaded separately. */
const prepareContactFormForSave = ({ imageUrl, phones, emails, ...contact }: ContactFormValues): SimpleContact =>
  prepareForSave({
    ...contact,
    imageUrl: typeof imageUrl === 'string' ? imageUrl : undefined,
    phones: phones?.map((phone) => ({ ...phone, normalNumber: normalizePhoneNumber(phone.number) })),
    // A copied address often brings a space along, which nobody sees.
    emails: emails?.map((entry) => ({ ...entry, email: entry.email.trim() })),
  });

/** Waits for a change of the contact's photo. */
const awaitPhotoChange =
  (contactId: string, request: Promise<unknown>): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const readPhoto = () => selectSimpleContactsMap(getState()).get(contactId)?.imageUrl || '';
    const before = readPhoto();
    await awaitChange(request, () => readPhoto() !== before);
  };

/** Gives the contact this photo, and an address under which this machine shows it until the contacts load again. */
const uploadContactImage =
  ({ contactId, file }: { contactId: string; file: File }): AppThunk<Promise<{ objectUrl: string }>> =>
  async (dispatch, _getState, { contactsService }) => {
    if (file.size === 0) throw new Error('File is empty or corrupted');
    const { objectId, presignedUrl } = await contactsService.generateImagePresignedUrl({
      contactId,
      contentType: file.type,
      size: file.size,
    });
    await contactsService.uploadFileToPresignedUrl({ file, presignedUrl });
    await dispatch(awaitPhotoChange(contactId, contactsService.saveContactImage({ contactId, objectId })));
    return { objectUrl: URL.createObjectURL(file) };
  };

/**
 * Uploads or removes the photo as the form says, and gives its address. If only this fails, the contact is still saved.
 */
const savePhoto =
  (contactId: string, { id, imageUrl }: ContactFormValues): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState, { contactsService }) => {
    if (typeof imageUrl === 'string') return imageUrl;
    const previousUrl = selectSimpleContactsMap(getState()).get(contactId)?.imageUrl;
    try {
      const file = imageUrl?.[0];
      if (file) return (await dispatch(uploadContactImage({ contactId, file }))).objectUrl;
      if (id && imageUrl === null) {
        await dispatch(awaitPhotoChange(contactId, contactsService.deleteContactImage({ contactId })));
      }
      return undefined;
    } catch (error) {
      if (isRequestAbortedError(error)) throw error;
      showErrorToast({ message: translate('Contacts.Notifications.photo_not_saved') });
      return previousUrl;
    }
  };

/** Saving a number as a contact unblocks it. */
const unblockContactNumbers =
  ({ contactPhoneNumbers = [] }: { contactPhoneNumbers?: ContactPhone[] }): AppThunk =>
  (dispatch, getState) => {
    const blockedNumbers = selectBlockedNumbers(getState());
    for (const { normalNumber } of contactPhoneNumbers) {
      if (normalNumber && blockedNumbers.includes(normalNumber)) void dispatch(unblockPhoneNumber(normalNumber));
    }
  };

const getIdentity = ({ firstName = '', lastName = '', phones = [] }: SimpleContact) =>
  JSON.stringify([firstName, lastName, phones.map(({ normalNumber }) => normalNumber)]);

/** Gives the contact's id. */
const sendContact =
  (contact: SimpleContact, form: object): AppThunk<Promise<string>> =>
  async (_dispatch, getState, { contactsService }) => {
    const save = async (savedId = contact.id) => {
      const { id = savedId } = await contactsService.saveContact({ ...withoutLocalPhoto(contact), id: savedId });
      if (!id) throw UNREADABLE_ANSWER;
      return id;
    };
    if (contact.id) {
      const { id } = contact;
      const isSaved = () => hasValues(selectSimpleContactsMap(getState()).get(id), withoutLocalPhoto(contact));
      await awaitChange(save(), isSaved);
      return id;
    }

    const known = selectSimpleContactsMap(getState());
    const isPushOfIt = (held: StoredContact) => !known.get(held.id) && getIdentity(held) === getIdentity(contact);
    const findPush = async () => selectSimpleContacts(getState()).find(isPushOfIt)?.id;
    return createOnce({ source: form, content: contact, create: save, findMade: findPush, change: save });
  };

/**
 * Saves a new or changed contact with its photo, tells of the success, and gives the id. A failure reaches the caller.
 * `form` is the same object at each try, so that a contact whose answer was lost is not made twice.
 */
export const submitContact =
  (values: ContactFormValues, form: object = {}): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    const findContact = (id = ''): SimpleContact | undefined => selectSimpleContactsMap(getState()).get(id);
    const before = findContact(values.id);
    const contact = prepareContactFormForSave(values);
    const isNew = !values.id;
    dispatch(setContactsRequestStatus('saveContact', RequestStatus.LOADING));
    try {
      const id = await dispatch(sendContact(contact, form));
      const imageUrl = await dispatch(savePhoto(id, values));
      const savedContact = {
        ...prepareForSave(keepChangesSince(before, findContact(id), { ...contact, imageUrl })),
        id,
        // The push of the save comes before the photo is changed, so it still names the old one.
        ...(imageUrl !== before?.imageUrl && { imageUrl }),
      };
      dispatch(isNew ? addSimpleContact(savedContact) : updateSimpleContact(savedContact));
      showSuccessToast({
        heading: translate('Notifications.Toast.title_success'),
        message: translate(isNew ? 'Contacts.Notifications.add_contact_title' : 'Contacts.simple_contact_updated'),
      });
      dispatch(unblockContactNumbers({ contactPhoneNumbers: savedContact.phones }));
      dispatch(setContactsRequestStatus('saveContact', RequestStatus.SUCCEEDED));
      return id;
    } catch (error) {
      dispatch(setContactsRequestStatus('saveContact', RequestStatus.FAILED));
      throw error;
    }
  };
