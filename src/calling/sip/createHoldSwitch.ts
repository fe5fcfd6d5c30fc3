import type { RTCSession } from 'jssip/lib/RTCSession';

const RETRY_MS = 50;

/**
 * Holds a call and takes it up again. The library forgets a wish that comes while the parties still agree on a change,
 * so the last one waits here.
 */
export function createHoldSwitch(session: RTCSession) {
  let wish: { isHeld: boolean; onDone: () => void } | undefined;
  let isChanging = false;

  function fulfilWish() {
    if (!wish || isChanging || session.isEnded()) return;

    const { isHeld, onDone } = wish;
    if (session.isOnHold().local === isHeld) {
      wish = undefined;
      onDone();
      return;
    }
    const onAgreed = () => {
      isChanging = false;
      onDone();
      fulfilWish();
    };
    isChanging = isHeld ? session.hold({}, onAgreed) : session.unhold({}, onAgreed);
    if (isChanging) wish = undefined;
    // The other party is changing the call. Nothing tells when that is done.
    else setTimeout(fulfilWish, RETRY_MS);
  }

  return (isHeld: boolean, onDone: () => void) => {
    if (!session.isEstablished()) throw new Error('The call is not established');
    wish = { isHeld, onDone };
    fulfilWish();
  };
}
