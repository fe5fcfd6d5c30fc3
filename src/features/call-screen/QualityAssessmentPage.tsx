/*
 * Calls a fixed number from the first category that can place calls, and lets the layout show the
 * report once the call was placed. A failure leaves `hasRun` as it was.
 */
import { useState } from 'react';
import { getCategoryPhoneNumber } from '#core/categories/availability.ts';
import { selectCallableCategories } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { CallCTA } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { handleFailedCall } from './handleFailedCall.ts';
import { QualityAssessmentLayout } from './quality-assessment/QualityAssessmentLayout.tsx';
import { useSIPCallMake } from './useSIPCallMake.ts';

const ECHO_NUMBER = 'echo_number_5';

/** Places a test call and shows a sample report. No route leads here, since the checks themselves do not exist. */
export default function QualityAssessmentPage() {
  const dispatch = useAppDispatch();
  const { sipCallMake } = useSIPCallMake();
  // Undefined if no category can call. The layout then gets no click handler, so `runChecks` never
  // runs without a category.
  const [category] = useAppSelector(selectCallableCategories);
  const [hasRun, setHasRun] = useState(false);

  // Both handlers go to the same `then`, so exactly one of them runs. A rejected call goes to
  // `handleFailedCall`, along with the general error handling as its callback.
  const runChecks = (from: Category) =>
    sipCallMake({
      phoneNumberLocal: getCategoryPhoneNumber(from),
      phoneNumberRemote: ECHO_NUMBER,
      categoryId: from.id,
      analyticsCTA: CallCTA.CTA_QUALITY_ASSESSMENT,
      analyticsHasContact: false,
    }).then(
      () => setHasRun(true),
      (error) => dispatch(handleFailedCall(error, () => handleApiError({ error }))),
    );

  return <QualityAssessmentLayout hasRun={hasRun} onRunClick={category && (() => void runChecks(category))} />;
}
