import { dayjs } from '#core/dates.ts';
import { translate } from '#core/intl.ts';

/** Says when a text was edited: "Today at 14:07", "Mar 5th at 14:07", and with the year if that is not the present one. */
export function formatEditedDate(edited: string): string {
  const date = dayjs(edited);
  if (!date.isValid()) return '';
  const now = dayjs();
  const time = date.format('HH:mm');
  if (date.isSame(now, 'day')) return translate('Features.CallTranscription.today_at_time', { time });
  if (date.isSame(now.subtract(1, 'day'), 'day'))
    return translate('Features.CallTranscription.yesterday_at_time', { time });
  return translate('Features.CallTranscription.date_at_time', {
    date: date.format(date.isSame(now, 'year') ? 'MMM Do' : 'MMM Do, YYYY'),
    time,
  });
}

/** Drops the hours of `00:01:05`. Any other text stays as it is. */
export const formatStartTime = (startTime: string) => startTime.replace(/^00:([^:]+:[^:]+)$/, '$1');
