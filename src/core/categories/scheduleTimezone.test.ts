import { expect, test } from 'vitest';
import { formatGmtOffset, isScheduleTimezoneDifferent, parseWithWrittenOffset } from './scheduleTimezone.ts';

test.each([
  { text: '2025-03-30T08:00:00+09:00', shown: '30/03 08:00 GMT+09:00' },
  { text: '2025-03-30T02:30:00-0330', shown: '30/03 02:30 GMT-03:30' },
  { text: '2025-03-30T23:59:00.000Z', shown: '30/03 23:59 GMT+00:00' },
  { text: 'soon', shown: undefined },
])('$text reads $shown', ({ text, shown }) => {
  const time = parseWithWrittenOffset(text);
  expect(time && `${time.wallClock.format('DD/MM HH:mm')} ${formatGmtOffset(time.offsetMinutes)}`).toBe(shown);
});

test.each([
  { at: '2025-03-30T10:00:00+01:00', timeZone: 'Europe/Paris', isDifferent: true },
  { at: '2025-03-30T11:00:00+02:00', timeZone: 'Europe/Paris', isDifferent: false },
  { at: '2025-01-30T10:00:00Z', timeZone: 'Europe/London', isDifferent: false },
  { at: '2025-01-30T10:00:00+05:30', timeZone: 'Asia/Kolkata', isDifferent: false },
  { at: '2025-03-30T10:00:00+01:00', timeZone: 'Europe/Paris', enabled: false, isDifferent: false },
  { at: '2025-03-30T10:00:00+01:00', timeZone: 'Mars/Olympus', isDifferent: false },
  { at: '2025-03-30T10:00:00+01:00', timeZone: '', isDifferent: false },
  { at: 'soon', timeZone: 'Europe/Paris', isDifferent: false },
])('a switch at $at differs from "$timeZone": $isDifferent', ({ at, timeZone, enabled = true, isDifferent }) => {
  expect(isScheduleTimezoneDifferent({ enabled, next: { at, action: 'ON' } }, timeZone)).toBe(isDifferent);
});
