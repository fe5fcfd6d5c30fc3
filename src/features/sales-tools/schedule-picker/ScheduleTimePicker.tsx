/*
 * Edits one time in two ways, through the browser's own time field and through a popover inside
 * it. Both report to the same `onChange`, and the time stays with the parent; only whether the
 * popover is open is kept here.
 */
import { useId, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { Input } from '#ui/input/Input.tsx';
import { InputLabel } from '#ui/input/InputLabel.tsx';
import { TimePickerPopover } from './TimePickerPopover.tsx';

/**
 * An empty `selectedTime` means no time, and the field reports an empty text when it is cleared.
 * `min` does not stop an earlier time from being typed and reported, so the message for it must
 * come from the parent.
 */
type Props = { selectedTime: string; onChange: (time: string) => void; min?: string; errorMessage?: string };

export function ScheduleTimePicker({ selectedTime, onChange, min, errorMessage }: Props) {
  const fieldId = useId();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <div>
      <InputLabel htmlFor={fieldId}>
        <InputLabel.Text>
          <FormattedMessage id="Features.Tasks.SchedulePicker.TimePicker.label" />
        </InputLabel.Text>
      </InputLabel>
      <Input
        id={fieldId}
        type="time"
        value={selectedTime}
        min={min}
        errorMessage={errorMessage}
        data-testid="tasks-date-time-picker-time-input"
        rightElement={
          <TimePickerPopover
            isOpen={isOpen}
            onOpenChange={setIsOpen}
            selectedTime={selectedTime}
            setSelectedTime={onChange}
          />
        }
        onChange={({ target }) => onChange(target.value)}
      />
    </div>
  );
}
