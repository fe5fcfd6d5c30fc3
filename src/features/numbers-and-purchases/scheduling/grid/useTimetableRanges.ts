import { useRef, useState } from 'react';
import type { TimetableRange } from '#core/modals/modalIds.ts';
import { useEvent } from '#core/useEvent.ts';
import { type TimetableAction, timetableReducer, toTimetableOutput, toTimetableState } from './timetableState.ts';

type Options = { defaultRanges: TimetableRange[]; onChange: (ranges: TimetableRange[]) => void };

/** Holds the grid's ranges, and reports them after each finished gesture and each deletion. */
export function useTimetableRanges({ defaultRanges, onChange }: Options) {
  const [state, setState] = useState(() => toTimetableState(defaultRanges));
  // A release can come before React has rendered the last move.
  const latest = useRef(state);

  const dispatch = useEvent((action: TimetableAction) => {
    const next = timetableReducer(latest.current, action);
    if (next === latest.current) return;
    latest.current = next;
    setState(next);
    if (action.type === 'RELEASE' || action.type === 'DELETE') onChange(toTimetableOutput(next));
  });

  return [state, dispatch] as const;
}
