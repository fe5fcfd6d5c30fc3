/*
 * Ties each type of push to the function that handles it, so that working out what a push means
 * takes one lookup and one call. The type picks an entry of the table, and the entry receives the
 * payload still unchecked. What comes back is a plain action, a thunk or `undefined`, and handing
 * it to the store is left to the caller, since a handler is given neither `dispatch` nor state.
 * Nothing here catches errors, so a payload that a handler cannot read makes the lookup's caller
 * deal with the throw. The handlers themselves are grouped by subject in separate modules.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from '../store/types.ts';
import {
  pubNubMessageHandlerPageCallsChangeCallLog,
  pubNubMessageHandlerPageCallsDeleteCallLog,
  pubNubMessageHandlerPageCallsNewCallLog,
  pubNubMessageHandlerPageCallsReadCallLog,
} from './handlers/callLogs.ts';
import {
  pubNubMessageHandlerVoipCallCancelled,
  pubNubMessageHandlerVoipCallTransfer,
  pubNubMessageHandlerVoipIncomingCall,
} from './handlers/calls.ts';
import {
  pubNubMessageHandlerCategoriesNewCategory,
  pubNubMessageHandlerCategoriesRemoveCategory,
  pubNubMessageHandlerCategoriesUpdateCategory,
  pubNubMessageHandlerGreetingForward,
} from './handlers/categories.ts';
import {
  pubNubMessageHandlerIntegrationsChangeStatus,
  pubNubMessageHandlerPageContactsDeleteAllSimpleContacts,
  pubNubMessageHandlerPageContactsDeleteSimpleContact,
  pubNubMessageHandlerPageContactsNewSimpleContact,
  pubNubMessageHandlerPageContactsSyncAllSimpleContacts,
  pubNubMessageHandlerPageContactsUpdateSimpleContact,
} from './handlers/contacts.ts';
import {
  pubNubMessageHandlerMessagesChangeMessage,
  pubNubMessageHandlerMessagesCreateMessage,
  pubNubMessageHandlerMessagesDeleteMessage,
  pubNubMessageHandlerMessagesDeleteThread,
  pubNubMessageHandlerMessagesNewMessage,
  pubNubMessageHandlerMessagesReadThread,
  pubNubMessageHandlerMessagesUnreadThread,
} from './handlers/messages.ts';
import {
  pubNubMessageHandlerCallQualitySurveyOpenPopup,
  pubNubMessageHandlerCreditsApplied,
  pubNubMessageHandlerOutOfCredits,
  pubNubMessageHandlerUserChangeUser,
  pubNubMessageHandlerUserChangeUserAccountType,
  pubNubMessageHandlerUserForceLogout,
} from './handlers/user.ts';
import {
  pubNubMessageHandlerPageVoicemailsDeleteVoicemail,
  pubNubMessageHandlerPageVoicemailsNewVoicemail,
  pubNubMessageHandlerPageVoicemailsReadVoicemail,
  pubNubMessageHandlerPageVoicemailsSilentVoicemail,
} from './handlers/voicemails.ts';
import { PushType } from './types.ts';

/** Reads the payload of a push, and gives what is to be done. Throws when it cannot be read. */
export type PushHandler = (payload: unknown) => UnknownAction | AppThunk<unknown> | undefined;

/**
 * Stands for a push that is known but needs no work here. It returns `undefined`, the one result
 * of a `PushHandler` that leaves nothing to dispatch. The payload is not even looked at, so a push
 * of such a type cannot fail on its content, whereas a real handler may throw on the same data.
 * TypeScript accepts the missing parameter because a function may take fewer arguments than its
 * type offers. It has to be declared above `PUSH_HANDLERS`: that table reads this constant while
 * the module loads, and a later `const` would throw at that moment.
 */
const ignorePush: PushHandler = () => undefined;

/**
 * The `Record` over `PushType` makes the table complete: a type added there without an entry here
 * fails to compile, so ignoring a push must be written down with `ignorePush`. The check ends at
 * compile time. A type string that `PushType` lacks finds no handler at run time, although the
 * signature promises one, so check the string before the lookup. Entries need not be unique:
 * `PAGE_CONTACTS_PUSH_PHONEBOOK_SYNC_OFF` runs the same handler as
 * `PAGE_CONTACTS_PUSH_SIMPLE_CONTACT_SYNC_ALL`, and changing that handler affects both. The order
 * of entries has no effect, because each is found by its key.
 */
export const PUSH_HANDLERS: Record<PushType, PushHandler> = {
  [PushType.CATEGORIES_PUSH_CATEGORY_NEW]: pubNubMessageHandlerCategoriesNewCategory,
  [PushType.CATEGORIES_PUSH_CATEGORY_UPDATE]: pubNubMessageHandlerCategoriesUpdateCategory,
  [PushType.CATEGORIES_PUSH_CATEGORY_DELETE]: pubNubMessageHandlerCategoriesRemoveCategory,
  [PushType.INTEGRATIONS_PUSH_INTEGRATIONS_STATUS_CHANGE]: pubNubMessageHandlerIntegrationsChangeStatus,
  [PushType.PAGE_CALLS_PUSH_CALLLOG_NEW]: pubNubMessageHandlerPageCallsNewCallLog,
  [PushType.PAGE_CALLS_PUSH_CALLLOG_CHANGE]: pubNubMessageHandlerPageCallsChangeCallLog,
  [PushType.PAGE_CALLS_PUSH_CALLLOG_DELETE]: pubNubMessageHandlerPageCallsDeleteCallLog,
  [PushType.PAGE_CALLS_PUSH_CALLLOG_READ]: pubNubMessageHandlerPageCallsReadCallLog,
  [PushType.PAGE_MESSAGES_PUSH_MESSAGE_NEW]: pubNubMessageHandlerMessagesNewMessage,
  [PushType.PAGE_MESSAGES_PUSH_MESSAGE_CREATE]: pubNubMessageHandlerMessagesCreateMessage,
  [PushType.PAGE_MESSAGES_PUSH_MESSAGE_CHANGE]: pubNubMessageHandlerMessagesChangeMessage,
  [PushType.PAGE_MESSAGES_PUSH_MESSAGE_DELETE]: pubNubMessageHandlerMessagesDeleteMessage,
  [PushType.PAGE_MESSAGES_PUSH_MESSAGE_THREAD_DELETE]: pubNubMessageHandlerMessagesDeleteThread,
  [PushType.PAGE_MESSAGES_PUSH_MESSAGE_THREAD_READ]: pubNubMessageHandlerMessagesReadThread,
  [PushType.PAGE_MESSAGES_PUSH_MESSAGE_THREAD_UNREAD]: pubNubMessageHandlerMessagesUnreadThread,
  [PushType.PAGE_VOICEMAILS_PUSH_VOICEMAIL_NEW]: pubNubMessageHandlerPageVoicemailsNewVoicemail,
  [PushType.PAGE_VOICEMAILS_PUSH_VOICEMAIL_DELETE]: pubNubMessageHandlerPageVoicemailsDeleteVoicemail,
  [PushType.PAGE_VOICEMAILS_PUSH_VOICEMAIL_READ]: pubNubMessageHandlerPageVoicemailsReadVoicemail,
  [PushType.PAGE_VOICEMAILS_PUSH_VOICEMAIL_SILENT]: pubNubMessageHandlerPageVoicemailsSilentVoicemail,
  [PushType.PAGE_CONTACTS_PUSH_SIMPLE_CONTACT_NEW]: pubNubMessageHandlerPageContactsNewSimpleContact,
  [PushType.PAGE_CONTACTS_PUSH_SIMPLE_CONTACT_UPDATE]: pubNubMessageHandlerPageContactsUpdateSimpleContact,
  [PushType.PAGE_CONTACTS_PUSH_SIMPLE_CONTACT_DELETE]: pubNubMessageHandlerPageContactsDeleteSimpleContact,
  [PushType.PAGE_CONTACTS_PUSH_SIMPLE_CONTACT_DELETE_ALL]: pubNubMessageHandlerPageContactsDeleteAllSimpleContacts,
  [PushType.PAGE_CONTACTS_PUSH_SIMPLE_CONTACT_SYNC_ALL]: pubNubMessageHandlerPageContactsSyncAllSimpleContacts,
  [PushType.PAGE_CONTACTS_PUSH_PHONEBOOK_SYNC_OFF]: pubNubMessageHandlerPageContactsSyncAllSimpleContacts,
  [PushType.VOIP_CALLS_INCOMING_CALL]: pubNubMessageHandlerVoipIncomingCall,
  [PushType.VOIP_CALLS_CALL_CANCELLED]: pubNubMessageHandlerVoipCallCancelled,
  [PushType.VOIP_CALL_TRANSFER]: pubNubMessageHandlerVoipCallTransfer,
  [PushType.USER_PUSH_USER_CHANGE]: pubNubMessageHandlerUserChangeUser,
  [PushType.USER_PUSH_USER_ACCOUNT_TYPE_CHANGE]: pubNubMessageHandlerUserChangeUserAccountType,
  [PushType.USER_PUSH_FORCE_LOG_OUT]: pubNubMessageHandlerUserForceLogout,
  [PushType.CALL_QUALITY_SURVEY]: pubNubMessageHandlerCallQualitySurveyOpenPopup,
  [PushType.CREDITS_APPLIED]: pubNubMessageHandlerCreditsApplied,
  [PushType.NOTIFICATION]: pubNubMessageHandlerOutOfCredits,
  [PushType.SYNC_PUSH_HISTORY]: ignorePush,
  [PushType.WEBAPP_IGNORED_CALLING_PICKEDUP]: ignorePush,
  [PushType.WEBAPP_IGNORED_CALLING]: ignorePush,
  [PushType.WEBAPP_IGNORED_OFFLINE_CALLS_ENABLED]: ignorePush,
  [PushType.WEBAPP_IGNORED_OFFLINE_CALLS_DISABLED]: ignorePush,
  [PushType.WEBAPP_IGNORED_OFFLINE_CALLS_SYNC_TSANS]: ignorePush,
  [PushType.WEBAPP_IGNORED_OFFLINE_CALLS_INCOMING_CALL_FROM_UNKNOWN_NUMBER]: ignorePush,
  [PushType.WEBAPP_IGNORED_NOTIFICATION_CENTER_CREATE]: ignorePush,
  [PushType.WEBAPP_IGNORED_REQUEST_DEVICE_LOGS]: ignorePush,
  [PushType.WEBAPP_IGNORED_VALIDATION_SUCCEED]: ignorePush,
  [PushType.WEBAPP_IGNORED_VALIDATION_FAILED]: ignorePush,
  [PushType.WEBAPP_IGNORED_PORT_IN]: ignorePush,
  [PushType.WEBAPP_IGNORED_PACKAGES_SYNC]: ignorePush,
  [PushType.WEBAPP_IGNORED_ERROR_NOTIFICATION]: ignorePush,
  [PushType.WEBAPP_IGNORED_INBOX_LABEL_CHANGE]: ignorePush,
  [PushType.WEBAPP_IGNORED_MESSAGE_THREAD_CHANGE]: ignorePush,
  [PushType.GREETING_FORWARD]: pubNubMessageHandlerGreetingForward,
};
