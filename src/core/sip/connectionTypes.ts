import type { CallGreeting } from './types.ts';

/** Where the connection to the SIP servers stands. */
export const SipStatus = {
  IDLE: 'idle',
  LOADING: 'loading',
  TRY_ANOTHER_WSS: 'try_another_wss',
  TRYING_ANOTHER_WSS: 'trying_another_wss',
  CONNECTING: 'connecting',
  CONNECTED: 'connected',
  DISCONNECTING: 'disconnecting',
  DISCONNECTED: 'disconnected',
  REGISTERED: 'registered',
  UNREGISTERED: 'unregistered',
  FAILED: 'failed',
  /** No server is left to try. */
  FAILED_ALL: 'failed_all',
  /** The registration is about to expire. */
  TIMEOUT: 'timeout',
} as const;
export type SipStatus = (typeof SipStatus)[keyof typeof SipStatus];

/** The codes with which sessions are ended, or fail. */
export const SipStatusCode = {
  OK_200: 200,
  BUSY_486: 486,
  TERMINATE_487: 487,
  NO_ROUTE_AVAILABLE_607: 607,
} as const;
export type SipStatusCode = (typeof SipStatusCode)[keyof typeof SipStatusCode];

/** The reason phrases for those codes. */
export const SipReasonPhrase = {
  NORMAL_CLEARING_200: 'Normal Clearing',
  BUSY_486: 'Busy Here',
  TERMINATE_487: 'Request Terminated',
  NO_ROUTE_AVAILABLE_607: 'No Route Available',
} as const;
export type SipReasonPhrase = (typeof SipReasonPhrase)[keyof typeof SipReasonPhrase];

export const SdpType = { OFFER: 'offer', ANSWER: 'answer' } as const;
export type SdpType = (typeof SdpType)[keyof typeof SdpType];

/** The socket closed without a close frame. */
export const WebSocketCloseCode = { ERROR_1006: 1006 } as const;
export type WebSocketCloseCode = (typeof WebSocketCloseCode)[keyof typeof WebSocketCloseCode];

export const AudioCodec = {
  AUDIO_CODEC_OPUS: 'opus',
  AUDIO_CODEC_RED: 'red',
  AUDIO_CODEC_G722: 'G722',
  AUDIO_CODEC_PCMU: 'PCMU',
  AUDIO_CODEC_PCMA: 'PCMA',
  AUDIO_CODEC_CN: 'CN',
  AUDIO_CODEC_TELEPHONE_EVENT: 'telephone-event',
} as const;
export type AudioCodec = (typeof AudioCodec)[keyof typeof AudioCodec];

export type IceServer = { urls: string[]; username?: string; credential?: string };

/** A SIP server, as the service names it. */
export type WssServer = { name: string; port?: number; priority?: number };

/** A SIP server, as a call tries it. */
export type WssRecord = {
  wssUrl: string;
  /** Connections that failed while this call was being set up. */
  attemptCount: number;
  isAvailable: boolean;
};

export type SipCredentials = {
  sipUsername: string;
  sipSecret: string;
  /** Comes with the call and goes back in a header; not the installation's own id. */
  instanceId: string;
};

export type SipServers = {
  sipDomain: string;
  sipTechDomain: string;
  wssSrvRecord: WssServer[];
  iceServers: IceServer[];
};

/** The SIP account of the call that is being connected. */
export type SipConfig = SipServers & Pick<SipCredentials, 'sipUsername' | 'sipSecret'>;

/** The values from which the user's SIP addresses are built. */
export type SipConnectData = { idUser: string; idCategory: string; ipAddress: string };

/** The call that is being connected. One of the halves is filled. */
export type SipStartCallData = {
  incomingPhoneNumberLocal: string;
  incomingPhoneNumberRemote: string;
  incomingTransactionID: string;
  incomingCategoryID: string;
  incomingCallIdentifier: string;
  incomingInstanceId: string;
  outgoingPhoneNumberLocal: string;
  outgoingPhoneNumberRemote: string;
  outgoingTransactionID: string;
  outgoingCategoryID: string;
  outgoingCallIdentifier: string;
  outgoingInstanceId: string;
};
export type IncomingStartCallData = Pick<SipStartCallData, Extract<keyof SipStartCallData, `incoming${string}`>>;
export type OutgoingStartCallData = Pick<SipStartCallData, Extract<keyof SipStartCallData, `outgoing${string}`>>;

/** The servers of a call, as the service sends them. */
export type ServiceSipConfig = {
  domain?: string;
  techDomain?: string;
  wss?: WssServer[];
  iceServers?: IceServer[];
};

/** The push that announces a call. */
export type IncomingCallPush = {
  incomingCallId?: string;
  transactionId?: string;
  /** The user's number that was called. */
  calleeId?: string;
  callerId?: string;
  /** The caller hides their number. */
  clir?: boolean;
  recording?: boolean;
  greeting?: CallGreeting;
  sipConfig?: ServiceSipConfig;
  sipCredentials?: SipCredentials;
  callId?: string;
};

/** How the later pushes about a call name it. Not each has both ids. */
export type CallReference = Pick<IncomingCallPush, 'transactionId' | 'callId'>;

/** What the service answers when a call is about to be placed. */
export type PreparedCall = {
  calleeNumber?: string;
  categoryId?: string;
  transactionId?: string;
  callId?: string;
  recording?: boolean;
  sipConfig?: ServiceSipConfig;
  sipCredentials?: SipCredentials;
};
