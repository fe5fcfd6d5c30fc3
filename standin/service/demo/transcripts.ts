/*
 * Builds demo data for recorded calls: the spoken lines, a summary, tasks and, for some calls, an
 * evaluation. `createTranscripts` keeps the call logs whose transcription is ready and numbers
 * them from 0 after that filter, so a skipped log uses up no number. That number is the seed which
 * picks one of the fixed conversations, so the same logs in the same order give equal content on
 * each run. The two allowances at the end are separate from this path and stand for an account
 * with ample time left and one that is nearly out.
 */
import type {
  CallEvaluationResult,
  CallRecordingTranscription,
  CallTranscriptionAnswer,
  DiarizationSegment,
} from '#core/calls/call-transcription/types.ts';
import type { CallLog } from '#core/calls/types.ts';

/**
 * `speakers` is needed only where the voices do not simply take turns, as in the call with a third
 * person. It runs parallel to `lines`, so a line added in the middle needs its speaker at the same
 * place.
 */
const CONVERSATIONS: { summary: string; actions: string[]; lines: string[]; speakers?: number[] }[] = [
  {
    summary:
      'La cliente souhaite remplacer l’escalier du premier étage. Elle hésite entre le chêne et le frêne, et attend un devis avec la pose.',
    actions: ['Envoyer le devis pour les deux essences de bois', 'Réserver une journée de pose au mois prochain'],
    lines: [
      'Atelier Quatrevent, bonjour.',
      'Bonjour, je vous appelle pour l’escalier dont nous avions parlé.',
      'Oui, tout à fait. Vous aviez choisi le chêne, il me semble ?',
      'Justement, j’hésite encore avec le frêne. C’est plus clair, non ?',
      'Plus clair, et un peu moins cher. Je peux chiffrer les deux.',
      'Parfait. Et la pose serait comprise ?',
      'Oui, deux jours sur place. Vous aurez le devis demain matin.',
      'Très bien, merci beaucoup. Bonne journée !',
    ],
  },
  {
    summary:
      'The caller wants six sash windows for a school. They have to be in place before the next term, and the budget is fixed.',
    actions: ['Send drawings of the sash windows', 'Ask the glazier for his earliest date', 'Call back on Thursday'],
    lines: [
      'Quatrevent workshop, good morning.',
      'Good morning. It is about the windows on the ground floor of the school.',
      'Six of them, if I remember well. Have you settled on the glass?',
      'We have. But they must be in before the new term, and not a penny over budget.',
      'That is tight. Our glazier is here with me.',
      'I can cut the panes within a fortnight, if the sizes are final.',
      'Could you call me back by Thursday?',
      'I will, and you get the drawings this afternoon.',
    ],
    speakers: [1, 2, 1, 2, 1, 3, 2, 1],
  },
];

/**
 * Cuts the time of day out of an ISO date in UTC: 63 seconds become 1970-01-01T00:01:03.000Z, and
 * characters 11 to 18 give "00:01:03". It starts again from zero after 24 hours.
 */
const toTimestamp = (seconds: number) => new Date(seconds * 1000).toISOString().slice(11, 19);

function createTranscription(seed: number): CallRecordingTranscription {
  // The remainder lets any number of calls share the conversations: with two of them, seeds 0, 2
  // and 4 give the first. `speakers` has no default, because its absence selects the taking of
  // turns below.
  const { summary = '', actions = [], lines = [], speakers } = CONVERSATIONS[seed % CONVERSATIONS.length] ?? {};
  return {
    summarization: { value: summary },
    actionItems: { items: actions.map((action, index) => ({ id: `action-${index + 1}`, action, done: index === 1 })) },
    diarization: lines.map(
      (text, index): DiarizationSegment => ({
        id: `segment-${index + 1}`,
        speakerIndex: speakers?.[index] ?? (index % 2) + 1,
        startTime: toTimestamp(index * 9),
        text,
      }),
    ),
    version: 1,
  };
}

/**
 * These become the keys of the evaluation's `values`, so each name may stand here only once; a
 * second entry would replace the first.
 */
const PARAMETERS = [
  'callOpeningRapport',
  'discoverySituationProblemQuestions',
  'buyerQualification',
  'valuePropositionDelivery',
  'spinImplicationNeedPayoff',
  'objectionHandling',
  'negotiationTradeOffLanguage',
  'callControlTimeManagement',
  'commitmentNextStepSetting',
  'communicationQuality',
];
const RATINGS = [
  { qualitativeRating: 'EXCELLENT', score: 5, confidence: 'HIGH', feedback: 'Keep opening your calls like this.' },
  { qualitativeRating: 'GOOD', score: 4, confidence: 'HIGH', feedback: 'Ask one more open question.' },
  { qualitativeRating: 'FAIR', score: 3, confidence: 'MEDIUM', feedback: 'Name what waiting would cost the customer.' },
  { qualitativeRating: 'IMPROVEMENT', score: 2, confidence: 'LOW', feedback: 'Answer the objection before the price.' },
];

export const createEvaluation = (): CallEvaluationResult => ({
  totalScore: 3.7,
  summarization: 'A friendly call with a clear next step. The budget came up late.',
  values: Object.fromEntries(
    PARAMETERS.flatMap((parameter, index) => {
      // Steps of 3 through 4 ratings give the places 0, 3, 2, 1 and then 0 again, so neighbouring
      // parameters differ and every rating occurs. Steps of 2 would reach only two of them.
      const rating = RATINGS[(index * 3) % RATINGS.length];
      const justification = 'The agent greeted the customer by name and summed up what was agreed.';
      // The remainder is always a valid place, so the empty list only satisfies the type check;
      // `flatMap` would drop such a parameter.
      return rating ? [[parameter, { ...rating, weight: 10, justification }]] : [];
    }),
  ),
});

/** All that the service has made of a recording. */
export interface Transcript {
  transcription: CallRecordingTranscription;
  /** The transcription before any edit. */
  source: CallRecordingTranscription;
  /**
   * Left out by `createTranscript`, so a fresh transcript has no rating.
   */
  rating?: CallTranscriptionAnswer['rating'];
  /**
   * Set only for a call whose `evaluationStatus` is READY.
   */
  evaluation?: CallEvaluationResult;
}

/**
 * Builds the transcription twice on purpose. With one shared object, an edit made in place to
 * `transcription` would change `source` too.
 */
export const createTranscript = (seed: number): Transcript => ({
  transcription: createTranscription(seed),
  source: createTranscription(seed),
});

/** By call log. */
export const createTranscripts = (callLogs: CallLog[]): Record<string, Transcript> =>
  Object.fromEntries(
    callLogs
      .filter(({ callRecording }) => callRecording.transcriptionStatus === 'READY')
      .map(({ id, callRecording }, index) => [
        id,
        {
          ...createTranscript(index),
          ...(callRecording.evaluationStatus === 'READY' && { evaluation: createEvaluation() }),
        },
      ]),
  );

/** The month's transcription time, in seconds. No demo ever reaches a thousand hours. */
export const createUnlimitedAllowance = () => ({ spentBalance: 5400, fullBalance: 3_600_000 });

/** One more call of four minutes uses it up. */
export const createNearlyUsedAllowance = () => ({ spentBalance: 3420, fullBalance: 3600 });
