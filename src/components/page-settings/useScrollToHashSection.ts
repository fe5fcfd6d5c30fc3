import { useEffect } from 'react';
import { useLocation } from 'react-router';

/** Scrolls a section into view when the page is opened at its hash. Later renders do not scroll. */
export function useScrollToHashSection(
  dataHashId: string,
  { behavior = 'smooth', block = 'start', inline = 'end' }: ScrollIntoViewOptions = {},
): void {
  const { hash } = useLocation();

  useEffect(() => {
    if (hash === '' || hash !== dataHashId) return;
    const section = document.querySelector(`[data-hash-id="${CSS.escape(dataHashId)}"]`);
    section?.scrollIntoView({ behavior, block, inline });
  }, [dataHashId, hash, behavior, block, inline]);
}
