/*
 * Tests the reducer without rendering. Each gesture builds a state from ranges written as text,
 * folds its actions over it, ends with RELEASE and compares the resulting ranges as text. Further
 * tests pin down that an unchanged state keeps its identity, and that bars and pointer share the
 * same pixel arithmetic. Ids follow the order in `before`, counted from 0.
 */
import { expect, test } from 'vitest';
import { getBarPlace, pixelToSlot, timeToSlot } from './slots.ts';
import { type TimetableAction, timetableReducer, toTimetableOutput, toTimetableState } from './timetableState.ts';

/** Monday's ranges, written as "09:00-13:00", with the name of another group after a space. */
const toState = (spans: string[]) =>
  toTimetableState(
    spans.map((span) => {
      // "10:15-11:00 other" splits into start, end and group; without a third part the group is
      // `own`, in which `pressAt` draws.
      const [start = '', end = '', groupId = 'own'] = span.split(/[- ]/);
      return { groupId, day: 'MONDAY', start, end };
    }),
  );

const pressAt = (time: string, weekday = 0): TimetableAction => ({
  type: 'CREATE',
  weekday,
  slot: timeToSlot(time),
  groupId: 'own',
});
const holdTop = (id: string): TimetableAction => ({ type: 'RESIZE', id, isTopHandle: true });
const holdBottom = (id: string): TimetableAction => ({ type: 'RESIZE', id, isTopHandle: false });
/**
 * The slot moved to is included: a bottom edge moved to 10:00 ends at 10:15.
 */
const moveTo = (time: string): TimetableAction => ({ type: 'MOVE', slot: timeToSlot(time) });

// In the case of the neighbour, the press at 10:00 is slot 40 and may grow up to slot 36, where
// 07:00-09:00 ends. The move to 05:00 stops there, and the release joins both into 07:00-10:15.
test.each<{ gesture: string; before: string[]; actions: TimetableAction[]; after: string[] }>([
  { gesture: 'a click draws a quarter of an hour', before: [], actions: [pressAt('23:45')], after: ['23:45-24:00'] },
  {
    gesture: 'a drag upwards keeps the pressed slot',
    before: [],
    actions: [pressAt('10:00'), moveTo('12:00'), moveTo('08:00')],
    after: ['08:00-10:15'],
  },
  {
    gesture: 'a drag stops at its neighbour and joins it',
    before: ['07:00-09:00'],
    actions: [pressAt('10:00'), moveTo('05:00')],
    after: ['07:00-10:15'],
  },
  {
    gesture: 'a range one slot short stays apart',
    before: ['11:00-12:00'],
    actions: [pressAt('10:00'), moveTo('10:30')],
    after: ['10:00-10:45', '11:00-12:00'],
  },
  {
    gesture: 'a filled gap joins both sides',
    before: ['10:15-11:00', '09:00-10:00'],
    actions: [pressAt('10:00')],
    after: ['09:00-11:00'],
  },
  {
    gesture: 'another group is not joined',
    before: ['10:15-11:00 other'],
    actions: [pressAt('10:00'), moveTo('15:00')],
    after: ['10:00-10:15', '10:15-11:00'],
  },
  {
    gesture: 'another day is not joined',
    before: ['08:00-09:00', '09:00-10:00'],
    actions: [pressAt('10:00', 1)],
    after: ['08:00-09:00', '09:00-10:00', '10:00-10:15'],
  },
  {
    gesture: 'the top handle flips below the last slot',
    before: ['09:00-10:00'],
    actions: [holdTop('0'), moveTo('12:00')],
    after: ['09:45-12:15'],
  },
  {
    gesture: 'the bottom handle shortens',
    before: ['09:00-13:00'],
    actions: [holdBottom('0'), moveTo('10:00')],
    after: ['09:00-10:15'],
  },
  {
    gesture: 'odd minutes come back as they were',
    before: ['08:10-08:50'],
    actions: [pressAt('12:00')],
    after: ['08:10-08:50', '12:00-12:15'],
  },
  {
    gesture: 'a new range ends where one with odd minutes starts',
    before: ['09:10-10:00'],
    actions: [pressAt('09:00')],
    after: ['09:00-10:00'],
  },
  {
    gesture: 'a range inside another never ends before its start',
    before: ['09:00-13:00', '10:00-11:00'],
    actions: [holdBottom('1'), moveTo('10:15')],
    after: ['09:00-13:00', '10:00-10:30'],
  },
  {
    gesture: 'a deletion ends the gesture on that range',
    before: [],
    actions: [pressAt('10:00'), { type: 'DELETE', id: '0' }, moveTo('12:00')],
    after: [],
  },
])('$gesture', ({ before, actions, after }) => {
  // The added RELEASE is needed because touching ranges are joined only at the end of a gesture.
  const state = timetableReducer(actions.reduce(timetableReducer, toState(before)), { type: 'RELEASE' });
  // Groups are left out of the text, so two ranges that touch but stay separate show that nothing
  // was joined.
  expect(toTimetableOutput(state).map(({ start, end }) => `${start}-${end}`)).toEqual(after);
  expect(state.activeElement.mode).toBe('NONE');
});

// Here 09:30 is already taken, no gesture is running for MOVE or RELEASE, and no range has the id
// 7.
test.each<TimetableAction>([pressAt('09:30'), moveTo('12:00'), { type: 'RELEASE' }, { type: 'DELETE', id: '7' }])(
  '$type gives the same state when it has nothing to change, so nothing is reported',
  (action) => {
    const state = toState(['09:00-10:00']);
    // `toBe` compares identity; `toEqual` would also accept a rebuilt copy.
    expect(timetableReducer(state, action)).toBe(state);
  },
);

test('bars and the pointer agree with rows of 58 pixels and gaps of 1', () => {
  const gridHeight = 24 * 59 + 1;
  // A slot takes 1416 / 96 = 14.75 px, so 59 still falls in slot 3 and 60 starts slot 4.
  expect([-50, 1, 59, 60, gridHeight, 5000].map((y) => pixelToSlot(y, gridHeight))).toEqual([0, 0, 3, 4, 95, 95]);
  expect(getBarPlace({ start: 4, end: 8 })).toEqual({ top: 64, height: 50 });
  // The end lies less than a slot after the start, so the bar falls back to the 11 px of one slot.
  expect(getBarPlace({ start: 27, end: 27.2 })).toEqual({ top: 398, height: 11 });
});
