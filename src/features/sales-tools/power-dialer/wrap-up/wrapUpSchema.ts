/*
 * Builds the validation rules of the wrap-up form. Most fields are checked alone, but the callback
 * is judged together with the call outcome.
 */
import { applyDefaultValidationSchema } from '#components/validation/applyDefaultValidationSchema.ts';
import { POWER_DIALER_NOTE_MAX_LENGTH } from '#core/power-dialer/constants.ts';
import { SALES_PITCH_STAGES, WRAP_UP_CALL_OUTCOMES } from '#core/power-dialer/outcomes.ts';
import { CallOutcome, type WrapUpChoices } from '#core/power-dialer/types.ts';
import { isScheduleInPast, parseTaskDate } from '#core/tasks/schedule.ts';

/**
 * With neither date nor time, the callback is valid unless the outcome is an agreed callback. A
 * date without a time, or the reverse, fails for any outcome. Unreadable text is tested first,
 * since the date is then empty and could pass as no callback.
 */
function isCallbackValid({ callOutcome, callback: { date, unreadableDate, time } }: WrapUpChoices): boolean {
  if (unreadableDate) return false;
  if (!date && !time) return callOutcome !== CallOutcome.CALLBACK_AGREED;
  return date !== null && time !== null && !isScheduleInPast(parseTaskDate(date), time);
}

export const createWrapUpSchema = (areTagsRequired: boolean) =>
  applyDefaultValidationSchema(({ array, mixed, string }) => ({
    callTagIds: array(string().required()).min(areTagsRequired ? 1 : 0),
    salesPitch: string().oneOf(SALES_PITCH_STAGES).required(),
    callOutcome: string().oneOf(WRAP_UP_CALL_OUTCOMES).required(),
    callback: mixed().test((_callback, { parent }) => isCallbackValid(parent)),
    notes: string().max(POWER_DIALER_NOTE_MAX_LENGTH),
  }));
