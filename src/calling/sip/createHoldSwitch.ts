import { C } from 'jssip';
import type { RTCSession } from 'jssip/lib/RTCSession';

const RETRY_MS = 50;
const FAILURES = ['Hold Failed', 'Unhold Failed', C.causes.CONNECTION_ERROR] as string[];

type Wish = { isHeld: boolean; onDone: () => void; onFailure?: () => void };

/** Tells whether the other party has agreed to a hold. The local description says so even when it was never reached. */
const isHoldAgreed = ({ connection }: RTCSession) =>
  connection
    .getTransceivers()
    .some(({ currentDirection }) => ['sendonly', 'inactive'].includes(currentDirection ?? ''));

/**
 * Holds and resumes a call. The library drops a request that comes during a renegotiation, so the latest one waits
 * here.
 */
export function createHoldSwitch(session: RTCSession) {
  let wish: Wish | undefined;
  let onRefused: (() => void) | undefined;

  function fulfilWish() {
    if (!wish || onRefused || session.isEnded()) return;

    const { isHeld, onDone, onFailure } = wish;
    if (session.isOnHold().local === isHeld) {
      wish = undefined;
      onDone();
      return;
    }
    const settle = (tellOutcome: () => void) => {
      onRefused = undefined;
      tellOutcome();
      fulfilWish();
    };
    const onAgreed = () => settle(onDone);
    const isAsked = isHeld ? session.hold({}, onAgreed) : session.unhold({}, onAgreed);
    if (isAsked) {
      wish = undefined;
      onRefused = () => settle(onFailure && isHoldAgreed(session) ? onFailure : onDone);
    } else {
      // The other party is renegotiating the call, and no event tells when that is done.
      setTimeout(fulfilWish, RETRY_MS);
    }
  }

  // The library ends a call when a renegotiation is refused or cannot be sent. Going silent needs no consent, so we
  // keep the call.
  const terminate = session.terminate.bind(session);
  session.terminate = (options) => {
    if (!onRefused || !FAILURES.includes(options?.reason_phrase ?? '')) {
      terminate(options);
      return;
    }
    if (session.connection.signalingState === 'have-local-offer') {
      void session.connection.setLocalDescription({ type: 'rollback' });
    }
    onRefused();
  };

  return (newWish: Wish) => {
    if (!session.isEstablished()) throw new Error('The call is not established');
    wish = newWish;
    fulfilWish();
  };
}
