/** The reasons that the service offers today; it may send others. */
export const CallQualitySurveyReasonOption = {
  DISTORTED_SPEECH: 'distorted-speech',
  ONEWAY_AUDIO: 'one-way-audio',
  ECHO: 'echo',
  BACKGROUND_NOISE: 'call-drop',
  OTHER: 'other',
} as const;
export type CallQualitySurveyReasonOption =
  (typeof CallQualitySurveyReasonOption)[keyof typeof CallQualitySurveyReasonOption];

export type CallQualitySurveyData = {
  /** The call that the survey is about. */
  transactionId?: string;
  /** What may have been wrong: the key to send back, and the text to show. */
  reasons?: { key: string; value: string }[];
};

export type CallQualitySurveyAnswer = {
  transactionId: string;
  /** 1 to 5. */
  rating: number;
  /** Keys of the chosen reasons; absent when none is chosen. */
  reasons?: string[];
  otherReason?: string;
};

/** The ratings to choose from, in stars. */
export const callQualitySurveyOptions = [1, 2, 3, 4, 5] as const;
