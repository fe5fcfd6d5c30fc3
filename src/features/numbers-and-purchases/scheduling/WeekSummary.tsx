/*
 * Lists a week as rows, in the order in which `week` holds its days. A day with ranges shows a
 * badge for each of them in the given colour, followed by their total from `Duration`; a day
 * without ranges shows a grey badge with a translated text and no total. Nothing is sorted or
 * merged on the way, so the caller settles the order of the ranges.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { getSurfaceColors } from '#components/colors/getSurfaceColors.ts';
import { getLocalizedWeekdayNames, type WeeklyRanges } from '#core/categories/weeklyRanges.ts';
import { testIds } from '#core/testIds.ts';
import { Badge } from '#ui/badge/Badge.tsx';
import { Duration } from './Duration.tsx';
import styles from './WeekSummary.module.css';

/** One row for each day, with its ranges and their length. */
export function WeekSummary({ week, color }: { week: WeeklyRanges; color: string }) {
  // The names are keyed by the same day values as `week`, so a row finds its name by key and not
  // by its position.
  const dayNames = getLocalizedWeekdayNames(useIntl().locale);

  return (
    <ul className={styles.days}>
      {week.map(({ day, ranges }) => (
        <li key={day} data-testid={testIds.categorySchedulingSummaryDay} className={styles.day}>
          <span className={styles.name}>{dayNames[day]}</span>
          <span className={styles.ranges}>
            {ranges.map(({ from, until }) => (
              <span key={`${from} ${until}`} className={styles.range}>
                <Badge
                  size="small"
                  variant="solid"
                  data-testid={testIds.categorySchedulingSummaryRange}
                  style={getSurfaceColors(color)}
                >
                  {`${from} - ${until}`}
                </Badge>
              </span>
            ))}
            {ranges.length === 0 && (
              <Badge
                size="small"
                variant="ghost"
                colorScheme="grey"
                data-testid={testIds.categorySchedulingSummaryDayOff}
              >
                <FormattedMessage id="Category.Scheduling.day_off" />
              </Badge>
            )}
          </span>
          {ranges.length > 0 && (
            <span data-testid={testIds.categorySchedulingSummaryDuration}>
              <Duration ranges={ranges} />
            </span>
          )}
        </li>
      ))}
    </ul>
  );
}
