export const MessageType = {
  TEXT: 'TEXT',
  IMAGE: 'IMAGE',
  AUDIO: 'AUDIO',
  VIDEO: 'VIDEO',
  INSTA_VIDEO: 'INSTA_VIDEO',
} as const;
export type MessageType = (typeof MessageType)[keyof typeof MessageType];

/** What the service found out about the links of a message; "MALICIOUS" and "SUSPICIOUS" flag a link. */
export type LinkSafetyResults = {
  results: { url: string; status: string }[];
};

/** The two ends of a message, and so of its conversation. The user's end is the target when `incoming`. */
export type MessageEnds = {
  incoming: boolean;
  sourceCategoryId: string;
  targetCategoryId: string;
  sourcePhoneNumber: string;
  targetPhoneNumber: string;
  /** All recipients; the service may leave it out where there is only one. */
  targetPhoneNumbers?: string[];
  group: boolean;
  creatorId: string;
  sms: boolean;
  mms: boolean;
};

export type Message = MessageEnds & {
  /** A random id of our own when the service never accepted the message. */
  id: string;
  threadId: string;
  type: MessageType;
  /** The text, or the address of the media. */
  body: string;
  createdAt: string;
  videoThumbnail?: string;
  /** Only on a message of ours that could not be sent: a text kept here, or one that the service could not deliver. */
  failedToSend?: boolean;
  /**
   * Only on a failed text whose request got no answer, so that the service may have taken it all the same. The next try
   * is known by it.
   */
  unansweredSource?: object;
  linkSafetyResults?: LinkSafetyResults;
  seenAt?: string;
  /** Only on pushed messages: there is nothing to show. */
  silent?: boolean;
};

/** A message with the fields that its push names. */
export type PushedMessage = Partial<Message> & Pick<Message, 'id' | 'threadId'>;

/** Where a file is uploaded to, and the id by which it is sent afterwards. */
export type UploadSlot = { preSignedUrl: string; generatedId: string };

/** What the service answers when it has taken a message. */
export type SentMessage = { id?: string; createdAt?: string; contentUrl?: string; videoThumbnail?: string };
