import { shouldTrackDesktopAppActive } from '#core/guidance/desktopAppActive.ts';
import { getUserpilotAppProperties, UserpilotEvent, userpilotClient } from '#core/guidance/userpilotClient.ts';

/** Counts a day on which the user had the program before them. */
export function trackDesktopAppActive(userId: string): void {
  // Without the guides the day is not spent yet: they may still load.
  if (!userpilotClient.isAvailable || !shouldTrackDesktopAppActive(userId)) return;
  userpilotClient.track(UserpilotEvent.DESKTOP_APP_ACTIVE, getUserpilotAppProperties());
}
