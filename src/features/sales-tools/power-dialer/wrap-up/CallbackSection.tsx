/*
 * Shows a heading and the date and time picker for a callback, with a skeleton in its place until
 * the picker's code has loaded. No state is kept here: the callback comes from the parent, and a
 * change goes back as a complete new object in which the other fields are copied.
 */
import { lazy, Suspense } from 'react';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import type { WrapUpChoices } from '#core/power-dialer/types.ts';
import { formatTaskDate, parseTaskDate } from '#core/tasks/schedule.ts';
import { SectionHeading } from '../SectionHeading.tsx';
import styles from './CallbackSection.module.css';

// The calendar is heavy, and most calls end without a callback.
const SchedulePicker = lazy(() =>
  import('../../schedule-picker/SchedulePicker.tsx').then(({ SchedulePicker }) => ({ default: SchedulePicker })),
);

type Callback = WrapUpChoices['callback'];

export function CallbackSection({
  callback,
  onChange,
}: {
  callback: Callback;
  onChange: (callback: Callback) => void;
}) {
  // The callback keeps its date as text and the picker works with a `Date`, so it is converted
  // both ways. A cleared time arrives as an empty text and must become null, because the form's
  // validation compares with null.
  return (
    <div data-testid="power-dialer-wrap-up-callback">
      <SectionHeading
        textId="Features.PowerDialer.WrapUp.heading_schedule_callback"
        hintId="Features.PowerDialer.WrapUp.tooltip_schedule_callback"
      />
      <Suspense fallback={<LoadingSkeleton className={styles.placeholder} />}>
        <SchedulePicker
          date={callback.date ? parseTaskDate(callback.date) : null}
          unreadableDate={callback.unreadableDate}
          time={callback.time}
          onDateChange={(date, unreadableDate) =>
            onChange({ ...callback, date: date && formatTaskDate(date), unreadableDate })
          }
          onTimeChange={(time) => onChange({ ...callback, time: time || null })}
        />
      </Suspense>
    </div>
  );
}
