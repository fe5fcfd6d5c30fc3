import { shouldTrackDesktopAppActive } from '#core/guidance/desktopAppActive.ts';
import { getUserpilotAppProperties, UserpilotEvent, userpilotClient } from '#core/guidance/userpilotClient.ts';

/** Reports to the guides, once a day, that the user has used the program. */
export function trackDesktopAppActive(userId: string): void {
  // While the guides are not loaded, the day is not marked as reported, so a later call can still report it.
  if (!userpilotClient.isAvailable || !shouldTrackDesktopAppActive(userId)) return;
  userpilotClient.track(UserpilotEvent.DESKTOP_APP_ACTIVE, getUserpilotAppProperties());
}
