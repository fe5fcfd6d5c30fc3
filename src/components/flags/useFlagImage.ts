import { useLayoutEffect, useState } from 'react';

const FALLBACK_FLAG = { src: '/flags/fallback-flag.svg', alt: 'Flag image missing' };

/** The picture of a country's flag. Hand `onError` to the image: a flag that cannot be had gives way to a grey one. */
export function useFlagImage(country = '') {
  const [flag, setFlag] = useState(FALLBACK_FLAG);

  useLayoutEffect(() => {
    if (!country) return;
    setFlag({ src: `/flags/${country.toLowerCase()}.svg`, alt: `Flag of ${country.toUpperCase()}` });
  }, [country]);

  return { flag, onError: () => setFlag(FALLBACK_FLAG) };
}
