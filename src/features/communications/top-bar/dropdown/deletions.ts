/*
 * Describes, for each page type, what deleting means there: which record is selected, which texts
 * to show and which operation removes it. The delete item looks up its page's entry, reads the id
 * with `selectId`, asks the question and then dispatches `remove` with that id. The table is a
 * full `Record`, so a new page type does not compile until it has an entry. A separate selector
 * tells whether one of these deletions is running.
 */
import { ModalsConfirmationType } from '#components/modals/ModalsConfirmationType.ts';
import { removeCallLog } from '#core/calls/operations.ts';
import { selectActiveCallLogId, selectCallLogsStatuses } from '#core/calls/selectors.ts';
import { removeContact } from '#core/contacts/operations.ts';
import { selectActiveContactId, selectContactsStatuses } from '#core/contacts/selectors.ts';
import type { MessageId } from '#core/intl.ts';
import { selectMessagesStatuses } from '#core/messages/selectors.ts';
import { deleteThreads } from '#core/messages/threads/operations.ts';
import { selectActiveThreadId } from '#core/messages/threads/selectors.ts';
import { removeVoicemail } from '#core/messages/voicemails/operations.ts';
import { selectActiveVoicemailId, selectVoicemailsStatuses } from '#core/messages/voicemails/selectors.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import type { AppThunk } from '#core/store/types.ts';
import { testIds } from '#core/testIds.ts';
import type { InfoTopBarPageType } from '../InfoTopBarPageType.ts';

/**
 * Everything the delete item needs to know about one page, so that it contains no page-specific
 * branches.
 */
type Deletion = {
  testId: string;
  confirmationType: ModalsConfirmationType;
  /**
   * `item` labels the menu entry, `title` and `question` fill the dialog, and `confirm` and
   * `cancel` label its buttons.
   */
  texts: Record<'item' | 'title' | 'question' | 'confirm' | 'cancel', MessageId>;
  /**
   * The result is also compared with the id that the dialog was opened for, so it must change when
   * the selection does.
   */
  selectId: (state: RootState) => string;
  /**
   * The promise has to reject on failure: the caller closes the dialog when it resolves, and
   * reports the error when it rejects.
   */
  remove: (id: string) => AppThunk<Promise<void>>;
};

/**
 * Shared by the one-to-one and the group page, since both delete the active thread. A change here
 * affects both.
 */
const CONVERSATION: Deletion = {
  testId: testIds.infoTopBarActionsDropdownButtonDeleteConversation,
  confirmationType: ModalsConfirmationType.DELETE_CONVERSATION,
  texts: {
    item: 'InfoTopBar.Actions.Dropdown.button_delete_conversation',
    title: 'Messages.delete_conversation',
    question: 'Messages.q_delete_conversation',
    confirm: 'Messages.delete',
    cancel: 'Messages.cancel',
  },
  selectId: selectActiveThreadId,
  // The operation takes a list, so a single id "a" is passed as ["a"].
  remove: (id) => deleteThreads([id]),
};

/** How each page deletes what is selected on it. */
export const DELETIONS: Record<InfoTopBarPageType, Deletion> = {
  PAGE_CALLS: {
    testId: testIds.infoTopBarActionsDropdownButtonDeleteCallLog,
    confirmationType: ModalsConfirmationType.DELETE_CALL_HISTORY,
    texts: {
      item: 'InfoTopBar.Actions.Dropdown.button_delete_call_log',
      title: 'CallsPage.popup_delete_call_log_title',
      question: 'CallsPage.popup_delete_call_log_description',
      confirm: 'CallsPage.popup_delete_call_log_confirm',
      cancel: 'CallsPage.popup_delete_call_log_cancel',
    },
    selectId: selectActiveCallLogId,
    // This operation expects an object, unlike the ones for voicemails and contacts, which take
    // the bare id and are used directly.
    remove: (id) => removeCallLog({ id }),
  },
  PAGE_MESSAGES: CONVERSATION,
  PAGE_MESSAGES_GROUP: CONVERSATION,
  PAGE_VOICEMAILS: {
    testId: testIds.infoTopBarActionsDropdownButtonDeleteVoicemail,
    confirmationType: ModalsConfirmationType.DELETE_VOICEMAIL,
    texts: {
      item: 'InfoTopBar.Actions.Dropdown.button_delete_voicemail',
      title: 'VoicemailsPage.popup_delete_voicemail_title',
      question: 'VoicemailsPage.popup_delete_voicemail_description',
      confirm: 'VoicemailsPage.popup_delete_voicemail_confirm',
      cancel: 'VoicemailsPage.popup_delete_voicemail_cancel',
    },
    selectId: selectActiveVoicemailId,
    remove: removeVoicemail,
  },
  PAGE_CONTACTS: {
    testId: testIds.infoTopBarActionsDropdownButtonDeleteContact,
    confirmationType: ModalsConfirmationType.DELETE_CONTACT,
    texts: {
      item: 'InfoTopBar.Actions.Dropdown.button_delete_contact',
      title: 'ContactInfo.modal_title_delete_contact',
      question: 'ContactInfo.q_delete_contact',
      confirm: 'ContactInfo.a_delete_contact_yes',
      cancel: 'ContactInfo.a_delete_contact_no',
    },
    selectId: selectActiveContactId,
    remove: removeContact,
  },
};

/**
 * True as soon as one of the statuses is loading: idle, loading, idle, idle gives true, while
 * succeeded and failed count as not running. The array is new on each call, but the result is a
 * boolean, so a component that selects it rerenders only when the answer changes.
 */
export const selectIsAnyDeleteRunning = (state: RootState) =>
  [
    selectCallLogsStatuses(state).deleteCallLog,
    selectMessagesStatuses(state).deleteThreadMessages,
    selectVoicemailsStatuses(state).deleteVoicemails,
    selectContactsStatuses(state).deleteContact,
  ].includes(RequestStatus.LOADING);
