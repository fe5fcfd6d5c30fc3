import type { CampaignCall } from '../power-dialer/types.ts';

/** How far the service is with the transcript or the evaluation of a recording. */
export const RecordingProcessStatus = {
  IN_PROGRESS: 'IN_PROGRESS',
  READY: 'READY',
  ERROR: 'ERROR',
} as const;
export type RecordingProcessStatus = (typeof RecordingProcessStatus)[keyof typeof RecordingProcessStatus];

export type CallRecordingInfo = {
  link?: string;
  /** In seconds; when absent, the length of the call counts. */
  duration?: number;
  /** "AVAILABLE" when this user may play the recording. */
  accessStatus?: string;
  /** Absent when no transcript was ever asked for. */
  transcriptionStatus?: RecordingProcessStatus;
  /** Absent when no evaluation was ever asked for. */
  evaluationStatus?: RecordingProcessStatus;
};

/** The greeting that a caller reached, who answered, and who called back. */
export type CallLogGreeting = {
  greetingNumber?: string;
  greetingName?: string;
  answeredUserName?: string;
  answeredPhoneNumber?: string;
  callbackUserName?: string;
  callbackPhoneNumber?: string;
};

/** One call of the history. */
export type CallLog = {
  id: string;
  /** The call on the telephony side: the key of its tags, its notes and its live call record. */
  callId: string;
  categoryId: string;
  /** Empty when the caller withheld it. */
  secondPartyPhone: string;
  startedAt: string;
  endedAt: string;
  inboxLabel: string;
  /** In seconds; 0 when nobody answered. */
  duration: number;
  /** "ANSWER", "IVR", "VMS", "FRAUD", "FRAUD_ROBOTCALL", "FRAUD_WANGIRI", or what else the service sends. */
  status: string;
  incoming: boolean;
  callRecording: CallRecordingInfo;
  isTransferredCall: boolean;
  transferorNumber: string;
  /** The number that the call was transferred to. */
  transfereeNumber: string;
  transferableNumber: string;
  callNote: string;
  callTagIds: string[];
  greeting: CallLogGreeting;
  /** Only for calls of a power-dialer campaign. */
  b2bCampaign?: CampaignCall;
};
