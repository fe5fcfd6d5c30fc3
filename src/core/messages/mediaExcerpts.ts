import type { MessageId } from '../intl.ts';
import type { MessageType } from './types.ts';

export type MessageMediaType = Exclude<MessageType, 'TEXT'>;

const EXCERPT_IDS: Record<MessageMediaType, MessageId> = {
  IMAGE: 'Messages.message_excerpt_image',
  VIDEO: 'Messages.message_excerpt_video',
  INSTA_VIDEO: 'Messages.message_excerpt_video',
  AUDIO: 'Messages.message_excerpt_audio',
};

export const isMediaType = (type: string): type is MessageMediaType => Object.hasOwn(EXCERPT_IDS, type);

/** The words that stand for a picture, a video or a sound. */
export const getMessageExcerptId = (type: MessageMediaType): MessageId => EXCERPT_IDS[type];
