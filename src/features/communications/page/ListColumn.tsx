import { type ComponentProps, type ReactNode, useEffect } from 'react';
import { useIntl } from 'react-intl';
import { SearchNoResults } from '#components/page-kit/SearchNoResults.tsx';
import { SideBarSearch } from '#components/page-kit/SideBarSearch.tsx';
import { SwitchDashboard } from '#components/page-kit/SwitchDashboard.tsx';
import { type SearchResults, useSearchAnnouncement } from '#components/search-results/useSearchAnnouncement.ts';
import type { MessageId } from '#core/intl.ts';
import { useDebouncedCallback } from '#core/useDebouncedCallback.ts';
import { useEvent } from '#core/useEvent.ts';
import styles from './ListColumn.module.css';

const SEARCH_DELAY_MS = 500;

type Props = {
  /**
   * Gets the text after a pause in typing, and an empty text when the column goes. Tells whether the row with the
   * `selectedId` was selected before the typing: one that was chosen in the pause must stay selected.
   */
  onSearch: (text: string, isSelectionOlder: boolean) => void;
  selectedId?: string;
  allLabelId: MessageId;
  filteredLabelId: MessageId;
  isFiltered: boolean;
  onFilter: (isFiltered: boolean) => void;
  filterTestIds?: ComponentProps<typeof SwitchDashboard>['propTestIds'];
  /** What the search has found, for screen readers. */
  results: SearchResults;
  /** Given when search or filter have left nothing: the notice then stands in place of the list. */
  noResults?: Pick<ComponentProps<typeof SearchNoResults>, 'type' | 'searchString'> | false;
  /** The `VirtualList`. */
  children: ReactNode;
  footer?: ReactNode;
};

/** The left column of a page: the search box, the filter and the list. */
export function ListColumn({
  onSearch,
  selectedId,
  allLabelId,
  filteredLabelId,
  isFiltered,
  onFilter,
  filterTestIds,
  results,
  noResults,
  children,
  footer,
}: Props) {
  const { formatMessage } = useIntl();
  useSearchAnnouncement(results);
  const searchAfterPause = useDebouncedCallback(
    (text: string, selectedBefore?: string) => onSearch(text, selectedId === selectedBefore),
    SEARCH_DELAY_MS,
  );
  const clearSearch = useEvent(() => void onSearch('', false));
  useEffect(() => clearSearch, [clearSearch]);

  return (
    <>
      <div className={styles.filters}>
        <SideBarSearch onChange={(text) => searchAfterPause(text, selectedId)} />
        <SwitchDashboard
          leftPlaceholder={formatMessage({ id: allLabelId })}
          rightPlaceholder={formatMessage({ id: filteredLabelId })}
          isSwitchedOn={isFiltered}
          onSwitch={onFilter}
          propTestIds={filterTestIds}
        />
      </div>
      {noResults ? <SearchNoResults {...noResults} className={styles.noResults} /> : children}
      {footer}
    </>
  );
}
