import { useLayoutEffect } from 'react';
import { useUserCapabilities } from '#core/user/capabilities.ts';

/** The whole page, with all that floats above it, wears the colours of the user's edition. */
export function useEditionTheme(): void {
  const { isUserB2B } = useUserCapabilities();
  useLayoutEffect(() => {
    document.documentElement.dataset.theme = isUserB2B ? 'b2b' : 'b2c';
  }, [isUserB2B]);
}
