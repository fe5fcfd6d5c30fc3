import { type ComponentType, lazy, useEffect, useState } from 'react';
import { selectIsCallInProgress } from '#core/sip/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { LazyErrorBoundary } from '../errors/LazyErrorBoundary.tsx';

type PageModule = { default: ComponentType };

/** The first missing file may only mean that the program was updated beneath the window: the new page knows better. */
function PageReloader() {
  // A reload would end the call.
  const [mayReload] = useState(!useAppSelector(selectIsCallInProgress));
  useEffect(() => {
    if (mayReload) window.location.reload();
  }, [mayReload]);
  return mayReload ? null : <LazyErrorBoundary />;
}

/**
 * A page that loads when it is first shown. If it cannot, the window reloads once; if it still cannot, the user is
 * told.
 */
export function lazyWithFallback(loadPage: () => Promise<PageModule>) {
  const hasReloadedKey = `lazy-with-fallback-${loadPage.name}`;
  return lazy<ComponentType>(async () => {
    const hasReloaded = sessionStorage.getItem(hasReloadedKey) === 'true';
    try {
      const page = await loadPage();
      sessionStorage.setItem(hasReloadedKey, 'false');
      return page;
    } catch {
      sessionStorage.setItem(hasReloadedKey, 'true');
      return { default: hasReloaded ? LazyErrorBoundary : PageReloader };
    }
  });
}
