/*
 * Offers one date in two ways: typed into a text field or picked from a calendar in a panel. The
 * parent owns the date, while the raw text and whether the user is typing are kept here. Both ways
 * end in `onChange`, which receives either a date with an empty text or null with the typed text.
 */
import calendarToday from '@material-design-icons/svg/round/calendar_today.svg?raw';
import { useId, useState } from 'react';
import { useIntl } from 'react-intl';
import { formatShortDate } from '#core/dates.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { Input } from '#ui/input/Input.tsx';
import { InputLabel } from '#ui/input/InputLabel.tsx';
import { Calendar } from './Calendar.tsx';
import { PickerPopover } from './PickerPopover.tsx';
import { readTypedDate } from './selectableDays.ts';

const CalendarIcon = createGlyph(calendarToday);

/** These tell password managers and form fillers to leave the field alone. */
const NO_AUTOFILL = {
  autoComplete: 'off',
  'data-form-type': 'other',
  'data-1p-ignore': true,
  'data-lpignore': 'true',
  'data-bwignore': true,
};

type Props = {
  selectedDate: Date | null;
  unreadableText?: string;
  onChange: (date: Date | null, unreadableText: string) => void;
};

/** A typed text that is no selectable day is reported as such, and stays in the field to be corrected. */
export function ScheduleDatePicker({ selectedDate, unreadableText = '', onChange }: Props) {
  const { formatMessage } = useIntl();
  const fieldId = useId();
  const [isOpen, setIsOpen] = useState(false);
  // The prop only fills the field at mounting; later changes to it do not alter the text.
  const [typedText, setTypedText] = useState(unreadableText);
  const [isTyping, setIsTyping] = useState(false);
  const label = formatMessage({ id: 'Features.Tasks.SchedulePicker.DatePicker.label' });
  // The error waits until the user leaves the field, as a half-typed date is normally unreadable.
  // Blank text counts as no date, not as an error.
  const isUnreadable = !selectedDate && !isTyping && typedText.trim() !== '';

  // Runs at each change, so an earlier date is replaced by null as soon as the text stops being a
  // selectable day: "31/04/2031" reports null and that text.
  const type = (text: string) => {
    setTypedText(text);
    setIsTyping(true);
    const date = readTypedDate(text);
    onChange(date, date ? '' : text.trim());
  };
  // While typing, the field shows the raw text, or a readable date would be reformatted under the
  // cursor. Afterwards the formatted date takes over, and only unreadable text is kept.
  const endTyping = () => {
    setIsTyping(false);
    if (selectedDate) setTypedText('');
  };
  // The typed text is dropped, so that it cannot reappear with its error if the date is later
  // removed.
  const pick = (date: Date) => {
    setTypedText('');
    setIsOpen(false);
    onChange(date, '');
  };

  const calendar = (
    <PickerPopover
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      icon={<CalendarIcon />}
      triggerLabel={formatMessage({ id: 'Features.Tasks.SchedulePicker.DatePicker.aria_label_open_calendar' })}
      triggerTestId="tasks-date-time-picker-date-trigger"
      label={label}
      placement="bottom-end"
      portalId="datepicker-portal"
    >
      <Calendar selectedDate={selectedDate} onPick={pick} />
    </PickerPopover>
  );

  return (
    <div>
      <InputLabel htmlFor={fieldId}>
        <InputLabel.Text>{label}</InputLabel.Text>
      </InputLabel>
      <Input
        {...NO_AUTOFILL}
        id={fieldId}
        type="text"
        name="taskDate"
        value={selectedDate && !isTyping ? formatShortDate(selectedDate) : typedText}
        placeholder={formatMessage({ id: 'Features.Tasks.SchedulePicker.DatePicker.placeholder' })}
        errorMessage={
          isUnreadable ? formatMessage({ id: 'Features.Tasks.SchedulePicker.error_date_unreadable' }) : undefined
        }
        rightElement={calendar}
        onChange={({ target }) => type(target.value)}
        onBlur={endTyping}
      />
    </div>
  );
}
