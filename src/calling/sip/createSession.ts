import { C } from 'jssip';
import type { EndEvent, RTCSession } from 'jssip/lib/RTCSession';
import { SdpType } from '#core/sip/connectionTypes.ts';
import { CallOriginator } from '#core/sip/types.ts';
import { createHoldSwitch } from './createHoldSwitch.ts';
import type { SessionHandlers, SipSession } from './types.ts';

const TONE_MS = 70;
const TONE_GAP_MS = 50;
const REQUEST_TIMEOUT = 408;
const TEMPORARILY_UNAVAILABLE = 480;

/** What the types of the library leave out. */
type Undeclared = {
  /** An answer to a cancelled call is accepted and hung up. */
  _is_canceled: boolean;
  sendRequest: (method: string, options: { extraHeaders: string[]; body: string }) => void;
};

/** A session of the library, as the calls know it. */
export function createSession(librarySession: RTCSession): SipSession {
  const session = librarySession as RTCSession & Undeclared;
  let handlers: Partial<SessionHandlers> = {};
  const switchHold = createHoldSwitch(session);
  /** Why the library gave up an unanswered call. Its own event would name us as the cause. */
  let fault: string | undefined;
  const terminate = session.terminate.bind(session);
  session.terminate = (options) => {
    fault = options?.cause;
    terminate(options);
  };
  const originator = `${session.direction}` === 'incoming' ? CallOriginator.REMOTE : CallOriginator.LOCAL;

  function watch(connection: RTCPeerConnection) {
    connection.addEventListener('track', ({ streams }) => handlers.onTrack?.({ streams }));
    // The library waits for `iceConnectionState` to fail, but Chromium leaves that at "disconnected".
    connection.addEventListener('connectionstatechange', () => {
      if (connection.connectionState !== 'failed' || !session.isEstablished()) return;
      terminate({ status_code: REQUEST_TIMEOUT, cause: C.causes.RTP_TIMEOUT, reason_phrase: C.causes.RTP_TIMEOUT });
    });
  }
  // Our own calls have a connection by now; the others get it with the answer.
  if (session.connection) watch(session.connection);
  session.on('peerconnection', ({ peerconnection }) => watch(peerconnection));

  session.on('sdp', (event) => {
    const change = {
      type: event.type === SdpType.OFFER ? SdpType.OFFER : SdpType.ANSWER,
      originator: readOriginator(event),
      sdp: event.sdp,
    };
    handlers.onSdp?.(change);
    event.sdp = change.sdp;
  });
  session.on('icecandidate', (event) => handlers.onIceCandidate?.(event));
  session.on('progress', (event: ProgressEvent) => handlers.onProgress?.({ statusCode: readStatusCode(event) }));
  session.on('accepted', () => handlers.onAccepted?.());
  session.on('confirmed', () => handlers.onConfirmed?.());
  session.on('ended', (event) => handlers.onEnded?.(readEnd(event)));
  session.on('failed', (event) => {
    // The library ignores an answer that crosses our CANCEL, which would leave the other party in a dead call.
    session._is_canceled = true;
    handlers.onFailed?.({ ...readEnd(event), ...(fault && { cause: fault }) });
  });

  return {
    originator,
    remoteNumber: session.remote_identity.uri.user ?? '',
    get id() {
      return session.id;
    },
    get connection() {
      return session.connection;
    },
    get startTime() {
      return session.start_time;
    },
    get endTime() {
      return session.end_time;
    },
    isEnded: () => session.isEnded(),
    listen(newHandlers) {
      handlers = newHandlers;
    },

    answer: (options) => session.answer(options),

    terminate({ statusCode, reasonPhrase }) {
      const isUnanswered = originator === CallOriginator.REMOTE && !session.start_time;
      // Such a call cannot be hung up, only refused.
      if (isUnanswered && statusCode < 300) terminate({ status_code: TEMPORARILY_UNAVAILABLE });
      else terminate({ status_code: statusCode, cause: reasonPhrase, reason_phrase: reasonPhrase });
    },

    hold: (onDone) => switchHold({ isHeld: true, onDone }),
    unhold: (onDone, onFailure) => switchHold({ isHeld: false, onDone, onFailure }),
    mute: () => session.mute({ audio: true }),
    unmute: () => session.unmute({ audio: true }),

    sendDtmf(digit) {
      const canSend = session.connection.getSenders().some(({ dtmf }) => dtmf?.canInsertDTMF);
      if (!canSend) throw new Error('No sender of this call has canInsertDTMF');
      session.sendDTMF(digit, {
        transportType: C.DTMF_TRANSPORT.RFC2833,
        duration: TONE_MS,
        interToneGap: TONE_GAP_MS,
      });
    },
    // The library's own `sendInfo` ends the call when nobody answers, or while the connection is lost.
    sendInfo: (contentType, body) =>
      session.sendRequest(C.INFO, { extraHeaders: [`Content-Type: ${contentType}`], body }),
  };
}

type Response = { status_code?: number } | null;
/** The response is missing when the call arrives here. */
type ProgressEvent = { response?: Response };

const readOriginator = ({ originator }: { originator: EndEvent['originator'] }): CallOriginator => `${originator}`;

const readStatusCode = ({ response }: ProgressEvent) => response?.status_code ?? 0;

const readEnd = (event: EndEvent) => ({
  originator: readOriginator(event),
  cause: event.cause,
  // The message is missing when we end the call, and can be a request.
  statusCode: readStatusCode({ response: event.message as Response }),
});
