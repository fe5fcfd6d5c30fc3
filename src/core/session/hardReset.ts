import { AppRoute } from '../constants/routes.ts';
import { leaveLostSession } from '../http/lostSession.ts';

/** Clears all that this installation has stored, including its device id and choices, and reloads at the login. */
export function hardReset(): void {
  leaveLostSession(() => {
    sessionStorage.clear();
    localStorage.clear();
    location.replace(AppRoute.ROOT);
  });
}
