/*
 * Defines the requests around a call's transcript: reading it, its source, its evaluation and the
 * balance, asking for a new one, and editing it. Queries mark their cached answers with tags per
 * call, and mutations name the tags that they make stale. Edits share one helper that changes the
 * cached transcript before the service has answered. Requests for a transcript or an evaluation
 * instead note their progress on the call's recording, and explain a refusal to the user.
 */
import { api } from '../../http/api.ts';
import { changeOptimistically, type MutationLifecycle } from '../../http/changeOptimistically.ts';
import { schemaOf } from '../../http/readAnswer.ts';
import { RecordingProcessStatus } from '../types.ts';
import {
  readEvaluationAnswer,
  readSourceAnswer,
  readTranscriptionAnswer,
  readTranscriptionBalance,
} from './readers.ts';
import { followRecording } from './recordingProgress.ts';
import { explainNoEvaluation, explainNoTranscript } from './refusals.ts';
import type {
  CallEvaluationAnswer,
  CallTranscriptionAnswer,
  SourceCallTranscriptionAnswer,
  TranscriptionBalanceInfo,
  TranscriptionRating,
} from './types.ts';

const RECORDING_PATH = 'mobile/cdr/call-recording';
/**
 * Serves both the reading of a transcript and the request to make one; the evaluation address
 * below is shared in the same way.
 */
const TRANSCRIPTION_URL = 'mobile/cdr/v3/call-recording/transcription';
const EVALUATION_URL = `${RECORDING_PATH}/transcription/evaluation`;

type CallLogReference = { callLogId: string };
type TranscriptionRequest = CallLogReference & { forceCallEvaluation?: boolean };

/**
 * An edit is posted whole, so these field names are what the service receives. Edits of the
 * content carry the transcript's version; a rating does not.
 */
type SummaryEdit = CallLogReference & { summarization: string; version: number };
type NewActionItem = CallLogReference & { action: string; version: number };
type ActionItemReference = CallLogReference & { actionItemId: string; version: number };
type DiarizationEdit = CallLogReference & { diarizationItemId: string; text: string; version: number };
type RatingEdit = CallLogReference & { rating: TranscriptionRating; comment: string };

/**
 * The transcript and its source share this tag, so a saved edit of call '1' makes both stale and
 * leaves call '2' alone.
 */
const transcriptionTag = ({ callLogId }: CallLogReference) => ({ type: 'CallTranscription' as const, id: callLogId });
const evaluationTag = ({ callLogId }: CallLogReference) => ({ type: 'CallEvaluation' as const, id: callLogId });

/**
 * Injected before the mutations, because the edit helper needs the selector and cache tools of
 * these queries.
 */
const transcriptionReads = api.injectEndpoints({
  endpoints: (build) => ({
    getCallRecordingTranscription: build.query<CallTranscriptionAnswer, CallLogReference>({
      query: ({ callLogId }) => ({ url: TRANSCRIPTION_URL, method: 'POST', data: { callLogId } }),
      responseSchema: schemaOf(readTranscriptionAnswer),
      providesTags: (_answer, _error, reference) => [transcriptionTag(reference)],
    }),
    getSourceCallTranscription: build.query<SourceCallTranscriptionAnswer, CallLogReference>({
      query: ({ callLogId }) => ({
        url: `${RECORDING_PATH}/get-source-transcription`,
        method: 'POST',
        data: { callLogId },
      }),
      responseSchema: schemaOf(readSourceAnswer),
      providesTags: (_answer, _error, reference) => [transcriptionTag(reference)],
    }),
    getCallEvaluation: build.query<CallEvaluationAnswer, CallLogReference>({
      query: ({ callLogId }) => ({ url: EVALUATION_URL, method: 'POST', data: { callLogId } }),
      responseSchema: schemaOf(readEvaluationAnswer),
      providesTags: (_answer, _error, reference) => [evaluationTag(reference)],
    }),
    getTranscriptionBalance: build.query<TranscriptionBalanceInfo, void>({
      query: () => ({ url: `${RECORDING_PATH}/user-transcription-balance`, method: 'GET' }),
      responseSchema: schemaOf(readTranscriptionBalance),
      providesTags: ['TranscriptionBalance'],
    }),
  }),
});

/**
 * Defines an edit of the transcript. It shows at once, is undone if the service refuses it, and is fetched again if it
 * is saved.
 */
const editOf = <Edit extends CallLogReference>(
  url: string,
  change: (answer: CallTranscriptionAnswer, edit: Edit) => void,
) => ({
  query: (edit: Edit) => ({ url: `${RECORDING_PATH}/${url}`, method: 'POST', data: edit }),
  // A refused edit invalidates nothing here; undoing it is left to the optimistic change below.
  invalidatesTags: (_answer: unknown, error: unknown, edit: Edit) => (error ? [] : [transcriptionTag(edit)]),
  onQueryStarted(edit: Edit, lifecycle: MutationLifecycle) {
    // Must equal the argument of the transcript query, since that forms the cache key. Passing the
    // whole edit would address a different entry, and the change would not show.
    const arg = { callLogId: edit.callLogId };
    // The change function edits the answer it is given in place and returns nothing. The tag names
    // the transcript that the edit belongs to.
    return changeOptimistically(
      {
        select: transcriptionReads.endpoints.getCallRecordingTranscription.select(arg),
        write: (value, options) =>
          transcriptionReads.util.upsertQueryEntries(
            [{ endpointName: 'getCallRecordingTranscription', arg, value }],
            options,
          ),
        tag: transcriptionTag(edit),
      },
      (answer) => change(answer, edit),
      lifecycle,
    );
  },
});

/**
 * Gives undefined when a part of the transcript is missing or the id is unknown. The edits then
 * leave the cache as it is, though the request is still sent.
 */
const findActionItem = ({ transcription }: CallTranscriptionAnswer, { actionItemId }: ActionItemReference) =>
  transcription?.actionItems?.items?.find(({ id }) => id === actionItemId);

export const callTranscriptionApi = transcriptionReads.injectEndpoints({
  endpoints: (build) => ({
    /** The transcript itself comes later: a push tells when it is ready. */
    generateCallRecordingTranscription: build.mutation<CallTranscriptionAnswer, TranscriptionRequest>({
      query: (data) => ({ url: TRANSCRIPTION_URL, method: 'POST', data }),
      responseSchema: schemaOf(readTranscriptionAnswer),
      async onQueryStarted({ callLogId, forceCallEvaluation }, lifecycle) {
        // Called before the await, so that it can tell whether a push has changed the recording
        // meanwhile; a late IN_PROGRESS must not replace READY.
        const noteProgress = followRecording(callLogId, lifecycle);
        try {
          const { data } = await lifecycle.queryFulfilled;
          // With another status there is no progress to note on the recording.
          if (data.status !== RecordingProcessStatus.IN_PROGRESS) return;
          // The evaluation is marked as running only if it was asked for together with the
          // transcript.
          noteProgress({
            transcriptionStatus: data.status,
            ...(forceCallEvaluation && { evaluationStatus: RecordingProcessStatus.IN_PROGRESS }),
          });
        } catch (failure) {
          explainNoTranscript(failure, lifecycle.dispatch);
        }
      },
    }),
    evaluateCall: build.mutation<CallEvaluationAnswer, CallLogReference>({
      query: (data) => ({ url: EVALUATION_URL, method: 'POST', data }),
      responseSchema: schemaOf(readEvaluationAnswer),
      // After a refusal the cached evaluation still holds, so it is not fetched again.
      invalidatesTags: (_answer, error, reference) => (error ? [] : [evaluationTag(reference)]),
      async onQueryStarted({ callLogId }, lifecycle) {
        const noteProgress = followRecording(callLogId, lifecycle);
        try {
          const { data } = await lifecycle.queryFulfilled;
          // Notes whatever status the service gives, unlike the transcript request, which notes
          // only IN_PROGRESS.
          noteProgress({ evaluationStatus: data.status });
        } catch (failure) {
          explainNoEvaluation(failure);
        }
      },
    }),

    updateTranscriptionActionItem: build.mutation<unknown, ActionItemReference & { done: boolean }>(
      editOf('update-transcription-action-item', (answer, edit) => {
        const item = findActionItem(answer, edit);
        if (item) item.done = edit.done;
      }),
    ),
    editTranscriptionActionItem: build.mutation<unknown, ActionItemReference & { action: string }>(
      editOf('edit-transcription-action-item', (answer, edit) => {
        const item = findActionItem(answer, edit);
        if (item) item.action = edit.action;
      }),
    ),
    addTranscriptionActionItem: build.mutation<unknown, NewActionItem>(
      editOf('add-transcription-action-item', ({ transcription }, { action }) => {
        // Without a loaded transcript there is nothing to add to, and the new item shows after the
        // next fetch.
        if (!transcription) return;
        // A transcript may come without action items, so the list is created on demand. With two
        // items present, the new one becomes the third, not done, until the fetch after saving
        // brings the service's own entry.
        transcription.actionItems ??= {};
        transcription.actionItems.items ??= [];
        transcription.actionItems.items.push({ id: '', action, done: false });
      }),
    ),
    deleteTranscriptionActionItem: build.mutation<unknown, ActionItemReference>(
      editOf('delete-transcription-action-item', (answer, edit) => {
        const item = findActionItem(answer, edit);
        const items = answer.transcription?.actionItems?.items;
        // The check on the item matters: for an unknown id, indexOf would give -1, and splice
        // would remove the last item.
        if (item && items) items.splice(items.indexOf(item), 1);
      }),
    ),
    editTranscriptionDiarizationItem: build.mutation<unknown, DiarizationEdit>(
      editOf('edit-transcription-diarization', ({ transcription }, { diarizationItemId, text }) => {
        const segment = transcription?.diarization?.find(({ id }) => id === diarizationItemId);
        // Replaces the text of one segment and leaves its other fields as they are.
        if (segment) segment.text = text;
      }),
    ),
    updateTranscriptionSummary: build.mutation<unknown, SummaryEdit>({
      ...editOf<SummaryEdit>('update-transcription-summarization', ({ transcription }, { summarization }) => {
        // Changes an existing summary only; a transcript without one shows no change until it is
        // fetched again.
        if (transcription?.summarization) transcription.summarization.value = summarization;
      }),
      // Replaces the rule spread in from the helper, so it must come after the spread. The
      // transcript is fetched again after a refusal too.
      invalidatesTags: (_answer, _error, edit) => [transcriptionTag(edit)],
    }),
    rateTranscription: build.mutation<unknown, RatingEdit>(
      editOf('transcription/rating', (answer, { rating, comment }) => {
        // The rating sits beside the transcript, not inside it, and an earlier rating is replaced
        // together with its comment.
        answer.rating = { value: rating, comment };
      }),
    ),
  }),
});

export const {
  useGenerateCallRecordingTranscriptionMutation,
  useGetCallRecordingTranscriptionQuery,
  useGetTranscriptionBalanceQuery,
  useGetSourceCallTranscriptionQuery,
  useRateTranscriptionMutation,
  useEvaluateCallMutation,
  useGetCallEvaluationQuery,
} = callTranscriptionApi;
