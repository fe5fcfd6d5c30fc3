/*
 * Draws the calendar's header: the shown month between a button for the previous and one for the
 * next. The month, the limits and the steps come from the library, so this component has no state
 * that could disagree with the grid.
 */
import type { ReactDatePickerCustomHeaderProps } from 'react-datepicker';
import { useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { Text } from '#ui/typography/Text.tsx';
import styles from './DatepickerHeader.module.css';

export function DatepickerHeader(calendar: ReactDatePickerCustomHeaderProps) {
  // The month is written in the language of the app, for instance "mars 2031" in French. Its text
  // is a polite live region, so a screen reader announces the new month while the focus stays on
  // the button.
  const { formatMessage, formatDate } = useIntl();
  return (
    <div className={styles.header}>
      <IconButton
        colorScheme="black"
        size="small"
        aria-label={formatMessage({ id: 'Features.Tasks.SchedulePicker.DatePicker.aria_label_previous_month' })}
        disabled={calendar.prevMonthButtonDisabled}
        onClick={calendar.decreaseMonth}
      >
        <glyphs.CHEVRON_LEFT />
      </IconButton>
      <Text type="p" size="medium" weight="bold" aria-live="polite" className={styles.month}>
        {formatDate(calendar.monthDate, { month: 'long', year: 'numeric' })}
      </Text>
      <IconButton
        colorScheme="black"
        size="small"
        aria-label={formatMessage({ id: 'Features.Tasks.SchedulePicker.DatePicker.aria_label_next_month' })}
        disabled={calendar.nextMonthButtonDisabled}
        onClick={calendar.increaseMonth}
      >
        <glyphs.CHEVRON_RIGHT />
      </IconButton>
    </div>
  );
}
