/*
 * Connects the wrap-up form to the store. The values are read from the store and checked against
 * the schema at each render, and the setters dispatch partial changes that come back as new
 * values. Saving checks once more and then dispatches an operation that takes no values from here.
 */
import { useMemo, useReducer } from 'react';
import { selectCallTagsReminderEnabled } from '#core/calls/call-tags/selectors.ts';
import { saveWrapUp } from '#core/power-dialer/operations.ts';
import { allowsCallback } from '#core/power-dialer/outcomes.ts';
import { selectWrapUpFormValues } from '#core/power-dialer/selectors.ts';
import { changeWrapUpChoices, NO_WRAP_UP_CHOICES } from '#core/power-dialer/state.ts';
import type { CallOutcome, SalesPitchStage, WrapUpChoices } from '#core/power-dialer/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { createWrapUpSchema } from './wrapUpSchema.ts';

export function useWrapUpForm(hasTags: boolean) {
  const dispatch = useAppDispatch();
  const values = useAppSelector(selectWrapUpFormValues);
  // Tags are demanded only when the reminder is enabled and the caller says that there are tags.
  const areTagsRequired = useAppSelector(selectCallTagsReminderEnabled) && hasTags;
  const schema = useMemo(() => createWrapUpSchema(areTagsRequired), [areTagsRequired]);
  const [, renderAgain] = useReducer((count: number) => count + 1, 0);

  return {
    values,
    isValid: schema.isValidSync(values),
    hasCallback: allowsCallback(values.callOutcome),
    setSalesPitch: (salesPitch: SalesPitchStage) => dispatch(changeWrapUpChoices({ salesPitch })),
    setCallback: (callback: WrapUpChoices['callback']) => dispatch(changeWrapUpChoices({ callback })),
    setCallOutcome(callOutcome: CallOutcome) {
      // A callback already entered survives a switch between two outcomes that allow one;
      // otherwise it is emptied. Both go in one dispatch, so the new outcome is never stored
      // beside a callback that it does not allow.
      const { callback } = allowsCallback(callOutcome) ? values : NO_WRAP_UP_CHOICES;
      dispatch(changeWrapUpChoices({ callOutcome, callback }));
    },
    save() {
      // The time of the callback may have passed since the last render, and the picker then says so.
      if (schema.isValidSync(values)) void dispatch(saveWrapUp());
      else renderAgain();
    },
  };
}
