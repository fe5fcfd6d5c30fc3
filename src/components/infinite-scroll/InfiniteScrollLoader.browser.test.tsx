/*
 * Tests the loader in a real browser, with real intersection observers. The tests play the part of
 * the parent: loadMore is a mock that changes nothing, so each new state comes from a rerender.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { InfiniteScrollLoader } from './InfiniteScrollLoader.tsx';

const loadMore = vi.fn();

afterEach(() => {
  // Puts the real clock back even when a test fails halfway, so that the next one does not hang on
  // a fake one.
  vi.useRealTimers();
  loadMore.mockReset();
});

const draw = (state: 'loading' | 'succeeded' | 'failed') => (
  <InfiniteScrollLoader
    loadMore={loadMore}
    isLoading={state === 'loading'}
    hasFailed={state === 'failed'}
    loader="Loading..."
  />
);

/** Observers report with the next frame. */
const waitForObservers = () =>
  new Promise<void>((done) => {
    // The second frame gives an observer that was started just before the first one time to
    // report, so that a missing call means something.
    requestAnimationFrame(() => requestAnimationFrame(() => done()));
  });

test('pages are asked for one after another for as long as the end of the list is in view', async () => {
  const screen = await render(draw('succeeded'));
  await expect.poll(() => loadMore.mock.calls).toHaveLength(1);

  await screen.rerender(draw('loading'));
  await waitForObservers();
  await expect.element(screen.getByText('Loading...')).toBeVisible();
  expect(loadMore).toHaveBeenCalledTimes(1);

  await screen.rerender(draw('succeeded'));
  await expect.poll(() => loadMore.mock.calls).toHaveLength(2);
});

test('after a failure the next load waits, each time longer, or for the connection', async () => {
  // Only the timeouts are faked; animation frames stay real, because waitForObservers needs them.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const screen = await render(draw('loading'));

  // The pause doubles from 5 to 40 seconds; the next would be 80, but stops at 60.
  for (const pauseMs of [5_000, 10_000, 20_000, 40_000, 60_000, 60_000]) {
    loadMore.mockClear();
    await screen.rerender(draw('failed'));
    vi.advanceTimersByTime(pauseMs - 1);
    await waitForObservers();
    expect(loadMore).not.toHaveBeenCalled();

    vi.advanceTimersByTime(1);
    await expect.poll(() => loadMore).toHaveBeenCalled();
    // The pause starts anew only when the state changes, so a load must come between two failures.
    await screen.rerender(draw('loading'));
  }

  loadMore.mockClear();
  await screen.rerender(draw('failed'));
  // The clock stands still here, so only the event can end the pause.
  window.dispatchEvent(new Event('online'));
  await expect.poll(() => loadMore).toHaveBeenCalled();
});
