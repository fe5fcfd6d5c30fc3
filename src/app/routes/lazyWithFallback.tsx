import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { selectIsCallInProgress } from '#core/sip/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { LazyErrorBoundary } from '../errors/LazyErrorBoundary.tsx';

type PageModule = { default: ComponentType };

type Options = {
  /** For what loads beside the pages, so that their success does not allow it another reload. */
  name?: string;
  whileLoading?: ReactNode;
};

/** The first missing file may only mean that the program was updated beneath the window: the new page knows better. */
function PageReloader() {
  // A reload would end the call.
  const [mayReload] = useState(!useAppSelector(selectIsCallInProgress));
  useEffect(() => {
    if (mayReload) window.location.reload();
  }, [mayReload]);
  return mayReload ? null : <LazyErrorBoundary />;
}

/** Where a page comes from, and the page once it is there. */
type Source = { load: () => Promise<ComponentType>; page?: ComponentType };

function LazyPage({ source, whileLoading }: { source: Source; whileLoading: ReactNode }) {
  const [Page, setPage] = useState(() => source.page);
  useEffect(() => {
    if (!Page) void source.load().then((page) => setPage(() => page));
  }, [Page, source]);
  return Page ? <Page /> : whileLoading;
}

/**
 * A page that loads when it is first shown. If it cannot, the window reloads once; if it still cannot, the user is
 * told. React's own `lazy` would show the spinner for at least 0.3 seconds, and these files take a few milliseconds.
 */
export function lazyWithFallback(
  loadPage: () => Promise<PageModule>,
  { name = '', whileLoading = <Loading /> }: Options = {},
): ComponentType {
  const hasReloadedKey = `lazy-with-fallback-${name}`;

  async function load(): Promise<ComponentType> {
    const hasReloaded = sessionStorage.getItem(hasReloadedKey) === 'true';
    try {
      source.page = (await loadPage()).default;
      sessionStorage.setItem(hasReloadedKey, 'false');
    } catch {
      source.page = hasReloaded ? LazyErrorBoundary : PageReloader;
      sessionStorage.setItem(hasReloadedKey, 'true');
    }
    return source.page;
  }

  const source: Source = { load };
  return () => <LazyPage source={source} whileLoading={whileLoading} />;
}
