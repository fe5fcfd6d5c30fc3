import { timeToMinutes } from '#core/categories/weeklyRanges.ts';
import { padTwoDigits } from '#core/text.ts';
import { clamp } from '#core/values.ts';
import { Weekday } from '#ui/scheduling/scheduling.ts';

export const TIMETABLE_WEEKDAYS = Object.values(Weekday);
export const SLOTS_PER_HOUR = 4;
export const SLOTS_PER_DAY = 24 * SLOTS_PER_HOUR;
const MINUTES_PER_SLOT = 60 / SLOTS_PER_HOUR;

// These pixels add up to the hour rows of Timetable.module.css: 58 high, with 1 between them.
const SLOT_BAR_HEIGHT = 11;
const SLOT_PITCH = 13;
const EXTRA_PER_HOUR = 7;
const FIRST_SLOT_TOP = 5;

/** Slots counted from midnight; `end` is exclusive. A time off the quarter hour makes a fraction. */
export type SlotSpan = { start: number; end: number };

export const timeToSlot = (time: string): number => timeToMinutes(time) / MINUTES_PER_SLOT;

export function slotToTime(slot: number): string {
  const minutes = Math.round(slot * MINUTES_PER_SLOT);
  return [Math.floor(minutes / 60), minutes % 60].map(padTwoDigits).join(':');
}

export const HOUR_LABELS = Array.from({ length: 24 }, (_, hour) => slotToTime(hour * SLOTS_PER_HOUR));

export const formatRangeLabel = ({ start, end }: SlotSpan): string => `${slotToTime(start)} - ${slotToTime(end)}`;

/** The distance of a slot from the top of the grid. */
export const slotToPixel = (slot: number): number =>
  FIRST_SLOT_TOP + SLOT_PITCH * slot + EXTRA_PER_HOUR * Math.floor(slot / SLOTS_PER_HOUR);

/** The slot at a distance from the top of the grid; beyond the grid, its first or last slot. */
export function pixelToSlot(y: number, gridHeight: number): number {
  const slot = Math.floor(((y - 1) * SLOTS_PER_DAY) / (gridHeight - 1));
  return clamp({ value: slot, min: 0, max: SLOTS_PER_DAY - 1 });
}

/** A range of a few minutes still gets the height of one slot, so that it can be seen and deleted. */
export function getBarPlace({ start, end }: SlotSpan) {
  const top = slotToPixel(start);
  return { top, height: SLOT_BAR_HEIGHT + Math.max(0, slotToPixel(end - 1) - top) };
}
