import type { SdpType } from '#core/sip/connectionTypes.ts';
import type { CallOriginator } from '#core/sip/types.ts';

/*
 * What the calls need of SIP: an agent that registers with a server, and a session for each call. The library stands
 * behind these types, and nothing else knows it.
 */

export type UserAgentConfiguration = {
  socketUrl: string;
  /** SIP addresses. */
  uri: string;
  contactUri: string;
  displayName: string;
  authorizationUser: string;
  password: string;
  instanceId: string;
  userAgent: string;
  /** Sent with every request. */
  extraHeaders: string[];
};

export type UserAgentHandlers = {
  onConnecting: (event: { url: string; attempts: number }) => void;
  onConnected: (event: { url: string }) => void;
  /** With `error`, the connection was lost; without, it was closed, by us or by the server. */
  onDisconnected: (event: { url: string; error: boolean; code?: number; reason?: string }) => void;
  /** The registration has succeeded. It is not called for renewals. */
  onRegistered: (event: { statusCode: number }) => void;
  /** We have unregistered. A lost connection and a refused registration are told by their own events alone. */
  onUnregistered: (event: { statusCode: number; cause: string }) => void;
  onRegistrationFailed: (event: { statusCode: number; cause: string }) => void;
  /** It is up to us to renew it. */
  onRegistrationExpiring: () => void;
  /** For a call that arrives, and for one that we place. The session's events begin right after this handler. */
  onNewSession: (event: { session: SipSession; getHeader: (name: string) => string | undefined }) => void;
};

export type UserAgent = {
  start: () => void;
  /**
   * Ends the connection; `onDisconnected` follows, without an error. If a call arrives at the last moment, the connection
   * stays, and `onRegistered` follows. May be called twice.
   */
  stop: () => void;
  /** Stops, and calls no handler any more. */
  dispose: () => void;
  register: () => void;
  isRegistered: () => boolean;
  /** The new session arrives through `onNewSession`. */
  call: (target: string, options: MediaOptions & { displayName: string; extraHeaders: string[] }) => void;
};

type MediaOptions = {
  mediaConstraints: MediaStreamConstraints;
  /** Whoever gives the stream also stops it. */
  mediaStream: MediaStream;
  pcConfig: RTCConfiguration;
};

export type SessionEnd = {
  originator: CallOriginator;
  cause: string;
  /** The status of the response that ended the call; 0 if there was none. */
  statusCode: number;
};

export type SessionHandlers = {
  /** The handler may replace `sdp`. */
  onSdp: (event: { type: SdpType; originator: CallOriginator; sdp: string }) => void;
  /** `ready` makes do with the candidates found so far. */
  onIceCandidate: (event: { candidate: RTCIceCandidate; ready: () => void }) => void;
  /** `statusCode` is 0 for a call that arrives. */
  onProgress: (event: { statusCode: number }) => void;
  onTrack: (event: { streams: readonly MediaStream[] }) => void;
  onAccepted: () => void;
  onConfirmed: () => void;
  /** After the call was accepted. Comes while `terminate` runs when we end the call. */
  onEnded: (event: SessionEnd) => void;
  /** Called if the session ends before it was accepted; after that, `onEnded` is called. */
  onFailed: (event: SessionEnd) => void;
};

/** One call. */
export type SipSession = {
  readonly id: string;
  /** Who started the call. */
  readonly originator: CallOriginator;
  /** The other party's number, or an empty text. */
  readonly remoteNumber: string;
  /** Missing until a call that arrives is answered. */
  readonly connection: RTCPeerConnection | null;
  readonly startTime: Date | null;
  readonly endTime: Date | null;
  isEnded: () => boolean;
  /** Replaces the handlers given before. */
  listen: (handlers: Partial<SessionHandlers>) => void;
  answer: (options: MediaOptions) => void;
  terminate: (end: { statusCode: number; reasonPhrase: string }) => void;
  /**
   * One change runs at a time, and of those that wait only the last one counts. `onDone` tells that the other party has
   * agreed. Both throw when the call is not established.
   */
  hold: (onDone: () => void) => void;
  /** `onFailure` tells that the other party was not reached or refused, and still sends no sound. */
  unhold: (onDone: () => void, onFailure: () => void) => void;
  mute: () => void;
  unmute: () => void;
  /** Throws an error that names `canInsertDTMF` when the call can send no tones. */
  sendDtmf: (digit: string) => void;
  sendInfo: (contentType: string, body: string) => void;
};
