import { useLayoutEffect, useState } from 'react';

const FALLBACK_FLAG = { src: '/flags/fallback-flag.svg', alt: 'Flag image missing' };

/**
 * Gives the picture of a country's flag. Pass `onError` to the image, so that a grey flag replaces one that fails to
 * load.
 */
export function useFlagImage(country = '') {
  const [flag, setFlag] = useState(FALLBACK_FLAG);

  useLayoutEffect(() => {
    if (!country) return;
    setFlag({ src: `/flags/${country.toLowerCase()}.svg`, alt: `Flag of ${country.toUpperCase()}` });
  }, [country]);

  return { flag, onError: () => setFlag(FALLBACK_FLAG) };
}
