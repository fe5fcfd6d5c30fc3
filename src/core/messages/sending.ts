import { confirmUseCreditsForSms } from '../billing/credits/operations.ts';
import { handleOutOfCredits } from '../billing/credits/outOfCredits.ts';
import { selectCategoryById } from '../categories/selectors.ts';
import type { Category } from '../categories/types.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { normalizeApiError } from '../http/errors.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { createOnce, isAnswerLost } from '../http/lostAnswer.ts';
import { oneOf } from '../readers.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { buildOutgoingMessage, type MessageDraft } from './outgoingMessage.ts';
import { selectMessagesByThread } from './selectors.ts';
import type { MediaToSend } from './service.ts';
import { removeMessagesFromStore, setMessageUnclaimed, setSendMessageStatus, setUnsentFile } from './state.ts';
import { addMessageToThread, addThreadFromMessage } from './threads/newMessages.ts';
import { selectThreadByThreadId, selectThreadsState } from './threads/selectors.ts';
import { type Message, MessageType } from './types.ts';
import { watchForPushOf } from './unansweredMessages.ts';

type MessageToSend = {
  /** A text or a picked file. */
  content: string | File;
  /** The user's number that sends it. */
  category: Category;
  targetPhoneNumbers: string[];
  /** Absent for a message that may begin a conversation. */
  threadId?: string;
  group?: boolean;
  /** Stays the same object through all tries to send a text. Without it, this is the first one. */
  source?: object;
};

/**
 * Sends a text, a picture or a sound, and returns whether it went out. Tells the user of a failure itself. A
 * failed text then stands in its conversation, and a failed file in the composer of it.
 */
export const sendThreadMessage =
  (request: MessageToSend): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { content, category, targetPhoneNumbers, threadId = '', group = false } = request;
    const draft = { ...buildOutgoingMessage({ message: content, category, targetPhoneNumbers }), threadId, group };
    const { length: deletionsBefore } = selectThreadsState(getState()).deletedIds;
    dispatch(setSendMessageStatus(RequestStatus.LOADING));
    try {
      dispatch(addSentMessage(await dispatch(deliver(draft, request)), deletionsBefore));
      dispatch(setSendMessageStatus(RequestStatus.SUCCEEDED));
      return true;
    } catch (error) {
      dispatch(setSendMessageStatus(RequestStatus.FAILED));
      return dispatch(recoverFromFailedSending(error, request, draft));
    }
  };

/**
 * Its push may have brought the message, and listed the conversation, before the answer came. A conversation that was
 * deleted after the message had been sent stays away, unless a push brings it back.
 */
const addSentMessage =
  (message: Message, deletionsBefore: number): AppThunk =>
  (dispatch, getState) => {
    const { threadId } = message;
    dispatch(setMessageUnclaimed(message.id, false));
    if (selectThreadsState(getState()).deletedIds.includes(threadId, deletionsBefore)) return;
    const isKnown = selectMessagesByThread(getState())[threadId]?.some(({ id }) => id === message.id);
    const isListed = selectThreadByThreadId(threadId)(getState()) !== undefined;
    if (!isListed) dispatch(addThreadFromMessage(message));
    else if (!isKnown) dispatch(addMessageToThread(message));
  };

const readMediaType = (file: File) =>
  oneOf([MessageType.AUDIO, MessageType.IMAGE])(file.type.split('/')[0]?.toUpperCase());

/** Sends the message, but not twice: a later try finds out by the source or file whether the earlier one has arrived. */
const deliver =
  (draft: MessageDraft, { content, targetPhoneNumbers, source = draft }: MessageToSend): AppThunk<Promise<Message>> =>
  async (dispatch, _getState, { messagesService }) => {
    const isText = typeof content === 'string';
    const type = isText ? MessageType.TEXT : readMediaType(content);
    if (!type) throw new Error('incorrect file type');
    const message = await dispatch(putInConversation({ ...draft, type }, targetPhoneNumbers));
    const { threadId } = message;
    let findPush = (): Message | undefined => undefined;
    return createOnce({
      source: isText ? source : content,
      content: { threadId, body: message.body },
      findMade: async () => findPush(),
      create: async () => {
        const body = isText ? { content, messageType: MessageType.TEXT } : await dispatch(uploadFile(content, type));
        findPush = dispatch(watchForPushOf(message));
        const sent = await messagesService.sendMessage({ ...body, threadId });
        const { id = message.id, createdAt = message.createdAt, contentUrl = '', videoThumbnail } = sent;
        return { ...message, id, createdAt, ...(!isText && { body: contentUrl, videoThumbnail }) };
      },
    });
  };

/** Gives the fields by which a message names the uploaded file. */
const uploadFile =
  (file: File, messageType: MessageType): AppThunk<Promise<Omit<MediaToSend, 'threadId'>>> =>
  async (_dispatch, _getState, { messagesService }) => {
    const { type: contentType, size, name: originalFilename } = file;
    const slot = await messagesService.generateMessageContentUrl({ contentType, messageType, size });
    await messagesService.uploadFileToPreSignedUrl(slot.preSignedUrl, file);
    return { content: slot.generatedId, contentType, mediaLength: size, messageType, originalFilename };
  };

/** Finds the conversation of a number of ours with these people; the service begins one where there is none. */
const putInConversation =
  (message: Message, phoneNumbers: string[]): AppThunk<Promise<Message>> =>
  async (_dispatch, _getState, { threadsService }) => {
    if (message.threadId) return message;
    const { threadId, group = false } = await threadsService.fetchThreadId({
      creator: { categoryId: message.sourceCategoryId },
      receiver: { phoneNumbers: [...new Set(phoneNumbers)] },
    });
    if (!threadId) throw new Error('threadId was not returned by server');
    return { ...message, threadId, group };
  };

const recoverFromFailedSending =
  (error: unknown, request: MessageToSend, draft: MessageDraft): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { errorCode } = normalizeApiError(error);
    const isLimitReached = errorCode === API_ERROR_CODES.GENERAL.SMS_LIMIT_USE_CREDITS;
    if (isLimitReached && (await dispatch(confirmUseCreditsForSms(request.category.id)))) {
      return dispatch(sendThreadMessage(request));
    }
    const { threadId, content, source = draft } = request;
    if (threadId && typeof content === 'string') {
      const unansweredSource = isAnswerLost(error) ? source : undefined;
      dispatch(addMessageToThread({ ...draft, type: MessageType.TEXT, failedToSend: true, unansweredSource }));
    } else if (threadId && typeof content !== 'string') {
      dispatch(setUnsentFile(threadId, content));
    }
    if (errorCode === API_ERROR_CODES.CREDITS.OUT_OF_CREDITS) dispatch(handleOutOfCredits());
    else if (!isLimitReached) handleApiError({ error });
    return false;
  };

/** Tries a text that did not go out once more, and returns as soon as it is on its way. */
export const resendMessage =
  (messageId: string, threadId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const message = selectMessagesByThread(getState())[threadId]?.find(({ id }) => id === messageId);
    const category = message && selectCategoryById(message.sourceCategoryId)(getState());
    if (!message || !category) throw new Error('message or category was not found in store');

    dispatch(removeMessagesFromStore([messageId]));
    const { body, targetPhoneNumbers = [], group, unansweredSource: source } = message;
    void dispatch(sendThreadMessage({ content: body, category, targetPhoneNumbers, threadId, group, source }));
  };
