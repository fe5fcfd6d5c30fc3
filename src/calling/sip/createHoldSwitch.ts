import { C } from 'jssip';
import type { RTCSession } from 'jssip/lib/RTCSession';

const RETRY_MS = 50;
const FAILURES = ['Hold Failed', 'Unhold Failed', C.causes.CONNECTION_ERROR] as string[];

/**
 * Holds a call and takes it up again. The library forgets a wish that comes while the parties still agree on a change,
 * so the last one waits here.
 */
export function createHoldSwitch(session: RTCSession) {
  let wish: { isHeld: boolean; onDone: () => void } | undefined;
  let onSettled: (() => void) | undefined;

  function fulfilWish() {
    if (!wish || onSettled || session.isEnded()) return;

    const { isHeld, onDone } = wish;
    if (session.isOnHold().local === isHeld) {
      wish = undefined;
      onDone();
      return;
    }
    const settle = () => {
      onSettled = undefined;
      onDone();
      fulfilWish();
    };
    const isAsked = isHeld ? session.hold({}, settle) : session.unhold({}, settle);
    if (isAsked) {
      wish = undefined;
      onSettled = settle;
    } else {
      // The other party is changing the call. Nothing tells when that is done.
      setTimeout(fulfilWish, RETRY_MS);
    }
  }

  // The library ends a call whose other party refuses a change or cannot be told of it. But it needs no consent to be
  // silent, so the call goes on.
  const terminate = session.terminate.bind(session);
  session.terminate = (options) => {
    if (!onSettled || !FAILURES.includes(options?.reason_phrase ?? '')) {
      terminate(options);
      return;
    }
    if (session.connection.signalingState === 'have-local-offer') {
      void session.connection.setLocalDescription({ type: 'rollback' });
    }
    onSettled();
  };

  return (isHeld: boolean, onDone: () => void) => {
    if (!session.isEstablished()) throw new Error('The call is not established');
    wish = { isHeld, onDone };
    fulfilWish();
  };
}
