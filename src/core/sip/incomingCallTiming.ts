type TrackedCall = { transactionId: string; pushedAt: number; connectedAt: number | null; wssFailoverCount: number };

/** How long the call that was announced last takes to reach the screen. Calls that go out are not timed. */
let trackedCall: TrackedCall | undefined;

export function startIncomingCallTiming(transactionId: string): void {
  trackedCall = { transactionId, pushedAt: Date.now(), connectedAt: null, wssFailoverCount: 0 };
}

function resetIncomingCallTiming(): void {
  trackedCall = undefined;
}

export function countIncomingCallWssFailover(): void {
  if (trackedCall) trackedCall.wssFailoverCount += 1;
}

/** If another call has taken over the connection, the tracked call is no longer timed. */
export function markIncomingCallConnected(
  transactionId: string,
): { timeToConnect: number; wssFailoverCount: number } | undefined {
  if (trackedCall?.transactionId !== transactionId) {
    resetIncomingCallTiming();
    return undefined;
  }
  trackedCall.connectedAt = Date.now();
  const { connectedAt, pushedAt, wssFailoverCount } = trackedCall;
  return { timeToConnect: connectedAt - pushedAt, wssFailoverCount };
}

export function clearIncomingCallTiming(transactionId: string): void {
  if (trackedCall?.transactionId === transactionId) resetIncomingCallTiming();
}

/** For a call that was announced and never came. */
export function takeIncomingCallNotShownTiming(
  transactionId: string,
): { timeSincePush: number; timeToConnect: number | null; wssFailoverCount: number } | undefined {
  if (trackedCall?.transactionId !== transactionId) return undefined;
  const { connectedAt, pushedAt, wssFailoverCount } = trackedCall;
  resetIncomingCallTiming();
  return {
    timeSincePush: Date.now() - pushedAt,
    timeToConnect: connectedAt && connectedAt - pushedAt,
    wssFailoverCount,
  };
}
