import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './Scheduler.module.css';
import { Timetable } from './Timetable.tsx';

/** The frame around `Scheduler.Weekdays` and `Scheduler.Timetable`; `className` gives it its height. */
export function Scheduler({ className, children }: { className?: string; children: ReactNode }) {
  return <div className={classNames(styles.root, className)}>{children}</div>;
}
Scheduler.Weekdays = Weekdays;
Scheduler.Timetable = Timetable;

/** The names above the columns, from Monday on. */
function Weekdays({ weekdays }: { weekdays: string[] }) {
  return (
    <div className={styles.weekdays} aria-hidden="true">
      {weekdays.map((name) => (
        <span key={name}>{name}</span>
      ))}
    </div>
  );
}
