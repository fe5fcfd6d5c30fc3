import { useEffect, useRef, useState } from 'react';
import { CountryFlag } from './CountryFlag.tsx';
import { FallbackFlag } from './FallbackFlag.tsx';

/** A grey flag until it is scrolled into view. */
export function LazyCountryFlag({ code }: { code: string }) {
  const placeholder = useRef<HTMLImageElement>(null);
  const [hasBeenSeen, setHasBeenSeen] = useState(false);

  useEffect(() => {
    if (!placeholder.current) return;
    const observer = new IntersectionObserver((entries) => {
      if (entries.some(({ isIntersecting }) => isIntersecting)) setHasBeenSeen(true);
    });
    observer.observe(placeholder.current);
    return () => observer.disconnect();
  }, []);

  return hasBeenSeen ? <CountryFlag code={code} /> : <FallbackFlag ref={placeholder} data-country={code} />;
}
