import { afterEach, expect, test, vi } from 'vitest';
import { shouldTrackDesktopAppActive } from './desktopAppActive.ts';

afterEach(() => vi.useRealTimers());

test('the program counts as used once for each user and day', () => {
  const at = (time: Date, userId: string) => {
    vi.setSystemTime(time);
    return shouldTrackDesktopAppActive(userId);
  };
  const lateEvening = new Date(2026, 2, 15, 23, 59);
  expect(at(lateEvening, 'ann')).toBe(true);
  expect(at(lateEvening, 'ann')).toBe(false);
  expect(at(lateEvening, 'bob')).toBe(true);
  expect(at(new Date(2026, 2, 16, 0, 1), 'bob')).toBe(true);
});
