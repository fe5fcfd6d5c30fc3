/*
 * Tells in one line when the schedule will next switch the number on or off, with up to two icons
 * behind it. The time comes from the category itself, while the weekly ranges come from a query
 * and serve only the summary in the last tooltip. The line can therefore appear before the ranges
 * have arrived.
 */
import scheduleGlyph from '@material-design-icons/svg/round/schedule.svg?raw';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { formatGmtOffset, parseWithWrittenOffset } from '#core/categories/scheduleTimezone.ts';
import type { Category } from '#core/categories/types.ts';
import { DATE_CONSTANTS } from '#core/constants/limits.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { useCategoryWeeklySchedule } from '../scheduling/useCategoryWeeklySchedule.ts';
import { CardTooltip } from './CardTooltip.tsx';
import styles from './CategoryCommonSchedulingNext.module.css';
import { CategoryCommonSchedulingSummary } from './CategoryCommonSchedulingSummary.tsx';

const ScheduleGlyph = createGlyph(scheduleGlyph);
const { DAY_MONTH, HOURS_MINUTES } = DATE_CONSTANTS.FORMATS;

type Props = { category: Category; isTimezoneDifferent: boolean };

/** Tells when the schedule switches the number next, in the schedule's own time zone. */
export function CategoryCommonSchedulingNext({ category: { id, name, scheduling }, isTimezoneDifferent }: Props) {
  const { formatMessage } = useIntl();
  const { weeklyRanges } = useCategoryWeeklySchedule({ categoryId: id });
  const { at, action } = scheduling?.next ?? {};
  // The date and time shown are the wall clock of the offset written in the value, not the user's
  // local time. That is why a differing time zone gets a warning icon, whose tooltip names the
  // offset.
  const time = at && parseWithWrittenOffset(at);
  // Nothing is drawn unless both a time and an action are known, which also covers a category
  // without any scheduling. Below this point, any action other than ON reads as switching off.
  if (!time || !action) return null;

  return (
    <div className={styles.root}>
      <span className={styles.text}>
        <FormattedMessage
          id={action === 'ON' ? 'Category.Scheduling.next_on' : 'Category.Scheduling.next_off'}
          values={{
            date: time.wallClock.format(DAY_MONTH),
            time: time.wallClock.format(HOURS_MINUTES),
            // Renders the bold part of the translated sentence, so each translation decides which
            // words stand out.
            b: (text) => <b>{text}</b>,
          }}
        />
      </span>
      {isTimezoneDifferent && (
        <CardTooltip
          label={formatMessage({ id: 'Category.Scheduling.timezone_change' })}
          content={formatMessage(
            { id: 'Category.Scheduling.timezone_tooltip' },
            { timezone: formatGmtOffset(time.offsetMinutes) },
          )}
        >
          <IconCommon name={IconName.WARNING} size={IconSize.TINY} />
        </CardTooltip>
      )}
      <CardTooltip
        label={formatMessage({ id: 'Categories.Labels.week' }, { name })}
        content={weeklyRanges && <CategoryCommonSchedulingSummary weeklyRanges={weeklyRanges} />}
        isDisabled={!weeklyRanges}
      >
        <ScheduleGlyph className={styles.icon} />
      </CardTooltip>
    </div>
  );
}
