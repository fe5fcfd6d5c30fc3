/*
 * Tests VirtualList in a real browser, since focus, scrolling and measured heights decide the
 * results. A shared Page puts a list of 500 rows in a short column between two inputs, and small
 * helpers find a row, its position and the scrolling element. The tests cover moving by keyboard,
 * keeping the position when rows arrive, returning to the top for a new filter, and asking for the
 * next page. Much of this settles after rendering, so many checks poll.
 */
import { createRef, type Ref } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { type Paging, VirtualList, type VirtualListHandle } from './VirtualList.tsx';

/**
 * Index 2 holds the title, so there is no "Row 2", and the last row is "Row 499".
 */
const ROWS = Array.from({ length: 500 }, (_, index) => (index === 2 ? 'Title' : `Row ${index}`));

type Props = { rows?: string[]; filterKey?: string; paging?: Paging; ref?: Ref<VirtualListHandle> };

/**
 * The column has a fixed height because the list fills a flex column; 400 px leaves room for fewer
 * than five rows. The inputs are the Tab stops before and after the list. A title has no button,
 * so it can neither take the focus nor be found by the row helper.
 */
const Page = ({ rows = ROWS, ...props }: Props) => (
  <div style={{ display: 'flex', flexDirection: 'column', height: 400 }}>
    <input aria-label="Before" />
    <VirtualList
      {...props}
      label="Rows"
      data={rows}
      getKey={String}
      isSelectable={(text) => text !== 'Title'}
      itemContent={(_index, text) => (
        <div style={{ height: 74 }}>
          {text === 'Title' ? (
            text
          ) : (
            <button type="button" tabIndex={-1}>
              {text}
            </button>
          )}
        </div>
      )}
    />
    <input aria-label="After" />
  </div>
);

/**
 * Without exact, "Row 1" would also match "Row 10" and "Row 100".
 */
const row = (name: string) => page.getByRole('button', { name, exact: true });
const getTop = (name: string) => row(name).element().getBoundingClientRect().top;
/**
 * The library itself puts this test id on its scrolling element.
 */
const getScroller = () => page.getByTestId('virtuoso-scroller').element();

test('the list is one Tab stop, and the keys move the focus past titles to any row', async () => {
  await render(<Page />);
  await page.getByLabelText('Before').click();

  // Each step starts from the focus the previous one left, so the order matters. Two presses of
  // ArrowDown go from Row 0 to Row 1 and then over the title to Row 3. Tabbing back in from After
  // lands on Row 0, the row that had the focus last.
  for (const [keys, focused] of [
    ['{Tab}', row('Row 0')],
    ['{ArrowDown}{ArrowDown}', row('Row 3')],
    ['{ArrowUp}', row('Row 1')],
    ['{End}', row('Row 499')],
    ['{Home}', row('Row 0')],
    ['{Tab}', page.getByLabelText('After')],
    ['{Shift>}{Tab}{/Shift}', row('Row 0')],
    ['{Shift>}{Tab}{/Shift}', page.getByLabelText('Before')],
  ] as const) {
    await userEvent.keyboard(keys);
    await expect.element(focused).toHaveFocus();
  }
});

test('after the focused row was scrolled out of the page, the keys go on from it', async () => {
  await render(<Page />);
  await row('Row 4').click();
  // At 80 px a row this is about 250 rows down, far enough for Row 4 to be removed from the
  // document.
  getScroller().scrollTo({ top: 20_000 });
  await expect.element(row('Row 4')).not.toBeInTheDocument();
  // Removing a focused element would normally drop the focus to the body, where the arrow key
  // would no longer reach the list.
  await expect.poll(() => getScroller().contains(document.activeElement)).toBe(true);
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(row('Row 5')).toHaveFocus();
});

test('a row that arrives above moves nothing for a scrolled user, and another filter starts at the top', async () => {
  const list = createRef<VirtualListHandle>();
  const screen = await render(<Page ref={list} />);
  // The list can scroll once it has measured its rows.
  await expect.poll(() => getScroller().scrollHeight).toBeGreaterThan(499 * 80);
  list.current?.scrollToRow('Row 200');
  await expect.element(row('Row 200')).toBeInViewport();
  const top = getTop('Row 199');
  // Both positions are taken before the new row arrives. The list has to scroll 80 px further, one
  // row, for Row 199 to stay at the same place on the screen.
  const { scrollTop } = getScroller();

  await screen.rerender(<Page rows={['New', ...ROWS]} />);
  await expect.poll(() => getScroller().scrollTop).toBe(scrollTop + 80);
  await expect.poll(() => getTop('Row 199')).toBe(top);

  // The rows stay the same here, so only the changed filterKey can bring the list back to its top.
  await screen.rerender(<Page rows={['New', ...ROWS]} filterKey="other" />);
  await expect.element(row('New')).toBeInViewport();
});

test('the next page is asked for only when the end is in view, as it is in an empty list', async () => {
  const loadMore = vi.fn();
  // isAllLoaded must be false, or the footer leaves out the loader that calls loadMore.
  const paging = { isAllLoaded: false, status: RequestStatus.SUCCEEDED, loadMore };
  const screen = await render(<Page paging={paging} />);
  // The 500 rows take 40,000 px and the footer adds to that. Waiting for this height makes sure
  // the rows are measured, so that the next check does not pass merely because it ran too early.
  await expect.poll(() => getScroller().scrollHeight).toBeGreaterThan(500 * 80);
  expect(loadMore).not.toHaveBeenCalled();

  // With no rows the footer is in view at once, so loadMore is called without any scrolling.
  await screen.rerender(<Page rows={[]} paging={paging} />);
  await expect.poll(() => loadMore).toHaveBeenCalled();
});
