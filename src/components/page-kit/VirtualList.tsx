import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type Components, Virtuoso, type VirtuosoHandle } from 'react-virtuoso';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { InfiniteScrollLoader } from '../infinite-scroll/InfiniteScrollLoader.tsx';
import { useFirstItemIndex } from './useFirstItemIndex.ts';
import { useRowFocus } from './useRowFocus.ts';
import styles from './VirtualList.module.css';

/** These rows are rendered before the list is measured. They fill a tall window. */
const FIRST_ROWS = 14;
const OVERSCAN_PX = 200;

export type Paging = { isAllLoaded: boolean; status: RequestStatus; loadMore: () => void };

export type VirtualListHandle = { scrollToRow: (key: string) => void };

type Props<Row> = {
  /** The list's name for screen readers. */
  label: string;
  data: readonly Row[];
  getKey: (row: Row) => string;
  /** A row that can be selected holds one button with `tabIndex={-1}`: the list moves the focus between them. */
  itemContent: (index: number, row: Row) => ReactNode;
  /** The arrow keys skip a row for which this is false, such as a title. */
  isSelectable?: (row: Row) => boolean;
  /** Stands for the search and the filter that chose the rows. When it changes, the list starts at its top. */
  filterKey?: string;
  /** For a list that loads its next page when its end comes into view. */
  paging?: Paging;
  isScrolling?: (isScrolling: boolean) => void;
  ref?: Ref<VirtualListHandle>;
};

type Context = { label: string; rowCount: number; paging?: Paging };

const components: Components<unknown, Context> = {
  List: ({ context, ...props }) => (
    // biome-ignore lint/a11y/useSemanticElements: the library's ref is that of a div.
    <div {...props} role="list" aria-label={context.label} />
  ),
  Item: ({ context, item: _item, ...props }) => (
    // biome-ignore lint/a11y/useSemanticElements: its list is a div.
    <div
      {...props}
      role="listitem"
      aria-posinset={props['data-index'] + 1}
      aria-setsize={context.rowCount}
      className={styles.row}
    />
  ),
  Footer: ({ context: { paging } }) => (
    <>
      {paging && !paging.isAllLoaded && (
        <InfiniteScrollLoader
          loadMore={paging.loadMore}
          isLoading={paging.status === RequestStatus.LOADING}
          hasFailed={paging.status === RequestStatus.FAILED}
          loader={<Loading />}
          loaderWrapperClassName={styles.loader}
        />
      )}
      <div className={styles.room} />
    </>
  ),
};

/** A list of any length that renders only the rows near the viewport. It fills a flex column, and is one Tab stop. */
export function VirtualList<Row>({
  label,
  data,
  getKey,
  itemContent,
  isSelectable,
  filterKey,
  paging,
  isScrolling,
  ref,
}: Props<Row>) {
  const virtuoso = useRef<VirtuosoHandle>(null);
  const scroller = useRef<HTMLElement>(null);
  const firstItemIndex = useFirstItemIndex({ data, getKey, filterKey, scroller });
  const focusHandlers = useRowFocus({ data, isSelectable, virtuoso });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect must run when the filter changes.
  useLayoutEffect(() => void scroller.current?.scrollTo({ top: 0 }), [filterKey]);

  useImperativeHandle(ref, () => ({
    scrollToRow(key) {
      const index = data.findIndex((row) => getKey(row) === key);
      // The library learns of a new row only after this render.
      if (index !== -1) requestAnimationFrame(() => virtuoso.current?.scrollIntoView({ index }));
    },
  }));

  return (
    <Virtuoso<Row, Context>
      ref={virtuoso}
      scrollerRef={(element) => {
        scroller.current = element instanceof HTMLElement ? element : null;
      }}
      className={styles.scroller}
      components={components as Components<Row, Context>}
      context={{ label, rowCount: data.length, paging }}
      data={data}
      computeItemKey={(_index, row) => getKey(row)}
      itemContent={(index, row) => itemContent(index - firstItemIndex, row)}
      firstItemIndex={firstItemIndex}
      initialItemCount={Math.min(data.length, FIRST_ROWS)}
      increaseViewportBy={OVERSCAN_PX}
      {...(isScrolling && { isScrolling })}
      {...focusHandlers}
    />
  );
}
