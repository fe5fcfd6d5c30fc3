/*
 * Checks the conversions between the stored schedule, the week as shown and the flat timetable
 * list, along with the minute totals and the weekday names. Stored entries go through
 * `toWeeklyRanges` and `toTimetableRanges` and return through `toScheduleDays`, so the stored
 * "23:59" and the shown "24:00" have to map onto each other.
 */
import { expect, test } from 'vitest';
import type { TimetableRange } from '../modals/modalIds.ts';
import { readSchedule } from './readers.ts';
import {
  getLocalizedWeekdayNames,
  sumRangeMinutes,
  toScheduleDays,
  toTimetableRanges,
  toWeeklyRanges,
} from './weeklyRanges.ts';

const range = (from: string, until: string, enabled = true) => ({ from, until, enabled });

// Only `WORKDAY` narrows the days, so a missing type gives the same seven days as `EVERYDAY`.
test.each([
  { type: 'WORKDAY', counts: [1, 1, 1, 1, 1, 0, 0] },
  { type: 'EVERYDAY', counts: [1, 1, 1, 1, 1, 1, 1] },
  { type: undefined, counts: [1, 1, 1, 1, 1, 1, 1] },
] as const)('an entry without a day applies by the type $type', ({ type, counts }) => {
  const week = toWeeklyRanges({ type, schedule: [{ timeRanges: [range('08:00', '12:00')] }] });
  expect(week.map(({ ranges }) => ranges.length)).toEqual(counts);
});

test('a range without its flag counts as enabled, and one without clock times is left out', () => {
  const timeRanges = [{ from: '08:00', until: '12:00' }, range('noon', '18:00')];
  const [monday] = toWeeklyRanges(readSchedule({ enabled: true, schedule: [{ timeRanges }] }) ?? {});
  expect(monday?.ranges).toEqual([{ from: '08:00', until: '12:00' }]);
});

test('a stored week goes through the editor and back, sorted, with its midnight and its days off', () => {
  const week = toWeeklyRanges({
    schedule: [
      { day: 'MONDAY', timeRanges: [range('18:00', '23:59'), range('09:00', '13:00')] },
      { day: 'TUESDAY', timeRanges: [range('00:00', '00:00', false)] },
      { day: 'SUNDAY', timeRanges: [range('22:00', '00:00')] },
    ],
  });
  // Sunday's "00:00" is not later than its start "22:00", so the range is taken to run to midnight
  // and ends at "24:00".
  const ranges = toTimetableRanges(week, 'office');
  expect(ranges).toEqual<TimetableRange[]>([
    { groupId: 'office', day: 'MONDAY', start: '09:00', end: '13:00' },
    { groupId: 'office', day: 'MONDAY', start: '18:00', end: '24:00' },
    { groupId: 'office', day: 'SUNDAY', start: '22:00', end: '24:00' },
  ]);

  // The reversed input shows that `toScheduleDays` sorts by itself. Tuesday to Saturday have no
  // ranges and get the stored form of a day off.
  expect(toScheduleDays(ranges.toReversed()).map(({ timeRanges }) => timeRanges)).toEqual([
    [range('09:00', '13:00'), range('18:00', '23:59')],
    ...Array(5).fill([range('00:00', '00:00', false)]),
    [range('22:00', '23:59')],
  ]);
});

// Equal times mean a range up to midnight: from "10:00" that is 1440 - 600 = 840 minutes.
test.each([
  { ranges: [range('09:00', '13:00'), range('14:00', '18:00')], minutes: 480 },
  { ranges: [range('22:00', '00:00')], minutes: 120 },
  { ranges: [range('10:00', '10:00')], minutes: 840 },
  { ranges: [range('23:15', '24:00')], minutes: 45 },
])('ranges add up to $minutes minutes', ({ ranges, minutes }) => {
  expect(sumRangeMinutes(ranges)).toBe(minutes);
});

test('French weekday names begin with a capital and have no full stop', () => {
  expect(Object.values(getLocalizedWeekdayNames('fr')).join(' ')).toBe('Lun Mar Mer Jeu Ven Sam Dim');
});
