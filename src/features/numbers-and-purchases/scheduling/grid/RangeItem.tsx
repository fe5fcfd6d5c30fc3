/*
 * Draws one range as a bar placed by its slots, and turns the mouse on it into actions for the
 * timetable reducer. A press starts a timer, and the release tells a click from a hold by whether
 * that timer is still pending. The timer lives in a ref, so press and release share it across
 * renders.
 */
import { type Dispatch, type MouseEvent, memo, useEffect, useRef } from 'react';
import { getSurfaceColors } from '#components/colors/getSurfaceColors.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './RangeItem.module.css';
import { formatRangeLabel, getBarPlace, SLOTS_PER_HOUR, slotToTime } from './slots.ts';
import type { TimetableAction, TimetableEntity } from './timetableState.ts';
import { useMouseHold } from './useMouseHold.ts';

/** A shorter press is a click, which deletes the range. */
const HOLD_DELAY_MS = 200;
/** This must match the height of the handles in the style sheet. */
const HANDLE_HEIGHT = 5;

type Props = {
  range: TimetableEntity;
  dayName?: string;
  color: string;
  isInactive: boolean;
  dispatch: Dispatch<TimetableAction>;
  onHover: (id: string | undefined) => void;
  testId?: string;
};

/** The bar of one range. */
export const RangeItem = memo(function RangeItem({
  range,
  dayName,
  color,
  isInactive,
  dispatch,
  onHover,
  testId,
}: Props) {
  const { id, weekday, start, end } = range;
  const holdTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A bar that has unmounted must not send a late RESIZE for its id.
  useEffect(() => () => clearTimeout(holdTimer.current), []);

  const onPress = ({ currentTarget: bar, clientY }: MouseEvent<HTMLElement>) => {
    // Measured at once, because the place of the press decides: 2 px below the top is a handle,
    // the middle of a 50 px bar is not.
    const { top, bottom } = bar.getBoundingClientRect();
    const isTopHandle = clientY - top <= HANDLE_HEIGHT;
    const isBottomHandle = bottom - clientY <= HANDLE_HEIGHT;
    holdTimer.current = setTimeout(() => {
      // Marks the hold as begun, even away from the handles, so that the release does not delete.
      holdTimer.current = undefined;
      if (isTopHandle || isBottomHandle) dispatch({ type: 'RESIZE', id, isTopHandle });
    }, HOLD_DELAY_MS);
  };
  const onRelease = () => {
    // After 199 ms the timer id is still there and the range is deleted; after 200 ms it is gone.
    const wasClick = holdTimer.current !== undefined;
    clearTimeout(holdTimer.current);
    dispatch(wasClick ? { type: 'DELETE', id } : { type: 'RELEASE' });
  };
  const holdProps = useMouseHold({ onPress, onRelease });

  return (
    <div
      role="img"
      aria-label={`${dayName} ${formatRangeLabel(range)}`}
      data-testid={testId}
      className={classNames(styles.bar, isInactive && styles.inactive)}
      style={{ ...getBarPlace(range), ...getSurfaceColors(color), '--weekday': weekday }}
      onMouseEnter={() => onHover(id)}
      onMouseLeave={() => onHover(undefined)}
      {...holdProps}
    >
      {end - start >= SLOTS_PER_HOUR && (
        <>
          <span>{slotToTime(start)}</span>
          <span>{slotToTime(end)}</span>
        </>
      )}
    </div>
  );
});
