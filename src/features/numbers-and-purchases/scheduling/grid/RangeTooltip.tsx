import { useEffect, useRef } from 'react';
import { Portal } from '#ui/popover/Portal.tsx';
import { formatRangeLabel, type SlotSpan } from './slots.ts';
import styles from './Timetable.module.css';

/** Shows the times of a range beside the pointer. It moves without a render, and so stays mounted while it is hidden. */
export function RangeTooltip({ range }: { range?: SlotSpan }) {
  const bubble = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const follow = ({ clientX, clientY }: MouseEvent) => {
      bubble.current?.style.setProperty('translate', `${clientX + 20}px ${clientY - 5}px`);
    };
    document.addEventListener('mousemove', follow);
    // A bar that scrolls under a resting pointer gets "mouseover", but no "mousemove".
    document.addEventListener('mouseover', follow);
    return () => {
      document.removeEventListener('mousemove', follow);
      document.removeEventListener('mouseover', follow);
    };
  }, []);

  return (
    <Portal id="tooltip-portal">
      <div ref={bubble} role="tooltip" hidden={!range} className={styles.tooltip}>
        {range && formatRangeLabel(range)}
      </div>
    </Portal>
  );
}
