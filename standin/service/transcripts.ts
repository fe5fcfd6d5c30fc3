import type {
  CallEvaluationAnswer,
  CallTranscriptionAnswer,
  SourceCallTranscriptionAnswer,
  TranscriptionBalanceInfo,
  TranscriptionRating,
} from '#core/calls/call-transcription/types.ts';
import type { CallLog, CallRecordingInfo } from '#core/calls/types.ts';
import { createEvaluation, createTranscript, type Transcript } from './demo/transcripts.ts';
import { findRecord } from './records.ts';
import { type Context, Refusal, type Requests } from './requests.ts';

interface Reference {
  callLogId: string;
}
type Edit<Fields = unknown> = Reference & { version: number } & Fields;

const MIN_SECONDS = 10;

function changeRecording({ push }: Context, callLog: CallLog, changes: CallRecordingInfo) {
  callLog.callRecording = { ...callLog.callRecording, ...changes };
  push('CALLLOG_CHANGE', { callLogId: callLog.id, callRecording: callLog.callRecording });
}

/** Makes a transcript or an evaluation; a push tells when it is there. */
function startProcessing(
  context: Context,
  callLog: CallLog,
  status: 'transcriptionStatus' | 'evaluationStatus',
  create: () => void,
) {
  callLog.callRecording = { ...callLog.callRecording, [status]: 'IN_PROGRESS' };
  const finish = () => {
    create();
    changeRecording(context, callLog, { [status]: 'READY' });
  };
  setTimeout(finish, context.service.processingTimeMs).unref();
}

function evaluate(context: Context, callLog: CallLog) {
  const { transcripts } = context.account;
  startProcessing(context, callLog, 'evaluationStatus', () => {
    const transcript = transcripts[callLog.id];
    if (transcript) transcript.evaluation = createEvaluation();
  });
}

/** Changes a transcript, unless another device has changed it since the client read it. */
function edit(
  { account }: Context,
  { callLogId, version }: Edit,
  change: (transcript: Transcript, now: string) => void,
) {
  const transcript = account.transcripts[callLogId];
  if (!transcript) throw new Refusal(209, { code: 'call-log-not-found' });
  const { transcription } = transcript;
  if (transcription.version !== version) throw new Refusal(209, { code: 'outdated-version' });
  change(transcript, new Date().toISOString());
  transcription.version = version + 1;
}

function findActionItem({ transcription }: Transcript, actionItemId: string) {
  return findRecord(transcription.actionItems?.items ?? [], actionItemId);
}

const FOLDER = '/mobile/cdr/call-recording';

export const transcriptRequests: Requests = {
  'POST /mobile/cdr/v3/call-recording/transcription': (
    { callLogId, forceCallEvaluation }: Reference & { forceCallEvaluation?: boolean },
    context,
  ): CallTranscriptionAnswer => {
    const { transcripts, callLogs, transcriptionAllowance: allowance } = context.account;
    const transcript = transcripts[callLogId];
    if (transcript) return { status: 'READY', transcription: transcript.transcription, rating: transcript.rating };

    const callLog = findRecord(callLogs, callLogId);
    if (callLog.duration < MIN_SECONDS) throw new Refusal(209, { code: 'call-recording-duration-too-short' });
    if (allowance.spentBalance >= allowance.fullBalance) {
      throw new Refusal(209, { code: 'user-not-allowed-to-use-credits-for-transcriptions' });
    }
    allowance.spentBalance += callLog.duration;
    startProcessing(context, callLog, 'transcriptionStatus', () => {
      transcripts[callLogId] = createTranscript(callLog.duration);
      if (forceCallEvaluation) evaluate(context, callLog);
    });
    return { status: 'IN_PROGRESS' };
  },

  [`POST ${FOLDER}/get-source-transcription`]: (
    { callLogId }: Reference,
    { account },
  ): SourceCallTranscriptionAnswer => {
    const { summarization, actionItems, diarization } = account.transcripts[callLogId]?.source ?? {};
    return { transcription: { summarization, actionItems: actionItems?.items, diarization } };
  },

  [`POST ${FOLDER}/transcription/evaluation`]: ({ callLogId }: Reference, context): CallEvaluationAnswer => {
    const transcript = context.account.transcripts[callLogId];
    if (!transcript) throw new Refusal(209, { code: 'transcription-too-short-for-call-evaluation' });
    if (transcript.evaluation) return { status: 'READY', evaluation: transcript.evaluation };
    evaluate(context, findRecord(context.account.callLogs, callLogId));
    return { status: 'IN_PROGRESS' };
  },

  [`GET ${FOLDER}/user-transcription-balance`]: (_query, { account }): TranscriptionBalanceInfo =>
    account.transcriptionAllowance,

  [`POST ${FOLDER}/update-transcription-action-item`]: (body: Edit<{ actionItemId: string; done: boolean }>, context) =>
    edit(context, body, (transcript) =>
      Object.assign(findActionItem(transcript, body.actionItemId), { done: body.done }),
    ),

  [`POST ${FOLDER}/edit-transcription-action-item`]: (body: Edit<{ actionItemId: string; action: string }>, context) =>
    edit(context, body, (transcript, edited) => {
      findActionItem(transcript, body.actionItemId).action = body.action;
      Object.assign(transcript.transcription.actionItems ?? {}, { edited });
    }),

  [`POST ${FOLDER}/add-transcription-action-item`]: (body: Edit<{ action: string }>, context) =>
    edit(context, body, ({ transcription }, edited) => {
      const { items = [] } = transcription.actionItems ?? {};
      const item = { id: `action-${items.length + 1}-${body.version}`, action: body.action, done: false };
      transcription.actionItems = { items: [...items, item], edited };
    }),

  [`POST ${FOLDER}/delete-transcription-action-item`]: (body: Edit<{ actionItemId: string }>, context) =>
    edit(context, body, (transcript, edited) => {
      const deleted = findActionItem(transcript, body.actionItemId);
      const { items = [] } = transcript.transcription.actionItems ?? {};
      transcript.transcription.actionItems = { items: items.filter((item) => item !== deleted), edited };
    }),

  [`POST ${FOLDER}/edit-transcription-diarization`]: (
    body: Edit<{ diarizationItemId: string; text: string }>,
    context,
  ) =>
    edit(context, body, ({ transcription }, edited) => {
      Object.assign(findRecord(transcription.diarization ?? [], body.diarizationItemId), { text: body.text, edited });
    }),

  [`POST ${FOLDER}/update-transcription-summarization`]: (body: Edit<{ summarization: string }>, context) =>
    edit(context, body, ({ transcription }, edited) => {
      transcription.summarization = { value: body.summarization, edited };
    }),

  [`POST ${FOLDER}/transcription/rating`]: (
    { callLogId, rating, comment }: Reference & { rating: TranscriptionRating; comment: string },
    { account },
  ) => {
    const transcript = account.transcripts[callLogId];
    if (!transcript) throw new Refusal(209, { code: 'call-log-not-found' });
    transcript.rating = { value: rating, comment };
  },
};
