import { type FocusEvent, type KeyboardEvent, type RefObject, useRef } from 'react';
import type { VirtuosoHandle } from 'react-virtuoso';
import { findVisibleRows, getRowIndex } from './renderedRows.ts';

type Options<Row> = {
  data: readonly Row[];
  isSelectable?: (row: Row) => boolean;
  virtuoso: RefObject<VirtuosoHandle | null>;
};

/** Focuses the selected row when it is in view, else the first one in view. */
function enterList(scroller: HTMLElement) {
  const buttons = findVisibleRows(scroller).flatMap((row) => row.querySelector('button') ?? []);
  (buttons.find((button) => button.ariaCurrent === 'true') ?? buttons[0])?.focus();
}

/**
 * Gives the scroller's handlers that move the focus between the rows. The scroller is the Tab stop and hands the focus
 * on, because a row that held the stop could be scrolled out of the page.
 */
export function useRowFocus<Row>({ data, isSelectable = () => true, virtuoso }: Options<Row>) {
  /** The row that had the focus last. The wheel can scroll it out of the page. */
  const lastIndex = useRef(Number.NaN);

  const findTarget = (key: string, from: number): number | undefined => {
    if (key === 'ArrowDown') return data.findIndex((row, index) => index > from && isSelectable(row));
    if (key === 'ArrowUp') return data.findLastIndex((row, index) => index < from && isSelectable(row));
    if (key === 'Home') return data.findIndex(isSelectable);
    if (key === 'End') return data.findLastIndex(isSelectable);
    return undefined;
  };

  const focusRow = (scroller: HTMLElement, index: number) => {
    const findButton = () => scroller.querySelector<HTMLElement>(`[data-index="${index}"] button`);
    const button = findButton();
    if (button) {
      button.focus({ preventScroll: true });
      button.scrollIntoView({ block: 'nearest' });
    } else {
      virtuoso.current?.scrollIntoView({ index, done: () => findButton()?.focus() });
    }
  };

  return {
    onFocus({ target, currentTarget: scroller, relatedTarget }: FocusEvent<HTMLElement>) {
      const index = getRowIndex(target);
      if (!Number.isNaN(index)) lastIndex.current = index;
      if (target === scroller && !scroller.contains(relatedTarget) && scroller.matches(':focus-visible')) {
        enterList(scroller);
      }
    },

    onKeyDown(event: KeyboardEvent<HTMLElement>) {
      const { key, target, currentTarget: scroller } = event;
      // After this handler the browser moves back from the focused element, so Shift+Tab skips the scroller.
      if (key === 'Tab' && event.shiftKey) scroller.focus({ preventScroll: true });

      const focusedIndex = getRowIndex(target as Element);
      const index = findTarget(key, Number.isNaN(focusedIndex) ? lastIndex.current : focusedIndex);
      if (index === undefined) return;
      event.preventDefault();
      if (index !== -1) focusRow(scroller, index);
      else if (target === scroller) enterList(scroller);
    },
  };
}
