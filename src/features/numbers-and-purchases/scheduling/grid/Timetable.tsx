import { useLayoutEffect, useRef, useState } from 'react';
import type { TimetableRange } from '#core/modals/modalIds.ts';
import { classNames } from '#ui/classNames.ts';
import { SchedulerDragMode } from '#ui/scheduling/scheduling.ts';
import { RangeItem } from './RangeItem.tsx';
import { RangeMap } from './RangeMap.tsx';
import { RangeTooltip } from './RangeTooltip.tsx';
import { slotToPixel, timeToSlot } from './slots.ts';
import styles from './Timetable.module.css';
import { useDrag } from './useDrag.ts';
import { useTimetableRanges } from './useTimetableRanges.ts';

type Props = {
  /** The grid's name for screen readers. */
  label: string;
  /** The names of the days from Monday on, with which screen readers hear each range. */
  weekdays: string[];
  groups: { id: string; color: string }[];
  /** Only the ranges of this group can be drawn, resized and deleted. */
  activeGroupId: string;
  /** Read once, at the first render. */
  defaultRanges: TimetableRange[];
  onChange: (ranges: TimetableRange[]) => void;
  initialScrollTime?: string;
  cellTestId?: string;
  rangeTestId?: string;
};

/** The week on which the mouse draws ranges: a drag creates one, a held end resizes it, and a click deletes it. */
export function Timetable({
  label,
  weekdays,
  groups,
  activeGroupId,
  defaultRanges,
  onChange,
  initialScrollTime = '06:45',
  cellTestId,
  rangeTestId,
}: Props) {
  const viewportRef = useRef<HTMLElement>(null);
  const gridRef = useRef<HTMLDivElement>(null);
  const [hoveredId, setHoveredId] = useState<string>();
  const [{ entities, activeElement }, dispatch] = useTimetableRanges({
    defaultRanges,
    onChange(ranges) {
      setHoveredId(undefined);
      onChange(ranges);
    },
  });
  const isDragging = activeElement.mode !== SchedulerDragMode.NONE;
  useDrag({ isDragging, viewportRef, gridRef, onMove: (slot) => dispatch({ type: 'MOVE', slot }) });

  const [initialScrollTop] = useState(() => slotToPixel(timeToSlot(initialScrollTime)));
  useLayoutEffect(() => {
    viewportRef.current?.scrollTo({ top: initialScrollTop });
  }, [initialScrollTop]);

  const findGroup = (groupId: string) => groups.find(({ id }) => id === groupId);

  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: with the focus, the arrow keys scroll it.
    <section ref={viewportRef} tabIndex={0} aria-label={label} className={styles.viewport}>
      <div ref={gridRef} className={classNames(styles.grid, isDragging && styles.dragging)}>
        <RangeMap activeGroupId={findGroup(activeGroupId)?.id} dispatch={dispatch} cellTestId={cellTestId} />
        <div className={styles.bars}>
          {Object.values(entities).map((range) => (
            <RangeItem
              key={range.id}
              range={range}
              dayName={weekdays[range.weekday]}
              color={findGroup(range.groupId)?.color ?? ''}
              isInactive={range.groupId !== activeGroupId}
              dispatch={dispatch}
              onHover={setHoveredId}
              testId={rangeTestId}
            />
          ))}
        </div>
      </div>
      <RangeTooltip range={entities[activeElement.id || (hoveredId ?? '')]} />
    </section>
  );
}
