import { C } from 'jssip';
import type { RTCSession } from 'jssip/lib/RTCSession';

const RETRY_MS = 50;
const FAILURES = ['Hold Failed', 'Unhold Failed', C.causes.CONNECTION_ERROR, C.causes.REQUEST_TIMEOUT] as string[];

type Wish = { isHeld: boolean; onDone: () => void; onFailure?: () => void };

/**
 * Ends a renegotiation that the other party has refused, as if they had answered so. A rollback would cut the sound
 * connection of a call that came in.
 */
function endRefusedOffer({ connection }: RTCSession, direction: 'sendrecv' | 'inactive') {
  const { signalingState, currentRemoteDescription } = connection;
  if (signalingState !== 'have-local-offer' || !currentRemoteDescription) return;
  const sdp = currentRemoteDescription.sdp
    .replace(/^a=(sendrecv|sendonly|recvonly|inactive)/gm, `a=${direction}`)
    .replace(/^a=setup:actpass/gm, 'a=setup:passive');
  void connection.setRemoteDescription({ type: 'answer', sdp });
}

/**
 * Holds and resumes a call. The library drops a request that comes during a renegotiation, so the latest one waits
 * here.
 */
export function createHoldSwitch(session: RTCSession) {
  let wish: Wish | undefined;
  let onRefused: (() => void) | undefined;
  /** Whether the other party knows of the hold. */
  let isHoldAgreed = false;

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
    const onAgreed = () => {
      isHoldAgreed = isHeld;
      settle(onDone);
    };
    const isAsked = isHeld ? session.hold({}, onAgreed) : session.unhold({}, onAgreed);
    if (isAsked) {
      wish = undefined;
      onRefused = () => {
        endRefusedOffer(session, isHeld || isHoldAgreed ? 'inactive' : 'sendrecv');
        settle(onFailure && isHoldAgreed ? onFailure : onDone);
      };
    } else {
      // The other party is renegotiating the call, and no event tells when that is done.
      setTimeout(fulfilWish, RETRY_MS);
    }
  }

  // The library ends a call when a renegotiation is refused, gets no answer or cannot be sent. Going silent needs no
  // consent, so we keep the call.
  const terminate = session.terminate.bind(session);
  session.terminate = (options) => {
    if (!onRefused || !FAILURES.includes(options?.reason_phrase ?? '')) {
      terminate(options);
      return;
    }
    onRefused();
  };

  return (newWish: Wish) => {
    if (!session.isEstablished()) throw new Error('The call is not established');
    wish = newWish;
    fulfilWish();
  };
}
