import { useLayoutEffect } from 'react';
import { useUserCapabilities } from '#core/user/capabilities.ts';

/** Applies the colours of the user's edition to the whole document, portals included. */
export function useEditionTheme(): void {
  const { isUserB2B } = useUserCapabilities();
  useLayoutEffect(() => {
    document.documentElement.dataset.theme = isUserB2B ? 'b2b' : 'b2c';
  }, [isUserB2B]);
}
