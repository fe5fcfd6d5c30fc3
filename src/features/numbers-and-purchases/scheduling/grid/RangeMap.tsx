/*
 * Renders a row for each hour with a cell for each weekday, and turns a press on a cell into
 * CREATE and its release into RELEASE. The cells share one pair of handlers, so each carries its
 * hour and weekday index as data attributes.
 */
import { type Dispatch, type MouseEvent, memo } from 'react';
import { clamp } from '#core/values.ts';
import { HOUR_LABELS, SLOTS_PER_HOUR, TIMETABLE_WEEKDAYS } from './slots.ts';
import styles from './Timetable.module.css';
import type { TimetableAction } from './timetableState.ts';
import { useMouseHold } from './useMouseHold.ts';

type Props = {
  /** Without a group, a press draws nothing. */
  activeGroupId?: string;
  dispatch: Dispatch<TimetableAction>;
  cellTestId?: string;
};

/** The hour labels and the empty cells, on which a press starts a new range. */
export const RangeMap = memo(function RangeMap({ activeGroupId, dispatch, cellTestId }: Props) {
  const createRange = ({ currentTarget: cell, clientY }: MouseEvent<HTMLElement>) => {
    if (activeGroupId === undefined) return;
    const { top, height } = cell.getBoundingClientRect();
    // A press on the very bottom edge would give quarter 4, which is the next hour; the clamp
    // keeps it at 3.
    const quarter = clamp({
      value: Math.floor(((clientY - top) / height) * SLOTS_PER_HOUR),
      min: 0,
      max: SLOTS_PER_HOUR - 1,
    });
    // In a cell 58 px high, a press 20 px down at hour 7 gives quarter 1 and slot 29, which is
    // 07:15.
    const slot = Number(cell.dataset.hour) * SLOTS_PER_HOUR + quarter;
    dispatch({ type: 'CREATE', weekday: Number(cell.dataset.weekday), slot, groupId: activeGroupId });
  };
  const holdProps = useMouseHold({ onPress: createRange, onRelease: () => dispatch({ type: 'RELEASE' }) });

  return HOUR_LABELS.map((label, hour) => (
    <div key={label} className={styles.row} aria-hidden="true">
      <span className={styles.hour}>{label}</span>
      {TIMETABLE_WEEKDAYS.map((day, weekday) => (
        <div
          key={day}
          data-hour={hour}
          data-weekday={weekday}
          data-testid={cellTestId}
          className={styles.cell}
          {...holdProps}
        />
      ))}
    </div>
  ));
});
