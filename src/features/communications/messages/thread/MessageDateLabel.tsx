import { memo } from 'react';
import { useIntl } from 'react-intl';
import { useRecentDayId } from '#components/time-labels/useRecentDayId.ts';
import { dayjs, formatShortDate } from '#core/dates.ts';
import styles from './MessageDateLabel.module.css';

/** `date` is a day such as `2025-02-03`. */
export const MessageDateLabel = memo(function MessageDateLabel({ date }: { date: string }) {
  const { formatMessage } = useIntl();
  const dayId = useRecentDayId(dayjs(date));
  return <h3 className={styles.pill}>{dayId ? formatMessage({ id: dayId }) : formatShortDate(date)}</h3>;
});
