/*
 * Tests how a key tells a short press from a long one, with a fake clock and hand-made mouse
 * events, and that a plain key answers the keyboard.
 */
import { flushSync } from 'react-dom';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PhoneKeyboardButton } from './PhoneKeyboardButton.tsx';

const onClick = vi.fn();

beforeEach(() => {
  // Only the two functions that time a press are faked; the test moves them on by hand.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => {
  vi.useRealTimers();
  onClick.mockReset();
});

/**
 * flushSync makes React render the press and start its timer before the clock is moved. The events
 * must bubble to reach React and the listener on the window.
 */
const dispatch = (type: string, target: Element) =>
  flushSync(() => {
    target.dispatchEvent(new MouseEvent(type, { bubbles: true }));
  });

// Without a threshold the default of 500 ms applies. 350 and 450 lie on either side of 400, and
// 450 would still be short by default.
test.each([
  { heldMs: 200, thresholdMs: undefined, whileHeld: [], typed: ['0'] },
  { heldMs: 700, thresholdMs: undefined, whileHeld: ['+'], typed: ['+'] },
  { heldMs: 350, thresholdMs: 400, whileHeld: [], typed: ['0'] },
  { heldMs: 450, thresholdMs: 400, whileHeld: ['+'], typed: ['+'] },
])('the zero held for $heldMs ms types $typed', async ({ heldMs, thresholdMs, whileHeld, typed }) => {
  const screen = await render(
    <PhoneKeyboardButton value="0" longPressValue="+" longPressThreshold={thresholdMs} onClick={onClick} />,
  );
  const key = screen.getByRole('button').element();
  dispatch('mousedown', key);
  vi.advanceTimersByTime(heldMs);
  expect(onClick.mock.calls.flat()).toEqual(whileHeld);

  dispatch('mouseup', key);
  vi.advanceTimersByTime(1000);
  expect(onClick.mock.calls.flat()).toEqual(typed);
});

test.each([200, 700])('after a release beside the key at %i ms, the next press types', async (heldMs) => {
  const screen = await render(<PhoneKeyboardButton value="0" longPressValue="+" onClick={onClick} />);
  const key = screen.getByRole('button').element();
  dispatch('mousedown', key);
  vi.advanceTimersByTime(heldMs);
  // The release misses the key but must still end the press, or the next mousedown would set the
  // same element again and start no timer.
  dispatch('mouseup', document.body);
  vi.advanceTimersByTime(1000);
  // After 700 ms the plus has already been typed, and only the next press is to count.
  onClick.mockClear();

  dispatch('mousedown', key);
  dispatch('mouseup', key);
  expect(onClick.mock.calls).toEqual([['0']]);
});

// Such a key has a plain click handler, which the browser also calls for Enter.
test('a key with one value also answers the keyboard', async () => {
  vi.useRealTimers();
  await render(<PhoneKeyboardButton value="5" onClick={onClick} />);
  await userEvent.keyboard('{Tab}{Enter}');
  expect(onClick.mock.calls).toEqual([['5']]);
});
