import { useEffect } from 'react';
import { postCallRequest } from './crossAppsMessages.ts';
import { parseDeepLink } from './parseDeepLink.ts';

/** Takes up the phone links that the desktop opens with this program. */
export function useDesktopDeepLinks(): void {
  useEffect(
    () =>
      globalThis.desktopBridge?.onDeepLink((link) => {
        const request = parseDeepLink(link);
        if (request) postCallRequest(request);
      }),
    [],
  );
}
