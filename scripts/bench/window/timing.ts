import type { Locator, Page } from 'playwright-core';

export const FRAMES = 600;
const FRAME_MS = 1000 / 60;

/** Scrolls by more than a row with each frame, and counts the frames that the page was too late for. */
export async function countDroppedFrames(scroller: Locator): Promise<number> {
  const scrollingTimeMs = await scroller.evaluate(
    (list, frames) =>
      new Promise<number>((resolve) => {
        let startedAt = 0;
        let count = 0;
        requestAnimationFrame(function scroll(time) {
          startedAt ||= time;
          list.scrollTop += 100;
          if (count === frames) resolve(time - startedAt);
          else requestAnimationFrame(scroll);
          count += 1;
        });
      }),
    FRAMES,
  );
  return Math.round(scrollingTimeMs / FRAME_MS) - FRAMES;
}

type Timing = {
  /** What starts the clock: the user's event, the last answer of the service, or the end of a timer of so many ms. */
  from: 'click' | 'keydown' | 'answer' | number;
  /** The clock stops with the first change of the page after which `count` elements of this selector hold the text. */
  until: { selector: string; text?: string; count?: number };
};

/** Runs in the page. Idle time before the frame begins does not count: it depends only on the display's rhythm. */
function watch({ from, until: { selector, text = '', count = 1 } }: Timing): Promise<number> {
  const { setTimeout } = window;
  let startedAt: number | undefined;
  if (from === 'answer') performance.clearResourceTimings();
  else if (typeof from === 'string') {
    addEventListener(from, () => (startedAt = performance.now()), { capture: true, once: true });
  } else {
    const setWatchedTimeout = (run: () => void, delayMs: number) =>
      setTimeout(() => {
        if (delayMs === from) startedAt = performance.now();
        run();
      }, delayMs);
    Object.assign(window, { setTimeout: setWatchedTimeout });
  }
  const readStart = () =>
    from === 'answer'
      ? (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).at(-1)?.responseEnd
      : startedAt;

  return new Promise((resolve) => {
    const observer = new MutationObserver(() => {
      const start = readStart();
      const found = [...document.querySelectorAll(selector)].filter(({ textContent }) => textContent.includes(text));
      if (start === undefined || found.length < count) return;
      observer.disconnect();
      Object.assign(window, { setTimeout });
      const scriptMs = performance.now() - start;
      requestAnimationFrame(() => {
        const frameStartedAt = performance.now();
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => resolve(scriptMs + performance.now() - frameStartedAt);
        port2.postMessage('painted');
      });
    });
    observer.observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true });
  });
}

/** The time in ms from an event that `act` causes to the end of the frame that shows its result. */
export async function measureResponse(page: Page, timing: Timing, act: () => unknown): Promise<number> {
  const time = page.evaluate(watch, timing);
  // The page runs what it is sent in order: after this, it is watching.
  await page.evaluate(() => undefined);
  await act();
  return time;
}
