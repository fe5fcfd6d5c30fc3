import { confirmUseCreditsForSms } from '../billing/credits/operations.ts';
import { handleOutOfCredits } from '../billing/credits/outOfCredits.ts';
import { selectCategoryById } from '../categories/selectors.ts';
import type { Category } from '../categories/types.ts';
import { API_ERROR_CODES } from '../http/errorCodes.ts';
import { normalizeApiError } from '../http/errors.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { isAnswerLost } from '../http/lostAnswer.ts';
import { oneOf } from '../readers.ts';
import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { watchForPushOf } from './lostAnswers.ts';
import { buildOutgoingMessage, type MessageDraft } from './outgoingMessage.ts';
import { selectMessagesByThread } from './selectors.ts';
import { removeMessagesFromStore, setMessageUnclaimed, setSendMessageStatus } from './state.ts';
import { addMessageToThread, addThreadFromMessage } from './threads/newMessages.ts';
import { selectThreadByThreadId } from './threads/selectors.ts';
import { type Message, MessageType } from './types.ts';

type MessageToSend = {
  /** A text or a picked file. */
  content: string | File;
  /** The user's number that sends it. */
  category: Category;
  targetPhoneNumbers: string[];
  /** Absent for a message that may begin a conversation. */
  threadId?: string;
  group?: boolean;
};

/**
 * Sends a text, a picture or a sound, and returns whether it went out. Tells the user of a failure itself, and keeps a
 * failed text in its conversation.
 */
export const sendThreadMessage =
  (request: MessageToSend): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { content, category, targetPhoneNumbers, threadId = '', group = false } = request;
    const draft = { ...buildOutgoingMessage({ message: content, category, targetPhoneNumbers }), threadId, group };
    dispatch(setSendMessageStatus(RequestStatus.LOADING));
    try {
      dispatch(
        addSentMessage(await dispatch(typeof content === 'string' ? sendText(draft) : sendFile(draft, content))),
      );
      dispatch(setSendMessageStatus(RequestStatus.SUCCEEDED));
      return true;
    } catch (error) {
      dispatch(setSendMessageStatus(RequestStatus.FAILED));
      return dispatch(recoverFromFailedSending(error, request, draft));
    }
  };

/** Its push may have brought the message, and listed the conversation, before the answer came. */
const addSentMessage =
  (message: Message): AppThunk =>
  (dispatch, getState) => {
    const { threadId } = message;
    dispatch(setMessageUnclaimed(message.id, false));
    const isKnown = selectMessagesByThread(getState())[threadId]?.some(({ id }) => id === message.id);
    const isListed = selectThreadByThreadId(threadId)(getState()) !== undefined;
    if (!isListed) dispatch(addThreadFromMessage(message));
    else if (!isKnown) dispatch(addMessageToThread(message));
  };

const sendText =
  (draft: MessageDraft): AppThunk<Promise<Message>> =>
  async (dispatch, _getState, { messagesService }) => {
    const message = await dispatch(putInConversation({ ...draft, type: MessageType.TEXT }));
    const findPush = dispatch(watchForPushOf(message));
    try {
      const { id = message.id, createdAt = message.createdAt } = await messagesService.sendMessage({
        content: message.body,
        messageType: MessageType.TEXT,
        threadId: message.threadId,
      });
      return { ...message, id, createdAt };
    } catch (error) {
      const pushed = isAnswerLost(error) && findPush();
      if (!pushed) throw error;
      return pushed;
    }
  };

/** A file whose answer was lost stays in its composer. If its push has come by the next try, it does not go again. */
const unansweredFiles = new WeakMap<File, { threadId: string; findPush: () => Message | undefined }>();

const readMediaType = (file: File) =>
  oneOf([MessageType.AUDIO, MessageType.IMAGE])(file.type.split('/')[0]?.toUpperCase());

const sendFile =
  (draft: MessageDraft, file: File): AppThunk<Promise<Message>> =>
  async (dispatch, _getState, { messagesService }) => {
    const type = readMediaType(file);
    if (!type) throw new Error('incorrect file type');

    const message = await dispatch(putInConversation({ ...draft, type }));
    const { threadId } = message;
    const earlierTry = unansweredFiles.get(file);
    const delivered = earlierTry?.threadId === threadId && earlierTry.findPush();
    if (delivered) return delivered;

    const media = { contentType: file.type, messageType: type };
    const { preSignedUrl, generatedId } = await messagesService.generateMessageContentUrl({
      ...media,
      size: file.size,
    });
    await messagesService.uploadFileToPreSignedUrl(preSignedUrl, file);
    const findPush = dispatch(watchForPushOf(message));
    try {
      const sent = await messagesService.sendMessage({
        ...media,
        content: generatedId,
        mediaLength: file.size,
        originalFilename: file.name,
        threadId,
      });
      const { id = message.id, createdAt = message.createdAt, contentUrl = '', videoThumbnail } = sent;
      return { ...message, id, createdAt, body: contentUrl, videoThumbnail };
    } catch (error) {
      if (!isAnswerLost(error)) throw error;
      const pushed = findPush();
      if (pushed) return pushed;
      unansweredFiles.set(file, { threadId, findPush });
      throw error;
    }
  };

const putInConversation =
  (message: Message): AppThunk<Promise<Message>> =>
  async (dispatch) => {
    const { sourceCategoryId, targetPhoneNumbers = [] } = message;
    return message.threadId
      ? message
      : { ...message, ...(await dispatch(resolveThreadId({ sourceCategoryId, targetPhoneNumbers }))) };
  };

/** Finds the conversation of a number of ours with these people; the service begins one where there is none. */
const resolveThreadId =
  ({
    sourceCategoryId,
    targetPhoneNumbers,
  }: {
    sourceCategoryId: string;
    targetPhoneNumbers: string[];
  }): AppThunk<Promise<Pick<Message, 'threadId' | 'group'>>> =>
  async (_dispatch, _getState, { threadsService }) => {
    const { threadId, group = false } = await threadsService.fetchThreadId({
      creator: { categoryId: sourceCategoryId },
      receiver: { phoneNumbers: targetPhoneNumbers },
    });
    if (!threadId) throw new Error('threadId was not returned by server');
    return { threadId, group };
  };

const recoverFromFailedSending =
  (error: unknown, request: MessageToSend, draft: MessageDraft): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { errorCode } = normalizeApiError(error);
    const isLimitReached = errorCode === API_ERROR_CODES.GENERAL.SMS_LIMIT_USE_CREDITS;
    if (isLimitReached && (await dispatch(confirmUseCreditsForSms(request.category.id)))) {
      return dispatch(sendThreadMessage(request));
    }
    if (request.threadId && typeof request.content === 'string') {
      dispatch(
        addMessageToThread({ ...draft, type: MessageType.TEXT, failedToSend: true, isUnanswered: isAnswerLost(error) }),
      );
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
    const { body, targetPhoneNumbers = [], group } = message;
    void dispatch(sendThreadMessage({ content: body, category, targetPhoneNumbers, threadId, group }));
  };
