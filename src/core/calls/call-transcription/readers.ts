import {
  asBoolean,
  asId,
  asNumber,
  asText,
  dictionaryOf,
  listOf,
  oneOf,
  recordOf,
  required,
  withDefault,
} from '../../readers.ts';
import { RecordingProcessStatus } from '../types.ts';
import {
  type CallEvaluationAnswer,
  type CallEvaluationParameter,
  type CallEvaluationResult,
  type CallRecordingTranscription,
  type CallTranscriptionAnswer,
  type DiarizationSegment,
  type SourceCallTranscriptionAnswer,
  type TranscriptionActionItem,
  type TranscriptionBalanceInfo,
  TranscriptionRating,
} from './types.ts';

const text = withDefault(asText, '');

const readActionItems = listOf(
  recordOf<TranscriptionActionItem>({ id: text, action: text, done: withDefault(asBoolean, false) }),
);

const readSegments = listOf(
  recordOf<DiarizationSegment>({
    id: required(asId),
    speakerIndex: withDefault(asNumber, 0),
    startTime: text,
    text,
    edited: asText,
  }),
);

const readSummary = recordOf<{ value: string; edited?: string }>({ value: text, edited: asText });

export const readTranscriptionAnswer = recordOf<CallTranscriptionAnswer>({
  status: oneOf(RecordingProcessStatus),
  transcription: recordOf<CallRecordingTranscription>({
    summarization: readSummary,
    actionItems: recordOf<NonNullable<CallRecordingTranscription['actionItems']>>({
      items: readActionItems,
      edited: asText,
    }),
    diarization: readSegments,
    version: asNumber,
  }),
  rating: recordOf<NonNullable<CallTranscriptionAnswer['rating']>>({
    value: required(oneOf(TranscriptionRating)),
    comment: text,
  }),
});

export const readSourceAnswer = recordOf<SourceCallTranscriptionAnswer>({
  transcription: recordOf<NonNullable<SourceCallTranscriptionAnswer['transcription']>>({
    summarization: readSummary,
    actionItems: readActionItems,
    diarization: readSegments,
  }),
});

const readParameter = recordOf<CallEvaluationParameter>({
  feedback: text,
  qualitativeRating: text,
  weight: asNumber,
  score: asNumber,
  justification: text,
  confidence: text,
});

export const readEvaluationAnswer = recordOf<CallEvaluationAnswer>({
  status: oneOf(RecordingProcessStatus),
  evaluation: recordOf<CallEvaluationResult>({
    totalScore: asNumber,
    summarization: text,
    values: withDefault(dictionaryOf(readParameter), {}),
  }),
});

export const readTranscriptionBalance = recordOf<TranscriptionBalanceInfo>({
  spentBalance: asNumber,
  fullBalance: asNumber,
});
