import { isCategorySmsUnsupported } from '../../categories/availability.ts';
import { selectCategoryById, selectMessagingCategories } from '../../categories/selectors.ts';
import type { Category } from '../../categories/types.ts';
import { selectSimpleContacts } from '../../contacts/selectors.ts';
import { generateRandomId } from '../../ids.ts';
import { ModalId, type ModalProps } from '../../modals/modalIds.ts';
import { closeModal } from '../../modals/modalStackStore.ts';
import type { RootState } from '../../store/rootReducer.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectUserCountryIsoCode } from '../../user/selectors.ts';
import { sendThreadMessage } from '../sending.ts';
import { getRecipientDetails, getRecipientPhoneNumbers } from './recipients.ts';
import { selectNewThreadDrafts } from './selectors.ts';
import { openNewThreadDraft, removeNewThreadDraft, updateNewThreadDraft } from './state.ts';
import type { NewThreadDraft, Recipient } from './types.ts';

type ChosenNumber = { phoneNumber: string; contactId?: string };

const createRecipient = (state: RootState, chosen: ChosenNumber): Recipient => ({
  id: generateRandomId(),
  ...getRecipientDetails({
    ...chosen,
    contacts: selectSimpleContacts(state),
    categories: selectMessagingCategories(state),
    region: selectUserCountryIsoCode(state),
  }),
});

const findRecipientsCategoryId = (recipients: Recipient[]) => recipients.find(({ category }) => category)?.category?.id;

function createDraft(state: RootState, { phoneNumbers, categoryId = '' }: ModalProps['NEW_THREAD']): NewThreadDraft {
  const recipients = (phoneNumbers ?? []).map((chosen) => createRecipient(state, chosen));
  const isCategoryFixed = !isCategorySmsUnsupported(selectCategoryById(categoryId)(state));
  return {
    id: generateRandomId(),
    openedWith: phoneNumbers,
    recipients,
    recipientText: '',
    content: '',
    categoryId: isCategoryFixed ? categoryId : findRecipientsCategoryId(recipients),
    isCategoryFixed,
    isSending: false,
    source: {},
  };
}

/** Gives the dialog its draft: the one that it had before it was covered or closed by the program, or a new one. */
export const resumeNewThreadDraft =
  (props: ModalProps['NEW_THREAD']): AppThunk<string> =>
  (dispatch, getState) => {
    const kept = selectNewThreadDrafts(getState()).findLast(
      ({ openedWith }) => !props.phoneNumbers?.length || openedWith === props.phoneNumbers,
    );
    const draft = kept ?? createDraft(getState(), props);
    dispatch(openNewThreadDraft(draft));
    return draft.id;
  };

const withRecipients = ({ isCategoryFixed, categoryId }: NewThreadDraft, recipients: Recipient[]) => ({
  recipients,
  categoryId: isCategoryFixed ? categoryId : (findRecipientsCategoryId(recipients) ?? categoryId),
});

/** Adds a typed or picked number, and empties the recipient field. */
export const addRecipient =
  (draft: NewThreadDraft, chosen: ChosenNumber): AppThunk =>
  (dispatch, getState) => {
    const recipients = [...draft.recipients, createRecipient(getState(), chosen)];
    dispatch(updateNewThreadDraft(draft.id, { ...withRecipients(draft, recipients), recipientText: '' }));
  };

export function removeRecipient(draft: NewThreadDraft, recipientId: string) {
  const recipients = draft.recipients.filter(({ id }) => id !== recipientId);
  return updateNewThreadDraft(draft.id, withRecipients(draft, recipients));
}

/** Returns whether the message went out; then its draft goes, and so does the dialog if it still shows that draft. */
export const sendNewThreadDraft =
  (
    { id, recipients, source }: NewThreadDraft,
    content: string | File,
    category: Category,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(updateNewThreadDraft(id, { isSending: true }));
    const targetPhoneNumbers = getRecipientPhoneNumbers(recipients);
    const isSent = await dispatch(sendThreadMessage({ content, category, targetPhoneNumbers, source }));
    if (isSent && selectNewThreadDrafts(getState()).at(-1)?.id === id) closeModal(ModalId.NEW_THREAD);
    dispatch(isSent ? removeNewThreadDraft(id) : updateNewThreadDraft(id, { isSending: false }));
    return isSent;
  };
