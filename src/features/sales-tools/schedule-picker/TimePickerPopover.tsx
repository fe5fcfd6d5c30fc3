/*
 * Lets the user pick a time of day from an hour wheel and a minute wheel inside a popover. The
 * owner holds both the open state and the chosen time; the wheels keep a draft of their own, which
 * starts from the chosen time. The set button turns the draft into a text, hands it up and closes
 * the popover, while cancel closes it and leaves the chosen time as it was.
 */
import schedule from '@material-design-icons/svg/round/schedule.svg?raw';
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { parseTimeOfDay } from '#core/tasks/schedule.ts';
import { padTwoDigits } from '#core/text.ts';
import { Button } from '#ui/button/Button.tsx';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { PickerPopover } from './PickerPopover.tsx';
import { ScrollSelect } from './ScrollSelect.tsx';
import styles from './TimePickerPopover.module.css';

const ClockIcon = createGlyph(schedule);
/**
 * Counts from 0 to 23, and the minutes below from 0 to 59, so an entry's value equals its index.
 */
const HOURS = [...Array(24).keys()];
const MINUTES = [...Array(60).keys()];

type Props = {
  isOpen: boolean;
  onOpenChange: (isOpen: boolean) => void;
  selectedTime: string;
  setSelectedTime: (time: string) => void;
};

export function TimePickerPopover({ isOpen, onOpenChange, selectedTime, setSelectedTime }: Props) {
  const { formatMessage } = useIntl();
  const close = () => onOpenChange(false);
  // Hands the time up first and then asks the owner to close; without the second call the popover
  // would stay open after the button is pressed.
  const setTime = (time: string) => {
    setSelectedTime(time);
    close();
  };

  return (
    <PickerPopover
      isOpen={isOpen}
      onOpenChange={onOpenChange}
      icon={<ClockIcon />}
      triggerLabel={formatMessage({ id: 'Features.Tasks.SchedulePicker.TimePicker.aria_label_open_time_picker' })}
      triggerTestId="tasks-date-time-picker-time-trigger"
      label={formatMessage({ id: 'Features.Tasks.SchedulePicker.TimePicker.aria_label_select_time' })}
      placement="left"
      portalId="popover-portal"
    >
      <TimeWheels startTime={selectedTime} onSet={setTime} onCancel={close} />
    </PickerPopover>
  );
}

type WheelsProps = { startTime: string; onSet: (time: string) => void; onCancel: () => void };

function TimeWheels({ startTime, onSet, onCancel }: WheelsProps) {
  const { formatMessage } = useIntl();
  const start = parseTimeOfDay(startTime);
  // The state takes its start from startTime at the first render and ignores later changes, so
  // turning a wheel touches nothing outside. Hour 9 and minute 5 are joined as "09:05" when the
  // set button is pressed.
  const [hour, setHour] = useState(start.hour);
  const [minute, setMinute] = useState(start.minute);
  const hourLabel = formatMessage({ id: 'Features.Tasks.SchedulePicker.TimePicker.column_hour' });
  const minuteLabel = formatMessage({ id: 'Features.Tasks.SchedulePicker.TimePicker.column_minute' });

  return (
    <div className={styles.grid}>
      <span aria-hidden="true" className={styles.heading}>
        {hourLabel}
      </span>
      <span aria-hidden="true" className={styles.heading}>
        {minuteLabel}
      </span>
      <ScrollSelect label={hourLabel} items={HOURS} selectedElement={hour} setSelectedElement={setHour} />
      <ScrollSelect label={minuteLabel} items={MINUTES} selectedElement={minute} setSelectedElement={setMinute} />
      <Button
        size="small"
        testId="tasks-date-time-picker-set-button"
        onClick={() => onSet(`${padTwoDigits(hour)}:${padTwoDigits(minute)}`)}
      >
        <FormattedMessage id="Features.Tasks.SchedulePicker.TimePicker.button_set" />
      </Button>
      <Button
        size="small"
        variant="ghost"
        colorScheme="black"
        testId="tasks-date-time-picker-cancel-button"
        onClick={onCancel}
      >
        <FormattedMessage id="Features.Tasks.SchedulePicker.TimePicker.button_cancel" />
      </Button>
    </div>
  );
}
