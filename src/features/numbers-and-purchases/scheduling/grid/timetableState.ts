/*
 * Holds the logic of drawing on the week grid as pure functions over one state. Stored times
 * become slots, CREATE or RESIZE sets an active element with its anchor and bounds, each MOVE is
 * computed from that anchor, and RELEASE joins touching ranges and returns to idle.
 * `toTimetableOutput` turns the slots back into days and times. An action that finds nothing to do
 * returns the very same object, so a caller can tell by identity that nothing changed.
 */
import type { TimetableRange } from '#core/modals/modalIds.ts';
import { SchedulerDragMode } from '#ui/scheduling/scheduling.ts';
import { SLOTS_PER_DAY, type SlotSpan, slotToTime, TIMETABLE_WEEKDAYS, timeToSlot } from './slots.ts';

/** A range in the grid; `weekday` is 0 for Monday. */
export type TimetableEntity = SlotSpan & { id: string; weekday: number; groupId: string };

/** The gesture in progress. Its range always keeps the slots from `start` to `end`, and stays within `min` and `max`. */
type ActiveElement = SlotSpan & { id: string; mode: SchedulerDragMode; min: number; max: number };

export type TimetableState = {
  entities: Record<string, TimetableEntity>;
  /**
   * The id for the next drawn range. It only counts up, so a deleted range's id is not given out
   * again.
   */
  newId: string;
  activeElement: ActiveElement;
};

export type TimetableAction =
  | { type: 'CREATE'; weekday: number; slot: number; groupId: string }
  | { type: 'RESIZE'; id: string; isTopHandle: boolean }
  | { type: 'MOVE'; slot: number }
  | { type: 'RELEASE' }
  | { type: 'DELETE'; id: string };

/**
 * While idle, MOVE and RELEASE look up this id, find no range and leave the state alone.
 */
const IDLE_ACTIVE_ELEMENT: ActiveElement = {
  id: '',
  mode: SchedulerDragMode.NONE,
  start: -1,
  end: -1,
  min: -1,
  max: -1,
};

const nextRangeId = (id: string) => String(Number(id) + 1);

/**
 * Ids are the positions in `ranges`, which leaves the length as the first free one.
 */
export function toTimetableState(ranges: TimetableRange[]): TimetableState {
  const entities = ranges.map(({ groupId, day, start, end }, index) => ({
    id: String(index),
    groupId,
    weekday: TIMETABLE_WEEKDAYS.indexOf(day),
    start: timeToSlot(start),
    end: timeToSlot(end),
  }));
  return {
    entities: Object.fromEntries(entities.map((entity) => [entity.id, entity])),
    newId: String(ranges.length),
    activeElement: IDLE_ACTIVE_ELEMENT,
  };
}

/**
 * Finding neighbours and joining both rely on this order by start. `filter` makes a new array, so
 * sorting leaves the state untouched.
 */
const getRangesOfDay = ({ entities }: TimetableState, weekday: number) =>
  Object.values(entities)
    .filter((range) => range.weekday === weekday)
    .sort((first, second) => first.start - second.start);

export const toTimetableOutput = (state: TimetableState): TimetableRange[] =>
  TIMETABLE_WEEKDAYS.flatMap((day, weekday) =>
    getRangesOfDay(state, weekday).map(({ groupId, start, end }) => ({
      groupId,
      day,
      start: slotToTime(start),
      end: slotToTime(end),
    })),
  );

const withRange = (state: TimetableState, range: TimetableEntity): TimetableState => ({
  ...state,
  entities: { ...state.entities, [range.id]: range },
});

/** How far a range may grow. Stored ranges can overlap; such a range keeps at least the room that it has. */
function findBounds(state: TimetableState, { id, weekday, start, end }: TimetableEntity) {
  // The range must already be in `state`, since its neighbours are found from its index. They
  // count whatever their group.
  const ranges = getRangesOfDay(state, weekday);
  const index = ranges.findIndex((range) => range.id === id);
  return {
    min: Math.min(start, ranges[index - 1]?.end ?? 0),
    max: Math.max(end, ranges[index + 1]?.start ?? SLOTS_PER_DAY),
  };
}

function createNewRange(state: TimetableState, weekday: number, slot: number, groupId: string): TimetableState {
  const next = getRangesOfDay(state, weekday).find(({ end }) => end > slot);
  // With 09:10-10:00 stored, a press at 09:00 is slot 36 and the next range starts at 36.67, so a
  // new range fits but is cut short there. A slot whose beginning is covered gets none.
  if (next && next.start <= slot) return state;

  const range = {
    id: state.newId,
    groupId,
    weekday,
    start: slot,
    end: Math.min(slot + 1, next?.start ?? SLOTS_PER_DAY),
  };
  // Added first, because `findBounds` looks the range up by its id.
  const added = withRange(state, range);
  const { id, start, end } = range;
  return {
    ...added,
    newId: nextRangeId(id),
    activeElement: { id, mode: SchedulerDragMode.CREATION, start, end, ...findBounds(added, range) },
  };
}

function resizeRange(state: TimetableState, id: string, isTopHandle: boolean): TimetableState {
  const range = state.entities[id];
  if (!range) return state;
  const { start, end } = range;
  // The anchor is the slot at the end opposite the held handle. For 09:00-10:00, slots 36 to 40,
  // the top handle keeps 39 to 40 and the bottom one 36 to 37.
  const anchor = isTopHandle ? { start: Math.max(start, end - 1), end } : { start, end: Math.min(end, start + 1) };
  return { ...state, activeElement: { id, mode: SchedulerDragMode.RESIZING, ...anchor, ...findBounds(state, range) } };
}

function moveNewRange(state: TimetableState, slot: number): TimetableState {
  const { activeElement: anchor } = state;
  const range = state.entities[anchor.id];
  if (!range) return state;
  // Both ends come from the anchor and not from the current range, so a drag can shrink again.
  // With the anchor 40 to 41, a move to slot 32 gives 32 to 41, and a later one to 48 gives 40 to
  // 49.
  const start = Math.max(Math.min(slot, anchor.start), anchor.min);
  const end = Math.min(Math.max(slot + 1, anchor.end), anchor.max);
  return start === range.start && end === range.end ? state : withRange(state, { ...range, start, end });
}

/** Ends the gesture, and joins the ranges of its day that touch. */
function clearActiveItem(state: TimetableState): TimetableState {
  const active = state.entities[state.activeElement.id];
  if (!active) return state;

  const entities = { ...state.entities };
  let previous: TimetableEntity | undefined;
  for (const range of getRangesOfDay(state, active.weekday)) {
    // Ranges join only within a group and when the end equals the start exactly. `previous`
    // carries the grown range on, so a filled gap joins three ranges into one, under the id of the
    // earliest.
    if (previous?.groupId === range.groupId && previous.end === range.start) {
      previous = { ...previous, end: range.end };
      entities[previous.id] = previous;
      delete entities[range.id];
    } else {
      previous = range;
    }
  }
  return { ...state, entities, activeElement: IDLE_ACTIVE_ELEMENT };
}

function deleteRange(state: TimetableState, id: string): TimetableState {
  // The rest pattern copies the other ranges, so the old state stays intact. Deleting the range
  // being drawn also ends its gesture.
  const { [id]: deleted, ...entities } = state.entities;
  if (!deleted) return state;
  return {
    ...state,
    entities,
    activeElement: state.activeElement.id === id ? IDLE_ACTIVE_ELEMENT : state.activeElement,
  };
}

/** Returns the same state for an action that changes nothing. */
export function timetableReducer(state: TimetableState, action: TimetableAction): TimetableState {
  switch (action.type) {
    case 'CREATE':
      return createNewRange(state, action.weekday, action.slot, action.groupId);
    case 'RESIZE':
      return resizeRange(state, action.id, action.isTopHandle);
    case 'MOVE':
      return moveNewRange(state, action.slot);
    case 'RELEASE':
      return clearActiveItem(state);
    case 'DELETE':
      return deleteRange(state, action.id);
  }
}
