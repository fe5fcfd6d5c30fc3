import { selectPowerDialerSession } from '#core/power-dialer/selectors.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { usePowerDialerSession } from './power-dialer/session/usePowerDialerSession.ts';

function RunningSession() {
  usePowerDialerSession();
  return null;
}

/** Leads the user through a campaign, whichever page is open. It renders nothing. */
export function PowerDialerOrchestrator() {
  // During a log-out the session stays in the store a little longer than the access token.
  const isRunning = useAppSelector((state) => selectPowerDialerSession(state) !== null && isLoggedIn());
  return isRunning && <RunningSession />;
}
