/*
 * Runs a SIP phone in the browser and keeps what it does in one state object that a view can
 * subscribe to. The service first hands out the login, and the JsSIP agent then registers with it.
 * Outgoing and incoming calls both arrive as a session event, whose handlers turn the progress of
 * the call into state changes. The sound of the other end goes to Sound, which reports the keys it
 * hears back into the state. An ended call clears the session, so that the next one can be taken.
 */
import { debug, UA, WebSocketInterface } from 'jssip';
import type { RTCSession } from 'jssip/lib/RTCSession';
import type { RTCSessionEvent } from 'jssip/lib/UA';
import type { ServiceSipConfig, SipCredentials } from '#core/sip/connectionTypes.ts';
import { Sound } from './Sound.ts';

export interface PhoneState {
  isRegistered: boolean;
  /**
   * Absent when there is no call. An outgoing call goes from calling to ringing to talking, an
   * incoming one from called to talking.
   */
  call?: { party: string; step: 'calling' | 'ringing' | 'called' | 'talking'; isHeld: boolean };
  /** How the last call ended. */
  outcome: string;
  /** The keys that the other end has pressed on its dial pad. */
  keys: string;
  /** What the other end has told besides the sound. */
  notes: string[];
}

interface Login {
  sipUser: string;
  sipConfig: Required<ServiceSipConfig>;
  sipCredentials: SipCredentials;
}

/** A phone that registers under a number, and has one call at a time. */
export class Telephone {
  state: PhoneState = { isRegistered: false, outcome: '', keys: '', notes: [] };
  readonly number: string;
  /** In hertz. Each phone has its own, by which the others know whom they hear. */
  readonly tone: number;
  readonly sound: Sound;
  readonly #answersItself: boolean;
  /** The origin of the local service. */
  readonly #origin: string;
  readonly #listeners = new Set<() => void>();
  #agent?: UA;
  /**
   * Set from the start of a session to its end. As long as it is set, further sessions are turned
   * away.
   */
  #session?: RTCSession;
  #iceServers: RTCIceServer[] = [];

  constructor(number: string, { answersItself = false, origin = location.origin } = {}) {
    this.number = number;
    // The last digit picks the tone: a number ending in 1 sends 500 Hz, one ending in 2 sends 600
    // Hz.
    this.tone = 400 + 100 * Number(number.at(-1));
    this.sound = new Sound(this.tone, origin);
    this.sound.onKey = (key) => this.#change({ keys: this.state.keys + key });
    this.#answersItself = answersItself;
    this.#origin = origin;
  }

  /**
   * An arrow function keeps its object when it is passed on as a bare value, as the page does.
   */
  subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };

  async connect(): Promise<void> {
    const { sipUser, sipConfig, sipCredentials } = await this.#post<Login>('/phone/register', { number: this.number });
    this.#iceServers = sipConfig.iceServers;
    debug.disable();
    // Replacing "http" by "ws" also turns "https" into "wss", so the socket is as encrypted as the
    // page.
    this.#agent = new UA({
      sockets: new WebSocketInterface(this.#origin.replace('http', 'ws')),
      uri: `sip:${sipUser}@${sipConfig.domain}`,
      authorization_user: sipCredentials.sipUsername,
      password: sipCredentials.sipSecret,
      session_timers: false,
    });
    this.#agent.on('registered', () => this.#change({ isRegistered: true }));
    this.#agent.on('unregistered', () => this.#change({ isRegistered: false }));
    this.#agent.on('newRTCSession', ({ session }: RTCSessionEvent) => this.#take(session));
    // Starts last, when the handlers above are in place to catch the first events.
    this.#agent.start();
  }

  async call(number: string, { isWithheld = false } = {}): Promise<void> {
    // Shows the call at once, before the service has answered.
    this.#change({ call: { party: number, step: 'calling', isHeld: false }, outcome: '' });
    try {
      // A user of the program is told of the call before it comes.
      const { transactionId, target } = await this.#post<{ transactionId: string; target: string }>('/phone/call', {
        from: this.number,
        to: number,
        isWithheld,
      });
      // The header carries the id under which the service announced this call.
      this.#agent?.call(target, { ...this.#createMedia(), extraHeaders: [`X-zelvo-uuid: ${transactionId}`] });
    } catch {
      // A refusal by the service and a failed request both end here, because #post throws for
      // either.
      this.#change({ call: undefined, outcome: 'No call to this number is possible' });
    }
  }

  answer(): void {
    this.#session?.answer(this.#createMedia());
  }

  hangUp(): void {
    // An incoming call that is not yet answered is declined with status 603. Otherwise JsSIP
    // chooses how to end the session.
    const isRinging = this.state.call?.step === 'called';
    this.#session?.terminate(isRinging ? { status_code: 603, reason_phrase: 'Decline' } : {});
  }

  /**
   * Each call gets a clone of the tone, so stopping its tracks at the end leaves the tone intact
   * for the next call.
   */
  #createMedia() {
    return { mediaStream: this.sound.createTone(), pcConfig: { iceServers: this.#iceServers } };
  }

  async #post<Answer>(path: string, body: unknown): Promise<Answer> {
    const headers = { 'content-type': 'application/json' };
    const response = await fetch(this.#origin + path, { method: 'POST', headers, body: JSON.stringify(body) });
    if (!response.ok) throw new Error(`The service refuses ${path}`);
    return response.json();
  }

  #take(session: RTCSession): void {
    const isIncoming = `${session.direction}` === 'incoming';
    // A second call is told that this phone is busy (486). It returns before any handler is
    // attached, so the current call keeps its state.
    if (this.#session) {
      session.terminate({ status_code: 486 });
      return;
    }
    this.#session = session;
    const party = session.remote_identity.uri.user ?? '';
    // Later parts win: defaults, then the current call, then the change. A hold thus keeps the
    // party and the step, and a call without earlier state still gets all fields.
    const setCall = (change: Partial<NonNullable<PhoneState['call']>>) =>
      this.#change({ call: { party, step: 'talking', isHeld: false, ...this.state.call, ...change } });

    // The first server-reflexive candidate ends the gathering, so the call does not wait for the
    // remaining candidates.
    session.on('icecandidate', ({ candidate, ready }) => {
      if (candidate.type === 'srflx') ready();
    });
    session.on('progress', () => setCall({ party, step: isIncoming ? 'called' : 'ringing' }));
    session.on('accepted', () => setCall({ step: 'talking' }));
    session.on('hold', () => setCall({ isHeld: true }));
    session.on('unhold', () => setCall({ isHeld: false }));
    session.on('newInfo', ({ info }: { info: { body?: string } }) =>
      this.#change({ notes: [...this.state.notes, info.body ?? ''] }),
    );
    // A call that ends before it has a connection has no senders to stop. Keys and notes stay
    // readable until the next call begins.
    const onEnd = ({ cause }: { cause: string }) => {
      this.#session = undefined;
      for (const { track } of session.connection?.getSenders() ?? []) track?.stop();
      this.sound.stopListening();
      this.#change({ call: undefined, outcome: cause });
    };
    // JsSIP reports an established call as ended and one that never got that far as failed.
    session.on('ended', onEnd);
    session.on('failed', onEnd);

    const listenTo = (connection: RTCPeerConnection) =>
      connection.addEventListener('track', ({ streams: [stream] }) => {
        if (stream) void this.sound.listen(stream);
      });
    // The connection may come later, as when an incoming call is answered, or exist already, when
    // its event is past. Both cases are needed to hear the other end.
    session.on('peerconnection', ({ peerconnection }) => listenTo(peerconnection));
    if (session.connection) listenTo(session.connection);

    this.#change({ keys: '', notes: [], outcome: '' });
    // The timer answers in a later task, after the handling of the session event is done.
    if (isIncoming && this.#answersItself) setTimeout(() => this.answer());
  }

  /**
   * Makes a new object each time, because React notices a change of state only by its identity.
   */
  #change(change: Partial<PhoneState>): void {
    this.state = { ...this.state, ...change };
    for (const listener of this.#listeners) listener();
  }
}
