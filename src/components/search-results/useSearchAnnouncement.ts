import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { announce } from '#ui/spoken/announce.ts';

export type SearchResults = {
  searchText: string;
  count: number;
  /** More results than `count` exist, or may still come. */
  hasMore?: boolean;
};

/** Tells a screen reader how much a search has found, since the user is still in its field. */
export function useSearchAnnouncement({ searchText, count, hasMore = false }: SearchResults): void {
  const { formatMessage } = useIntl();
  const hasAnswer = searchText.trim() !== '' && (count > 0 || !hasMore);
  // Pages that load while the user scrolls are not told.
  const describe = useEffectEvent(() => formatMessage({ id: 'Search.results' }, { count, more: hasMore ? '+' : '' }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search is told, also when it finds as much as before.
  useEffect(() => {
    if (hasAnswer) return announce(describe());
  }, [hasAnswer, searchText, hasMore]);
}
