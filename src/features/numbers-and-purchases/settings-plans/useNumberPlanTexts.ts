/*
 * Turns the statistics of a number into the texts of its details card, such as `60/100` for 100
 * calls with 40 remaining. Until the statistics are in the store, the result is empty.
 */
import { useIntl } from 'react-intl';
import { selectCategoryStatistics } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { formatShortDate } from '#core/dates.ts';
import { useAppSelector } from '#core/store/hooks.ts';

const TEXTS = 'Pages.Settings.Plans.Numbers.DetailsCard';

/** A text is absent where the statistics do not tell. */
type NumberPlanTexts = Partial<Record<'sms' | 'calls' | 'duration' | 'date', string>>;

export function useNumberPlanTexts({ id, virtualPhoneNumber }: Category): NumberPlanTexts {
  const { formatMessage } = useIntl();
  const statistics = useAppSelector(selectCategoryStatistics(id));
  if (!statistics) return {};
  const { sms, remainingSms, calls, remainingCalls, unlimited, date, planDuration = 1 } = statistics;

  // Unlimited use is checked first, as such a plan may still carry figures. The difference is cut
  // only after subtracting: 100 in total with 39.5 left gives 60 used.
  function describeUsage(unit: 'sms' | 'calls', total?: number, remaining?: number) {
    if (unlimited) return formatMessage({ id: 'Pages.Settings.Plans.General.value_unlimited' });
    if (total === undefined || remaining === undefined) return undefined;
    return formatMessage(
      { id: `${TEXTS}.value_${unit}` },
      { used: Math.trunc(total - remaining), total: Math.trunc(total) },
    );
  }

  // A number without SMS support gets a fixed text, whatever the figures say. The duration falls
  // back to 1 when the statistics have none.
  return {
    sms: virtualPhoneNumber.smsSupported
      ? describeUsage('sms', sms, remainingSms)
      : formatMessage({ id: `${TEXTS}.value_sms_landline` }),
    calls: describeUsage('calls', calls, remainingCalls),
    duration: formatMessage({ id: `${TEXTS}.value_duration` }, { duration: planDuration }),
    date: date && formatShortDate(date),
  };
}
