/*
 * Decides from the state of a call's recording what the transcription section shows. Without a
 * status it offers buttons that order a transcription, while one is in progress it shows a notice,
 * and once one is there it shows the summary and a button to the full view. The outer component is
 * only a gate; the queries sit in the inner one and so do not run for a call that fails it. The
 * header also shows the used allowance while nothing is available and the user cannot evaluate.
 */
import { skipToken } from '@reduxjs/toolkit/query/react';
import type { Ref } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { ButtonDashboardRound } from '#components/buttons/ButtonDashboardRound.tsx';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import {
  useGenerateCallRecordingTranscriptionMutation,
  useGetCallRecordingTranscriptionQuery,
  useGetTranscriptionBalanceQuery,
} from '#core/calls/call-transcription/api.ts';
import { openMaxPlanOnlyModal } from '#core/calls/call-transcription/state.ts';
import type { CallEvaluationResult } from '#core/calls/call-transcription/types.ts';
import { type CallLog, RecordingProcessStatus } from '#core/calls/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { Donut } from '../evaluation/Donut.tsx';
import { useCallEvaluation } from '../evaluation/useCallEvaluation.ts';
import { HourglassGlyph } from '../glyphs.ts';
import { formatBalanceDuration, getAllowanceState } from './allowance.ts';
import styles from './Transcription.module.css';

const { READY, IN_PROGRESS } = RecordingProcessStatus;

type Props = {
  callLog: CallLog;
  onNavigateToTranscriptionView: () => void /** The button that leads to the whole transcription. */;
  openButtonRef?: Ref<HTMLButtonElement>;
};

/** The section of the call details that orders a transcription, and previews it once it is there. */
export function Transcription(props: Props) {
  // All three conditions must hold: a B2B user, a link to the recording, and a recording marked
  // available. Otherwise the section is absent, heading included.
  const { isUserB2B } = useUserCapabilities();
  const { link, accessStatus } = props.callLog.callRecording;
  return isUserB2B && link && accessStatus === 'AVAILABLE' ? <TranscriptionBlock {...props} /> : null;
}

function TranscriptionBlock({ callLog, onNavigateToTranscriptionView, openButtonRef }: Props) {
  const { formatMessage } = useIntl();
  const { transcriptionStatus: status } = callLog.callRecording;
  // `skipToken` keeps the query from being sent before the status is `READY`.
  const { data, isFetching } = useGetCallRecordingTranscriptionQuery(
    status === READY ? { callLogId: callLog.id } : skipToken,
  );
  const { answer, canEvaluate, isEvaluating } = useCallEvaluation(callLog);
  // Either sign is enough. With `READY` alone the text may still be loading, so the open button is
  // already there but disabled, and the summary shows its skeleton.
  const isAvailable = status === READY || data?.transcription !== undefined;

  return (
    <section>
      <div className={styles.header}>
        <h3>
          <FormattedMessage id="Features.CallTranscription.InitialPage.Summary.title" />
        </h3>
        {isAvailable ? (
          <ButtonDashboardRound
            ref={openButtonRef}
            iconName={IconName.ARROW_RIGHT_SHORT}
            aria-label={formatMessage({ id: 'Features.CallTranscription.Labels.open' })}
            isDisabled={isFetching}
            onClick={onNavigateToTranscriptionView}
          />
        ) : (
          !canEvaluate && <Allowance />
        )}
      </div>
      {!status && <GenerateButtons callLogId={callLog.id} canEvaluate={canEvaluate} />}
      {isAvailable && (
        <TranscriptionSummary
          summary={data?.transcription?.summarization?.value}
          isFetching={isFetching}
          evaluation={answer?.evaluation}
        />
      )}
      {!isAvailable && status === IN_PROGRESS && <InProgress isEvaluating={isEvaluating} />}
    </section>
  );
}

/** The month's transcription time of the two smaller plans. */
function Allowance() {
  // The plan only picks the tooltip's text: the connect plan has its own, and everyone else who
  // gets here reads the advanced one.
  const { isConnectPlan } = useUserCapabilities();
  // While the balance is loading or could not be had, the empty object makes both values undefined
  // and nothing is shown.
  const { spentBalance, fullBalance } = useGetTranscriptionBalanceQuery().data ?? {};
  // Compared with `undefined` and not by truthiness, so that a spent balance of 0 still shows: 0
  // of 7200 seconds reads "0 / 2hrs".
  if (spentBalance === undefined || fullBalance === undefined) return null;

  const explanation = (
    <FormattedMessage
      id={`Features.CallTranscription.GenerateTranscription.tooltip_text_${isConnectPlan ? 'connect' : 'advanced'}`}
    />
  );
  // The state attribute comes from the share spent. With 2880 of 3600 seconds the text is "48min /
  // 1hr" and the share is exactly 0.8, which already counts as `running-out`; from 3600 on it is
  // `ran-out`.
  return (
    <Tooltip content={explanation} placement="top-end" gutter={10} width={390} usePortal>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the focus shows the tooltip. */}
      <span tabIndex={0} data-state={getAllowanceState(spentBalance, fullBalance)} className={styles.allowance}>
        {formatBalanceDuration(spentBalance)} / {formatBalanceDuration(fullBalance)}
      </span>
    </Tooltip>
  );
}

/**
 * Both buttons share one mutation, so a request from either disables both and a call cannot be
 * ordered twice while the first order is on its way. The parent removes them as soon as the
 * recording has a status.
 */
function GenerateButtons({ callLogId, canEvaluate }: { callLogId: string; canEvaluate: boolean }) {
  const dispatch = useAppDispatch();
  const [generate, { isLoading }] = useGenerateCallRecordingTranscriptionMutation();
  // A user who cannot evaluate gets the dialog about the plan instead, and no request is sent, not
  // even for the plain transcription. `void` drops the mutation's promise, as its result is not
  // used here.
  const transcribeAndEvaluate = () =>
    canEvaluate ? void generate({ callLogId, forceCallEvaluation: true }) : dispatch(openMaxPlanOnlyModal());

  return (
    <div className={styles.buttons}>
      <TextButton disabled={isLoading} onClick={() => void generate({ callLogId })}>
        <FormattedMessage id="Features.CallTranscription.GenerateTranscription.title" />
      </TextButton>
      <TextButton disabled={isLoading} onClick={transcribeAndEvaluate}>
        <FormattedMessage id="Features.CallTranscription.GenerateTranscription.title_evaluate" />
      </TextButton>
    </div>
  );
}

/**
 * The `status` role lets screen readers announce the notice without moving the focus. The title
 * says whether an evaluation is under way too; the description is the same in both cases.
 */
const InProgress = ({ isEvaluating }: { isEvaluating: boolean }) => (
  <div role="status" className={styles.progress}>
    <HourglassGlyph />
    <div>
      <b>
        <FormattedMessage
          id={
            isEvaluating
              ? 'Features.CallTranscription.GenerateTranscription.transcribing_and_evaluating_title'
              : 'Features.CallTranscription.GenerateTranscription.generating_in_progress_title'
          }
        />
      </b>
      <FormattedMessage id="Features.CallTranscription.GenerateTranscription.generating_in_progress_description" />
    </div>
  </div>
);

type SummaryProps = { summary?: string; isFetching: boolean; evaluation?: CallEvaluationResult };

/**
 * The skeleton and the summary do not exclude each other: during a refetch a summary already
 * loaded stays below the skeleton lines. "Not found" waits until fetching has ended, so it does
 * not flash up before the first answer. The donut is part of the summary box, so an evaluation
 * without a summary is not drawn here.
 */
const TranscriptionSummary = ({ summary, isFetching, evaluation }: SummaryProps) => (
  <>
    {isFetching && [1, 2].map((line) => <LoadingSkeleton key={line} className={styles.skeleton} />)}
    {summary && (
      <div className={styles.summary}>
        {evaluation && <Donut score={evaluation.totalScore} size="small" />}
        {summary}
      </div>
    )}
    {!summary && !isFetching && (
      <div className={styles.summary}>
        <FormattedMessage id="Features.CallTranscription.Summary.not_found" />
      </div>
    )}
  </>
);
