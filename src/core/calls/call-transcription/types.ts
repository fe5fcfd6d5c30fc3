import type { RecordingProcessStatus } from '../types.ts';

export type TranscriptionActionItem = {
  /** Empty until the service has confirmed an item that was added here. */
  id: string;
  action: string;
  done: boolean;
};

/** What one speaker said without a break. */
export type DiarizationSegment = {
  id: string;
  /** Speakers are counted from 1. */
  speakerIndex: number;
  /** From the start of the recording, as `00:01:23`. */
  startTime: string;
  text: string;
  edited?: string;
};

/** The transcript of a recorded call. Each `edited` is the time of the user's last change, absent without one. */
export type CallRecordingTranscription = {
  summarization?: { value: string; edited?: string };
  actionItems?: { items?: TranscriptionActionItem[]; edited?: string };
  diarization?: DiarizationSegment[];
  /** Every change names the version that it changes. */
  version?: number;
};

export const TranscriptionRating = { LIKE: 'LIKE', DISLIKE: 'DISLIKE' } as const;
export type TranscriptionRating = (typeof TranscriptionRating)[keyof typeof TranscriptionRating];

export type CallTranscriptionAnswer = {
  status?: RecordingProcessStatus;
  transcription?: CallRecordingTranscription;
  rating?: { value: TranscriptionRating; comment: string };
};

/** What the machine wrote, before anyone changed it. */
export type SourceCallTranscriptionAnswer = {
  transcription?: {
    summarization?: { value: string };
    actionItems?: TranscriptionActionItem[];
    diarization?: Pick<DiarizationSegment, 'id' | 'text'>[];
  };
};

export type CallEvaluationParameter = {
  feedback: string;
  /** "EXCELLENT", "GOOD", "FAIR" or "IMPROVEMENT"; anything else counts as not applicable. */
  qualitativeRating: string;
  weight?: number;
  score?: number;
  justification: string;
  /** "HIGH", "MEDIUM" or "LOW", in any case. */
  confidence: string;
};

export type CallEvaluationResult = {
  /** 0 to 5; absent or 0 when no score could be given. */
  totalScore?: number;
  summarization: string;
  /** In the order in which they are shown. */
  values: Record<string, CallEvaluationParameter>;
};

export type CallEvaluationAnswer = {
  status?: RecordingProcessStatus;
  evaluation?: CallEvaluationResult;
};

/** This month's transcription time, in seconds. */
export type TranscriptionBalanceInfo = {
  spentBalance?: number;
  fullBalance?: number;
};
