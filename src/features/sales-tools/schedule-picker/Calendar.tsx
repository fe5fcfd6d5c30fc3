import { enGB } from 'date-fns/locale/en-GB';
import { fr } from 'date-fns/locale/fr';
import type { ReactNode } from 'react';
import DatePicker from 'react-datepicker';
import { useIntl } from 'react-intl';
import styles from './Calendar.module.css';
import { DatepickerHeader } from './DatepickerHeader.tsx';
import { getSelectableDays } from './selectableDays.ts';

const MONDAY = 1;

/** The library's own frame has an English name in every language. */
const Frame = ({ children }: { children?: ReactNode }) => <div className={styles.calendar}>{children}</div>;

type Props = { selectedDate: Date | null; onPick: (date: Date) => void };

export function Calendar({ selectedDate, onPick }: Props) {
  const { locale } = useIntl();
  return (
    <DatePicker
      {...getSelectableDays()}
      inline
      fixedHeight
      allowSameDay
      selected={selectedDate}
      locale={locale.toLowerCase().startsWith('fr') ? fr : enGB}
      calendarStartDay={MONDAY}
      calendarContainer={Frame}
      renderCustomHeader={(header) => <DatepickerHeader {...header} />}
      // The library puts English words before each spoken date, in every language.
      chooseDayAriaLabelPrefix=""
      disabledDayAriaLabelPrefix=""
      monthAriaLabelPrefix=""
      onChange={(date: Date | null) => date && onPick(date)}
    />
  );
}
