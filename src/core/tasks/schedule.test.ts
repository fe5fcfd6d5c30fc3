/*
 * Checks the reading of task days and times, and the status shown for them, against a clock that
 * stands still at 10:30:45 on 14 March 2031. Every expected value follows from that moment.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { formatTaskDate, getTaskDisplayStatus, parseTaskDate, parseTimeOfDay } from './schedule.ts';

// Months count from zero, so 2 is March. The 45 seconds matter: a task due at 10:30:00 lies behind
// the clock, yet in the same minute.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2031, 2, 14, 10, 30, 45) });
});

afterEach(() => void vi.useRealTimers());

// Near midnight the UTC day differs from the local one: at 00:05 it is still the 13th east of
// Greenwich, and at 23:55 already the 15th to the west.
test('a day stays the same day from its first minutes to its last', () => {
  expect(parseTaskDate('2031-03-14')).toEqual(new Date(2031, 2, 14));
  expect(formatTaskDate(new Date(2031, 2, 14, 0, 5))).toBe('2031-03-14');
  expect(formatTaskDate(new Date(2031, 2, 14, 23, 55))).toBe('2031-03-14');
});

// Only a `PLANNED` task is compared with the clock; `DONE` and `OVERDUE` pass through whatever
// their date. A missing or unreadable part leaves the task as planned.
test.each([
  { due: 'a minute ago', taskStatus: 'PLANNED', date: '2031-03-14', time: '10:29:00', shown: 'OVERDUE' },
  { due: 'this minute', taskStatus: 'PLANNED', date: '2031-03-14', time: '10:30:00', shown: 'PLANNED' },
  { due: 'late yesterday', taskStatus: 'PLANNED', date: '2031-03-13', time: '23:59', shown: 'OVERDUE' },
  { due: 'early tomorrow', taskStatus: 'PLANNED', date: '2031-03-15', time: '00:00', shown: 'PLANNED' },
  { due: 'last year', taskStatus: 'DONE', date: '2030-03-14', time: '10:00', shown: 'DONE' },
  { due: 'tomorrow', taskStatus: 'OVERDUE', date: '2031-03-15', time: '10:00', shown: 'OVERDUE' },
  { due: 'at no time', taskStatus: 'PLANNED', date: '2030-03-14', shown: 'PLANNED' },
  { due: 'on no day', taskStatus: 'PLANNED', time: '08:00', shown: 'PLANNED' },
  { due: 'on an unreadable day', taskStatus: 'PLANNED', date: 'soon', time: '08:00', shown: 'PLANNED' },
] as const)('a task that is $taskStatus and due $due shows as $shown', ({ shown, ...task }) => {
  expect(getTaskDisplayStatus(task)).toBe(shown);
});

// Midnight must not be taken for a missing hour. A malformed text is dropped whole: `24:10` gives
// 10:30, not 10:10.
test.each([
  { text: '00:00', hour: 0, minute: 0 },
  { text: '', hour: 10, minute: 30 },
  { text: '24:10', hour: 10, minute: 30 },
])('at 10:30, the time "$text" is read as $hour h $minute', ({ text, ...time }) => {
  expect(parseTimeOfDay(text)).toEqual(time);
});
