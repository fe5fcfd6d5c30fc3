import { useSyncExternalStore } from 'react';
import { BREAKPOINTS } from '../constants/limits.ts';

function watchWidth(maxWidth: number) {
  const getQuery = () => window.matchMedia(`(max-width: ${maxWidth}px)`);
  return {
    isWithin: () => getQuery().matches,
    subscribe(onChange: () => void) {
      const query = getQuery();
      query.addEventListener('change', onChange);
      return () => query.removeEventListener('change', onChange);
    },
  };
}

const mobile = watchWidth(BREAKPOINTS.MAX_WIDTH_MOBILE);
const tablet = watchWidth(BREAKPOINTS.MAX_WIDTH_TABLET);

/**
 * Gives the size class of the window. A phone-sized window also counts as tablet-sized. A desktop window never counts
 * as a phone, however far it is zoomed.
 */
export const useScreenSize = () => ({
  isMobile: useSyncExternalStore(mobile.subscribe, mobile.isWithin) && !globalThis.desktopBridge,
  isTablet: useSyncExternalStore(tablet.subscribe, tablet.isWithin),
});
