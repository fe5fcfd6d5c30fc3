/*
 * Leads from the offer to evaluate a call to a short view of the result. `useCallEvaluation`
 * supplies both the answer and the progress flags: without an answer the invitation shows, and
 * with an evaluation the preview takes its place. The invitation starts the evaluation by a
 * mutation and keeps no result itself; the outcome reaches the section through the hook. From the
 * preview a button opens the full results in a dialog.
 */
import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { AnalyticsEvent } from '#core/analytics/events.ts';
import { analyticsService } from '#core/analytics/service.ts';
import { useEvaluateCallMutation } from '#core/calls/call-transcription/api.ts';
import { openMaxPlanOnlyModal } from '#core/calls/call-transcription/state.ts';
import type { CallEvaluationResult } from '#core/calls/call-transcription/types.ts';
import type { CallLog } from '#core/calls/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { Loading } from '#ui/loading/Loading.tsx';
import { HourglassGlyph, SparklesGlyph } from '../glyphs.ts';
import styles from './CallEvaluation.module.css';
import { Donut } from './Donut.tsx';
import { EvaluationItem, EvaluationItemHeader, listParameters } from './EvaluationItem.tsx';
import { ModalsCallEvaluationResults } from './ModalsCallEvaluationResults.tsx';
import { useCallEvaluation } from './useCallEvaluation.ts';

/** Offers to evaluate a call, and shows the outcome in short once there is one. */
export function CallEvaluation({ callLog }: { callLog: CallLog }) {
  // The rest object carries the flags that the invitation takes as props. An answer that holds no
  // evaluation matches neither branch below, which leaves the heading alone.
  const { answer, ...progress } = useCallEvaluation(callLog);

  return (
    <section className={styles.section}>
      <h3 className={styles.title}>
        <FormattedMessage id="Features.CallTranscription.CallEvaluation.title" />
      </h3>
      {answer?.evaluation && <EvaluationPreview callLog={callLog} evaluation={answer.evaluation} />}
      {!answer && <Invitation callLogId={callLog.id} {...progress} />}
    </section>
  );
}

type InvitationProps = { callLogId: string; canEvaluate: boolean; isLoading: boolean; isEvaluating: boolean };

/**
 * Has three faces, checked in this order: a spinner while it is not yet known whether there is an
 * evaluation, a disabled button while one is being made, and the active button otherwise.
 */
function Invitation({ callLogId, canEvaluate, isLoading, isEvaluating }: InvitationProps) {
  const dispatch = useAppDispatch();
  // The hooks stand above the early return for `isLoading`, since React needs them in the same
  // order on every render.
  const [evaluateCall, request] = useEvaluateCallMutation();
  // Without the right to evaluate, the button stays clickable but opens the dialog about the plan
  // and sends nothing.
  const evaluate = () => (canEvaluate ? void evaluateCall({ callLogId }) : dispatch(openMaxPlanOnlyModal()));
  if (isLoading)
    return (
      <div className={styles.invitation}>
        <Loading size="medium" />
      </div>
    );

  // Two flags tell of work in progress. `request.isLoading` covers only the sending of this
  // component's own request and shows on the active button; `isEvaluating` comes from the parent
  // and swaps the title, the text and the button, so it also holds for an evaluation started
  // elsewhere.
  return (
    <div className={styles.invitation}>
      <SparklesGlyph className={styles.sparkles} />
      <b>
        <FormattedMessage
          id={
            isEvaluating
              ? 'Features.CallTranscription.CallEvaluation.cta_title_loading'
              : 'Features.CallTranscription.CallEvaluation.cta_title'
          }
        />
      </b>
      <p>
        <FormattedMessage
          id={
            isEvaluating
              ? 'Features.CallTranscription.GenerateTranscription.generating_in_progress_description'
              : 'Features.CallTranscription.CallEvaluation.cta_subtitle'
          }
        />
      </p>
      {isEvaluating ? (
        <Button size="large" colorScheme="black" iconLeft={<HourglassGlyph />} disabled>
          <FormattedMessage id="Features.CallTranscription.CallEvaluation.cta_button_loading" />
        </Button>
      ) : (
        <Button size="large" loading={request.isLoading} onClick={evaluate}>
          <FormattedMessage id="Features.CallTranscription.CallEvaluation.cta_button" />
        </Button>
      )}
    </div>
  );
}

function EvaluationPreview({ callLog, evaluation }: { callLog: CallLog; evaluation: CallEvaluationResult }) {
  // Local state, so the dialog starts closed again whenever the preview is mounted anew.
  const [isOpen, setIsOpen] = useState(false);
  const { totalScore, summarization, values } = evaluation;
  // With no values at all, the table header, the rows and the button to the details are left out,
  // while the score and the summary remain.
  const parameterCount = Object.keys(values).length;
  // The event is sent from the click and not from rendering, so it is counted once for each
  // opening however often the preview renders.
  const open = () => {
    setIsOpen(true);
    analyticsService.pushToDataLayer({
      event: AnalyticsEvent.AI_SCORECARD_OPENED,
      variables: { callLogId: callLog.id, totalScore },
    });
  };

  // The preview takes the first two parameters that can fill a row. The filter runs before the
  // cut, so if the first has no feedback, the second and third are shown. The dialog is always
  // rendered and follows `isOpen`.
  return (
    <>
      <div className={styles.overview}>
        <h4>
          <FormattedMessage id="Features.CallTranscription.CallEvaluation.overall_score" />
        </h4>
        <Donut score={totalScore} />
        <h4>
          <FormattedMessage id="Features.CallTranscription.CallEvaluation.summary" />
        </h4>
        <p>{summarization}</p>
      </div>
      {parameterCount > 0 && (
        <>
          <EvaluationItemHeader />
          {listParameters(evaluation)
            .slice(0, 2)
            .map(([name, parameter]) => (
              <EvaluationItem key={name} name={name} parameter={parameter} />
            ))}
          <Button
            variant="ghost"
            size="small"
            className={styles.insights}
            iconRight={<IconCommon name={IconName.CHEVRON_RIGHT} />}
            onClick={open}
          >
            <FormattedMessage
              id="Features.CallTranscription.CallEvaluation.view_insights"
              values={{ parameterCount }}
            />
          </Button>
        </>
      )}
      <ModalsCallEvaluationResults
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        callLog={callLog}
        evaluation={evaluation}
      />
    </>
  );
}
