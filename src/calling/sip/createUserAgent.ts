import { C, debug, UA } from 'jssip';
import type { RTCSession } from 'jssip/lib/RTCSession';
import type { RTCSessionEvent } from 'jssip/lib/UA';
import { SipStatusCode } from '#core/sip/connectionTypes.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { createSession } from './createSession.ts';
import { TimedWebSocketInterface } from './TimedWebSocketInterface.ts';
import type { UserAgent, UserAgentConfiguration, UserAgentHandlers } from './types.ts';

const { CONFIGURATIONS } = SIP_CONSTANTS;

/** What the types of the library leave out. */
type Undeclared = {
  transport: { disconnect: () => void };
  /** `ict` holds the client transactions of our own INVITEs. */
  _transactions: { ict: Record<string, { state: number; C: { STATUS_ACCEPTED: number } }> };
  _sessions: Record<string, RTCSession>;
  on: (event: 'transactionDestroyed', listener: () => void) => void;
};

/** A server that is silent when we leave must not keep the user from calling again. */
const GOODBYE_MS = 2000;

// The library would log all SIP messages to the console, credentials included.
debug.disable();

/** Fails when an address is malformed. */
export function createUserAgent(configuration: UserAgentConfiguration, handlers: UserAgentHandlers): UserAgent {
  const agent = new UA({
    sockets: new TimedWebSocketInterface(configuration.socketUrl),
    uri: configuration.uri,
    contact_uri: configuration.contactUri,
    display_name: configuration.displayName,
    authorization_user: configuration.authorizationUser,
    password: configuration.password,
    instance_id: configuration.instanceId,
    user_agent: configuration.userAgent,
    extra_headers: configuration.extraHeaders,
    register: CONFIGURATIONS.REGISTER,
    use_preloaded_route: CONFIGURATIONS.USE_PRELOADED_ROUTE,
    connection_recovery_min_interval: CONFIGURATIONS.CONNECTION_RECOVERY_MIN_INTERVAL,
    connection_recovery_max_interval: CONFIGURATIONS.CONNECTION_RECOVERY_MAX_INTERVAL,
    no_answer_timeout: CONFIGURATIONS.NO_ANSWER_TIMEOUT,
    register_expires: CONFIGURATIONS.REGISTER_EXPIRES,
    session_timers: CONFIGURATIONS.SESSION_TIMERS,
  }) as UA & Undeclared;

  // The library also reports "unregistered" after a lost connection and after a refusal.
  let isUnregistering = false;
  let isStopping = false;
  let isClosed = false;
  let goodbye: ReturnType<typeof setTimeout> | undefined;

  agent.on('connecting', ({ socket, attempts }) => handlers.onConnecting({ url: socket.url, attempts }));
  agent.on('connected', ({ socket }) => handlers.onConnected({ url: socket.url }));
  agent.on('disconnected', ({ socket, error, code, reason }) => {
    // If we close without waiting for the library, it reports the end a second time.
    if (isClosed) return;
    isClosed = isStopping;
    endUnansweredCalls();
    handlers.onDisconnected({ url: socket.url, error: error && !isStopping, code, reason });
  });
  agent.on('registered', ({ response }) => handlers.onRegistered({ statusCode: response.status_code }));
  agent.on('unregistered', ({ response, cause }) => {
    if (isUnregistering) handlers.onUnregistered(readRefusal(response, cause));
    isUnregistering = false;
    if (isStopping) stopUnlessCalled();
  });
  agent.on('transactionDestroyed', closeWhenDone);
  agent.on('registrationFailed', ({ response, cause }) => {
    if (cause !== C.causes.CONNECTION_ERROR) handlers.onRegistrationFailed(readRefusal(response, cause));
  });
  agent.on('registrationExpiring', () => handlers.onRegistrationExpiring());
  agent.on('newRTCSession', ({ session, request }: RTCSessionEvent) =>
    handlers.onNewSession({ session: createSession(session), getHeader: (name) => request.getHeader(name) }),
  );

  /**
   * When the socket closes, the library drops the INVITE of an incoming call without ending its session, which would
   * keep ringing.
   */
  function endUnansweredCalls() {
    for (const session of Object.values(agent._sessions)) {
      if (`${session.direction}` === 'incoming' && !session.start_time && !session.isEnded()) session.terminate();
    }
  }

  function closeConnection() {
    agent.transport.disconnect();
  }

  /** Until the server has struck us off, it can send us another call, which the library ignores once it is stopped. */
  function stop() {
    if (isStopping) return;
    isStopping = true;
    isUnregistering = agent.isRegistered();
    agent.unregister();
    if (isUnregistering) goodbye = setTimeout(stopUnlessCalled, GOODBYE_MS);
    else stopNow();
  }

  function stopUnlessCalled() {
    const hasNewCall = Object.values(agent._sessions).some((session) => !session.isEnded());
    if (!hasNewCall || !agent.isConnected()) return stopNow();
    clearTimeout(goodbye);
    isStopping = false;
    isUnregistering = false;
    // The server still sends us calls. So the user can call too, even if it does not answer this request.
    handlers.onRegistered({ statusCode: SipStatusCode.OK_200 });
    agent.register();
  }

  function stopNow() {
    clearTimeout(goodbye);
    isStopping = true;
    isUnregistering = agent.isRegistered();
    agent.stop();
    closeWhenDone();
  }

  /**
   * The library would wait for two seconds, in which the user could not call again. Only a call that was given up is
   * worth waiting for: its phone rings until the server has answered us.
   */
  function closeWhenDone() {
    const isCalling = Object.values(agent._transactions.ict).some(({ state, C }) => state !== C.STATUS_ACCEPTED);
    if (isStopping && !isUnregistering && !isCalling) setTimeout(closeConnection);
  }

  return {
    start: () => agent.start(),
    stop,
    dispose() {
      agent.removeAllListeners();
      stopNow();
    },
    register: () => agent.register(),
    isRegistered: () => agent.isRegistered(),
    call(target, { displayName, ...options }) {
      agent.set('display_name', displayName);
      agent.call(target, options);
    },
  };
}

const readRefusal = (response: { status_code: number } | null | undefined, cause: string | null | undefined) => ({
  statusCode: response?.status_code ?? 0,
  cause: cause ?? '',
});
