import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { selectIsCallInProgress } from '#core/sip/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { LazyErrorBoundary } from '../errors/LazyErrorBoundary.tsx';

type Options = {
  /** Names a chunk that loads beside the pages, so that a page's success does not allow it another reload. */
  name?: string;
  whileLoading?: ReactNode;
};

/** A chunk can be missing after an update; a reload gets the new file names. */
function PageReloader() {
  // A reload would end the call.
  const [mayReload] = useState(!useAppSelector(selectIsCallInProgress));
  useEffect(() => {
    if (mayReload) window.location.reload();
  }, [mayReload]);
  return mayReload ? null : <LazyErrorBoundary />;
}

type Source<Props> = {
  load: () => Promise<ComponentType<Props>>;
  /** What `load` gave: the page, or what stands in for it after a failure. */
  page?: ComponentType<Props>;
  preloadedPage?: ComponentType<Props>;
};

type LazyPageProps<Props> = { source: Source<Props>; whileLoading: ReactNode; pageProps: Props };

function LazyPage<Props extends object>({ source, whileLoading, pageProps }: LazyPageProps<Props>) {
  const [Page, setPage] = useState(() => source.page ?? source.preloadedPage);
  useEffect(() => {
    if (!Page || !source.page) void source.load().then((page) => setPage(() => page));
  }, [Page, source]);
  return Page ? <Page {...pageProps} /> : whileLoading;
}

/**
 * A page that loads when it is first shown. If it cannot, the window reloads once; if it still cannot, the user is
 * told. React's own `lazy` would show the spinner for at least 0.3 seconds, and these files take a few milliseconds.
 */
export function lazyWithFallback<Props extends object>(
  loadPage: () => Promise<{ default: ComponentType<Props> }>,
  { name = '', whileLoading = <Loading /> }: Options = {},
): ComponentType<Props> & { preload: () => Promise<void> } {
  const hasReloadedKey = `lazy-with-fallback-${name}`;

  async function load(): Promise<ComponentType<Props>> {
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

  /** Leaves failures and the count of reloads to `load`, which runs only for a page that is shown. */
  async function preload(): Promise<void> {
    source.preloadedPage = (await loadPage().catch(() => undefined))?.default;
  }

  const source: Source<Props> = { load };
  return Object.assign((props: Props) => <LazyPage source={source} whileLoading={whileLoading} pageProps={props} />, {
    preload,
  });
}
