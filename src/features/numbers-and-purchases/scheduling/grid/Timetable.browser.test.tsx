/*
 * Tests `Timetable` in a real browser, where layout and scrolling give true pixel positions. The
 * tests fire raw mouse events at a bar, a cell and the document, advance faked timers past the
 * hold delay, and check what reaches `onChange`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Timetable } from './Timetable.tsx';

// The next test renders before it fakes the timers, so it has to start with real ones.
afterEach(() => vi.useRealTimers());

async function renderTimetable() {
  const onChange = vi.fn();
  await render(
    <div style={{ display: 'flex', height: 400 }}>
      <Timetable
        label="Week"
        weekdays={['Mon']}
        groups={[{ id: 'office', color: '#3A5ED6' }]}
        activeGroupId="office"
        defaultRanges={[{ groupId: 'office', day: 'MONDAY', start: '09:00', end: '10:00' }]}
        onChange={onChange}
        cellTestId="cell"
      />
    </div>,
  );
  // Faked only after the render, so that mounting still runs on real timers.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  return { onChange, bar: page.getByRole('img').element() };
}

async function fire(target: EventTarget, type: string, init: MouseEventInit = {}) {
  target.dispatchEvent(new MouseEvent(type, { bubbles: true, ...init }));
  // React renders what the event changed before the next one comes.
  await vi.advanceTimersByTimeAsync(0);
}

// `flat` unwraps the arguments of each call, so `[[]]` stands for one report of an empty week and
// `[]` for no report.
test.each([
  { press: 'a click on a handle deletes the range', fromTop: 2, holdMs: 199, reports: [[]] },
  { press: 'a hold in the middle changes nothing', fromTop: 25, holdMs: 200, reports: [] },
  { press: 'the right button changes nothing', fromTop: 25, holdMs: 0, button: 2, reports: [] },
])('$press', async ({ fromTop, holdMs, button, reports }) => {
  const { onChange, bar } = await renderTimetable();
  await fire(bar, 'mousedown', { button, clientY: bar.getBoundingClientRect().top + fromTop });
  await vi.advanceTimersByTimeAsync(holdMs);
  await fire(document, 'mouseup', { button });
  expect(onChange.mock.calls.flat()).toEqual(reports);
});

test('the grid opens at 06:45, and a drag is reported once, at its release', async () => {
  const { onChange } = await renderTimetable();
  // 06:45 is slot 27, and 5 + 13 * 27 + 7 * 6 = 398.
  expect(page.getByRole('region', { name: 'Week' }).element().scrollTop).toBe(398);

  // An hour row holds seven cells, so index 49 is Monday at 07:00.
  const mondayAtSeven = page
    .getByTestId('cell')
    .nth(7 * 7)
    .element();
  const { top } = mondayAtSeven.getBoundingClientRect();
  await fire(mondayAtSeven, 'mousedown', { clientY: top + 20 });
  await fire(document, 'mousemove', { clientY: top + 40 });
  // 65 px down lies in the slot of 08:00, which the drag includes, so the range ends at 08:15.
  await fire(document, 'mousemove', { clientY: top + 65 });
  expect(onChange).not.toHaveBeenCalled();

  await fire(document, 'mouseup');
  expect(onChange).toHaveBeenCalledExactlyOnceWith([
    { groupId: 'office', day: 'MONDAY', start: '07:15', end: '08:15' },
    { groupId: 'office', day: 'MONDAY', start: '09:00', end: '10:00' },
  ]);
});
