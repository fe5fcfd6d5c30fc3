import { type KeyboardEvent, type MouseEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { padTwoDigits } from '#core/text.ts';
import { useDebouncedCallback } from '#core/useDebouncedCallback.ts';
import styles from './ScrollSelect.module.css';

const SCROLL_SELECT_ROW_HEIGHT = 32;
const SCROLL_SELECT_VISIBLE_ROWS = 7;
const SCROLL_SELECT_SETTLE_MS = 100;
/** The values repeat, so that the wheel seems to have no end. */
const SCROLL_SELECT_COPIES = 15;

const KEY_STEPS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };
const ROW_STYLE = { height: SCROLL_SELECT_ROW_HEIGHT };
/** This room above and below lets the first and the last row reach the band. */
const ROWS_STYLE = { paddingBlock: Math.floor(SCROLL_SELECT_VISIBLE_ROWS / 2) * SCROLL_SELECT_ROW_HEIGHT };

type Props = {
  label: string;
  items: number[];
  /** The value at which the wheel starts. Later changes do not move the wheel. */
  selectedElement: number;
  setSelectedElement: (value: number) => void;
};

/** A wheel of numbers. The one under the band in its middle is selected. */
export function ScrollSelect({ label, items, selectedElement, setSelectedElement }: Props) {
  const list = useRef<HTMLDivElement>(null);
  const [startValue] = useState(selectedElement);
  /** The row to which a key or a click is scrolling. The next key goes on from there. */
  const targetRow = useRef<number>(undefined);
  const values = useMemo(() => Array.from({ length: SCROLL_SELECT_COPIES }, () => items).flat(), [items]);

  useLayoutEffect(() => {
    const startRow = Math.floor(SCROLL_SELECT_COPIES / 2) * items.length + startValue;
    list.current?.scrollTo({ top: startRow * SCROLL_SELECT_ROW_HEIGHT });
  }, [items.length, startValue]);

  // Of two rows under the band the upper one counts. The added pixel allows for rounding in a zoomed window.
  const getRow = () => targetRow.current ?? Math.floor(((list.current?.scrollTop ?? 0) + 1) / SCROLL_SELECT_ROW_HEIGHT);
  const forgetTarget = () => {
    targetRow.current = undefined;
  };

  const selectLater = useDebouncedCallback(() => {
    const value = values[getRow()];
    if (value !== undefined) setSelectedElement(value);
  }, SCROLL_SELECT_SETTLE_MS);

  const goToRow = (row: number) => {
    const value = values[row];
    if (value === undefined) return;
    targetRow.current = row;
    setSelectedElement(value);
    list.current?.scrollTo({ top: row * SCROLL_SELECT_ROW_HEIGHT, behavior: 'smooth' });
  };

  const onKeyDown = (event: KeyboardEvent) => {
    const step = KEY_STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    goToRow(getRow() + step);
  };
  const onClick = ({ target }: MouseEvent) => target instanceof HTMLElement && goToRow(Number(target.dataset.row));

  const rows = useMemo(
    () =>
      values.map((value, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the values repeat, and their order never changes.
        <div key={row} data-row={row} style={ROW_STYLE} className={styles.row}>
          {padTwoDigits(value)}
        </div>
      )),
    [values],
  );

  return (
    <div
      role="spinbutton"
      tabIndex={0}
      aria-label={label}
      aria-valuenow={selectedElement}
      aria-valuemin={items[0]}
      aria-valuemax={items.at(-1)}
      style={{ height: SCROLL_SELECT_VISIBLE_ROWS * SCROLL_SELECT_ROW_HEIGHT }}
      className={styles.wheel}
      onKeyDown={onKeyDown}
      onClick={onClick}
      onWheel={forgetTarget}
      onTouchStart={forgetTarget}
    >
      <div aria-hidden="true" style={ROW_STYLE} className={styles.band} />
      <div ref={list} aria-hidden="true" tabIndex={-1} className={styles.list} onScroll={selectLater}>
        <div style={ROWS_STYLE}>{rows}</div>
      </div>
    </div>
  );
}
