import { useIntl } from 'react-intl';
import { dayjs } from '#core/dates.ts';
import { formatTimeOfDay, isScheduleInPast } from '#core/tasks/schedule.ts';
import { ScheduleDatePicker } from './ScheduleDatePicker.tsx';
import styles from './SchedulePicker.module.css';
import { ScheduleTimePicker } from './ScheduleTimePicker.tsx';

type Props = {
  /** Only its local day counts. */
  date: Date | null;
  /** The typed text with which the date field opens when there is no date. */
  unreadableDate?: string;
  /** `HH:mm` */
  time: string | null;
  /** Without a date, it also receives the typed text, which is empty when the field is cleared. */
  onDateChange: (date: Date | null, unreadableDate: string) => void;
  /** Receives an empty text when the field is cleared. */
  onTimeChange: (time: string) => void;
};

/** The date and time of a task. It says when they are past; the caller decides whether they can be saved. */
export function SchedulePicker({ date, unreadableDate, time, onDateChange, onTimeChange }: Props) {
  const { formatMessage } = useIntl();
  const now = new Date();
  const isToday = date !== null && dayjs(date).isSame(now, 'day');
  const pastError = formatMessage({ id: 'Features.Tasks.SchedulePicker.error_time_in_past' });

  return (
    <fieldset aria-label={formatMessage({ id: 'Features.Tasks.SchedulePicker.aria_label' })} className={styles.group}>
      <ScheduleDatePicker selectedDate={date} unreadableText={unreadableDate} onChange={onDateChange} />
      <ScheduleTimePicker
        selectedTime={time ?? ''}
        min={isToday ? formatTimeOfDay(now) : undefined}
        errorMessage={isScheduleInPast(date, time) ? pastError : undefined}
        onChange={onTimeChange}
      />
    </fieldset>
  );
}
