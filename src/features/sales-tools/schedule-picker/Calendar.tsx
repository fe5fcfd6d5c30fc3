/*
 * Shows a month calendar inline and reports the day that is picked. The library handles the grid
 * and the keyboard, while the limits, the language, the frame and the header are supplied from
 * here.
 */
import type { Locale } from 'date-fns';
import { enGB } from 'date-fns/locale/en-GB';
import { fr } from 'date-fns/locale/fr';
import type { ReactNode } from 'react';
import DatePicker from 'react-datepicker';
import { type Language, useLanguage } from '#core/intl.ts';
import styles from './Calendar.module.css';
import { DatepickerHeader } from './DatepickerHeader.tsx';
import { getSelectableDays } from './selectableDays.ts';

const MONDAY = 1;
/**
 * The British locale serves for English, and the library counts weekdays from Sunday as 0, hence 1
 * for Monday.
 */
const LOCALES: Record<Language, Locale> = { EN: enGB, FR: fr };

/** The library's own frame has an English name in every language. */
const Frame = ({ children }: { children?: ReactNode }) => <div className={styles.calendar}>{children}</div>;

type Props = { selectedDate: Date | null; onPick: (date: Date) => void };

/**
 * `allowSameDay` makes a click on the day already selected count as a pick, so that the parent can
 * close its panel then too. A null from the library is dropped, and `onPick` receives real dates
 * only.
 */
export function Calendar({ selectedDate, onPick }: Props) {
  const language = useLanguage();
  return (
    <DatePicker
      {...getSelectableDays()}
      inline
      fixedHeight
      allowSameDay
      selected={selectedDate}
      locale={LOCALES[language]}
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
