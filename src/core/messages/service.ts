/*
 * Wraps the calls to the message endpoints. Where callers need the content of an answer, it passes
 * through `readAnswer` with a reader, so that they get typed records. Sending a file takes three
 * calls in a fixed order: ask for a slot, upload the bytes to its address, then send a message
 * that names the slot's `generatedId`.
 */
import { MESSAGE_CONSTANTS } from '../constants/limits.ts';
import { mobileApiClient } from '../http/clients.ts';
import { readAnswer, UNREADABLE_ANSWER } from '../http/readAnswer.ts';
import { listOf } from '../readers.ts';
import { readMessage, readSentMessage, readUploadSlot } from './readers.ts';
import { MessageType, type UploadSlot } from './types.ts';

type MessagesPageRequest = { threadId: string; offset?: string; limit?: number };

type UploadRequest = { contentType: string; messageType: MessageType; size: number };

type TextToSend = { content: string; messageType: 'TEXT'; threadId: string };
export type MediaToSend = {
  /** The `generatedId` of the upload. */
  content: string;
  contentType: string;
  /** In bytes. */
  mediaLength: number;
  messageType: MessageType;
  originalFilename: string;
  threadId: string;
};

export const messagesService = {
  fetchMessages: ({ threadId, offset, limit = MESSAGE_CONSTANTS.FETCH_MESSAGE_ELEMENT_LIMIT }: MessagesPageRequest) =>
    readAnswer(listOf(readMessage), mobileApiClient.get('/v4/retrieve-thread-messages', { threadId, offset, limit })),

  deleteMessages: (ids: string[]) => mobileApiClient.post('/v4/delete-messages', { ids }),

  /** Where to upload a file to; for a video also where to upload its thumbnail to. */
  async generateMessageContentUrl(request: UploadRequest): Promise<UploadSlot & { videoThumb?: UploadSlot }> {
    // The position tells the slots apart: the file's comes first, the thumbnail's second.
    const [slot, videoThumb] = await readAnswer(
      listOf(readUploadSlot),
      mobileApiClient.get('/v4/generate-message-content-url', request),
    );
    // An empty list leaves `slot` undefined. It is reported by the same error object as an
    // unreadable answer, so callers have one case to handle.
    if (!slot) throw UNREADABLE_ANSWER;
    // For other kinds a second slot is dropped even if the answer has one. For a video,
    // `videoThumb` is undefined if it has none.
    return request.messageType === MessageType.VIDEO ? { ...slot, videoThumb } : slot;
  },

  /** The storage is not ours: it gets the bytes and none of our headers. */
  uploadFileToPreSignedUrl: (address: string, file: File) =>
    mobileApiClient.request({ method: 'put', url: address, data: file, headers: { 'Content-Type': file.type } }),

  sendMessage: (message: TextToSend | MediaToSend) =>
    readAnswer(readSentMessage, mobileApiClient.post('/v4/send-message', message)),

  updateSendingSmsForCredits: (setting: { smsForCredits: boolean; categoryId: string }) =>
    mobileApiClient.post('/update-send-sms-for-credits', setting),
};
