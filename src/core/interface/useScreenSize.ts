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
 * What the window has room for. One as narrow as a phone is also as narrow as a tablet.
 * A desktop window is no phone, however far it is zoomed.
 */
export const useScreenSize = () => ({
  isMobile: useSyncExternalStore(mobile.subscribe, mobile.isWithin) && !globalThis.desktopBridge,
  isTablet: useSyncExternalStore(tablet.subscribe, tablet.isWithin),
});
