/* Tells how long the program has worked by itself, by stopping a clock while it waits for what lies outside. */

let openWaits = 0;
let waitingSince = 0;
let waitedMs = 0;

/** Gives what ends the wait. */
function startWait(): () => void {
  if (openWaits === 0) waitingSince = performance.now();
  openWaits += 1;
  let isOver = false;
  return () => {
    if (isOver) return;
    isOver = true;
    openWaits -= 1;
    if (openWaits === 0) waitedMs += performance.now() - waitingSince;
  };
}

export const getOwnTimeMs = (): number =>
  performance.now() - waitedMs - (openWaits > 0 ? performance.now() - waitingSince : 0);

/** To be called between two calls: a wait that never ends would stop the clock for good, and each time would be 0. */
export function expectNoWait(): void {
  if (openWaits > 0) throw new Error(`${openWaits} of the waits did not end`);
}

/** The requests that a call waits for. */
const NEEDED_ANSWERS = /\/(prepare-outgoing-call|json)$/;

class WatchedRequest extends XMLHttpRequest {
  override open(method: string, url: string | URL, isAsync = true): void {
    super.open(method, url, isAsync);
    if (NEEDED_ANSWERS.test(String(url))) {
      this.addEventListener('loadstart', () => this.addEventListener('load', startWait()));
    }
  }
}

let endMediaWait = () => {};

/** Once it is registered, the program waits for the call of which it was told. */
class WatchedSocket extends WebSocket {
  #endWait = startWait();

  constructor(url: string, protocol: string) {
    super(url, protocol);
    this.addEventListener('open', () => this.#endWait());
    this.addEventListener('message', ({ data }) => {
      const isRegistered = /^SIP\/2.0 200.*\nCSeq: \d+ REGISTER/s.test(data);
      if (!isRegistered || !WatchedSocket.isCallExpected) this.#endWait();
    });
  }

  /** The goodbye may still be unanswered. */
  override close(): void {
    super.close();
    this.#endWait();
  }

  static isCallExpected = false;
  static onInvite = () => {};

  override send(data: string): void {
    super.send(data);
    if (data.startsWith('REGISTER')) this.#endWait = startWait();
    else if (data.startsWith('INVITE')) WatchedSocket.onInvite();
    else if (/^SIP\/2.0 200.*\nCSeq: \d+ INVITE/s.test(data)) endMediaWait = startWait();
  }
}

/** Its address comes from a server, and its sound from the other party. */
class WatchedConnection extends RTCPeerConnection {
  constructor(configuration?: RTCConfiguration) {
    super(configuration);
    let endAddressWait = () => {};
    this.addEventListener('icegatheringstatechange', () => {
      if (this.iceGatheringState === 'gathering') endAddressWait = startWait();
    });
    this.addEventListener('icecandidate', ({ candidate }) => {
      if (!candidate || candidate.type === 'srflx') endAddressWait();
    });
    this.addEventListener('connectionstatechange', () => {
      if (this.connectionState === 'connected') endMediaWait();
    });
    this.addEventListener('track', ({ track }) => track.addEventListener('unmute', () => WatchedConnection.onSound()));
  }

  static onSound = () => {};
}

Object.assign(window, {
  XMLHttpRequest: WatchedRequest,
  RTCPeerConnection: WatchedConnection,
  // Pushes come another way.
  WebSocket: WatchedSocket,
});

/** A call leaves the program. */
export const whenInviteIsSent = () =>
  new Promise<void>((resolve) => {
    WatchedSocket.onInvite = resolve;
  });

/** The other party is heard. */
export const whenSoundArrives = () =>
  new Promise<void>((resolve) => {
    WatchedConnection.onSound = resolve;
  });

export const expectCall = (isExpected: boolean): void => {
  WatchedSocket.isCallExpected = isExpected;
};
