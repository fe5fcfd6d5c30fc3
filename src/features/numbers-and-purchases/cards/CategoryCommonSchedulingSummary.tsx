/*
 * Lays out a week's opening hours as a description list: one term for each entry of
 * `weeklyRanges`, in the order given, followed by its time ranges or by the day-off text when
 * `ranges` is empty.
 */
import { Fragment } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { getLocalizedWeekdayNames, type WeeklyRanges } from '#core/categories/weeklyRanges.ts';
import styles from './CategoryCommonSchedulingSummary.module.css';

export function CategoryCommonSchedulingSummary({ weeklyRanges }: { weeklyRanges: WeeklyRanges }) {
  // `day` is used as an index into this array, so both must count the weekdays from the same first
  // day.
  const dayNames = getLocalizedWeekdayNames(useIntl().locale);
  return (
    <dl className={styles.root}>
      {weeklyRanges.map(({ day, ranges }) => (
        <Fragment key={day}>
          <dt>{dayNames[day]}:</dt>
          <dd className={styles.ranges}>
            {ranges.map(({ from, until }) => (
              <span key={`${from} ${until}`}>{`${from} - ${until}`}</span>
            ))}
            {ranges.length === 0 && <FormattedMessage id="Category.Scheduling.day_off" />}
          </dd>
        </Fragment>
      ))}
    </dl>
  );
}
