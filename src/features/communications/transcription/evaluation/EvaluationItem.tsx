/*
 * Renders the rows of an evaluation table, and the details of a row that has been opened.
 * Parameters and ratings arrive as free strings, so each is matched against a table here: known
 * ones get an icon and a translated name. `listParameters` leaves out entries without feedback or
 * a rating, and its pairs of name and parameter are what `EvaluationItem` takes.
 */
import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import type { CallEvaluationParameter, CallEvaluationResult } from '#core/calls/call-transcription/types.ts';
import { isKeyOf } from '#core/values.ts';
import { classNames } from '#ui/classNames.ts';
import {
  ClosingGlyph,
  CommunicationGlyph,
  ControlGlyph,
  DiscoveryGlyph,
  GreetingGlyph,
  ImpactGlyph,
  ImproveGlyph,
  LikeGlyph,
  NegotiationGlyph,
  ObjectionGlyph,
  QualificationGlyph,
  ValueGlyph,
} from '../glyphs.ts';
import styles from './EvaluationItem.module.css';
import { readRating } from './scores.ts';

/**
 * The keys are the names the service uses, and also the ends of the message ids. A new parameter
 * needs an entry here and a message; until then its bare name is shown.
 */
const EVALUATION_PARAMETERS = {
  callOpeningRapport: GreetingGlyph,
  discoverySituationProblemQuestions: DiscoveryGlyph,
  buyerQualification: QualificationGlyph,
  valuePropositionDelivery: ValueGlyph,
  spinImplicationNeedPayoff: ImpactGlyph,
  objectionHandling: ObjectionGlyph,
  negotiationTradeOffLanguage: NegotiationGlyph,
  callControlTimeManagement: ControlGlyph,
  commitmentNextStepSetting: ClosingGlyph,
  communicationQuality: CommunicationGlyph,
};

/**
 * Keyed by what `readRating` returns. `not_applicable` is listed without a glyph, so that the
 * lookup covers it and the badge shows text alone.
 */
const RATING_GLYPHS = {
  excellent: ValueGlyph,
  good: LikeGlyph,
  fair: ImpactGlyph,
  improvement: ImproveGlyph,
  not_applicable: undefined,
};

/** The parameters that can fill a row, in the service's order. */
export const listParameters = ({ values }: CallEvaluationResult) =>
  Object.entries(values).filter(([, { feedback, qualitativeRating }]) => feedback && qualitativeRating);

/**
 * The order of the columns has to follow that of the cells in `EvaluationItem`: name, feedback,
 * badge. The two share the `row` style but nothing else ties them together.
 */
export const EvaluationItemHeader = ({ className }: { className?: string }) => (
  <div className={classNames(styles.row, styles.header, className)}>
    {(['parameter', 'guidance', 'score'] as const).map((column) => (
      <span key={column}>
        <FormattedMessage id={`Features.CallTranscription.CallEvaluation.EvaluationItem.${column}`} />
      </span>
    ))}
  </div>
);

export const EvaluationItem = ({ name, parameter }: { name: string; parameter: CallEvaluationParameter }) => (
  <div className={styles.row}>
    <span className={styles.name}>
      <ParameterName name={name} />
    </span>
    <span className={styles.feedback}>{parameter.feedback}</span>
    <ScoreBadge qualitativeRating={parameter.qualitativeRating} />
  </div>
);

function ParameterName({ name }: { name: string }) {
  // The check also narrows the type, which allows the lookup below. An unknown name is returned as
  // it came, without icon or translation.
  if (!isKeyOf(EVALUATION_PARAMETERS, name)) return name;
  const Glyph = EVALUATION_PARAMETERS[name];
  return (
    <>
      <Glyph size="small" />
      <FormattedMessage id={`Features.CallTranscription.CallEvaluation.${name}`} />
    </>
  );
}

function ScoreBadge({ qualitativeRating }: { qualitativeRating: string }) {
  // The rating is normalised once, and the result picks the glyph, the message and, through
  // `data-rating`, the styling, so the three cannot disagree.
  const rating = readRating(qualitativeRating);
  const Glyph = RATING_GLYPHS[rating];
  return (
    <span data-rating={rating} className={classNames(styles.rated, styles.badge)}>
      {Glyph && <Glyph />}
      <FormattedMessage id={`Features.CallTranscription.CallEvaluation.EvaluationItem.${rating}`} />
    </span>
  );
}

/**
 * The keys are upper case because the confidence is converted before the lookup.
 */
const CONFIDENCE_IDS = {
  HIGH: 'Features.CallTranscription.CallEvaluation.EvaluationItem.high',
  MEDIUM: 'Features.CallTranscription.CallEvaluation.EvaluationItem.medium',
  LOW: 'Features.CallTranscription.CallEvaluation.EvaluationItem.low',
} as const;

/** What an opened row says about how its rating came about. */
export function EvaluationItemDetails({ parameter }: { parameter: CallEvaluationParameter }) {
  const { weight, score, justification, qualitativeRating } = parameter;
  // The service's spelling may vary in case: "High" becomes "HIGH" and is translated. A word
  // outside the table, such as "very high", is shown in its original spelling.
  const confidence = parameter.confidence.toUpperCase();
  // Without a justification or a confidence there are no details at all, even if weight and score
  // are known.
  if (!justification || !confidence) return null;

  // Weight and score are passed on without a truthiness test, so a 0 is printed and not dropped.
  // The outer box carries the same rating attribute as the badge, which lets both take their style
  // from it.
  return (
    <div data-rating={readRating(qualitativeRating)} className={classNames(styles.rated, styles.details)}>
      <div className={styles.figures}>
        <DetailItem label="weight">{weight}</DetailItem>
        <DetailItem label="score">{score}</DetailItem>
      </div>
      <DetailItem label="rationale">{justification}</DetailItem>
      <DetailItem label="confidence">
        {isKeyOf(CONFIDENCE_IDS, confidence) ? (
          <FormattedMessage id={CONFIDENCE_IDS[confidence]} />
        ) : (
          parameter.confidence
        )}
      </DetailItem>
    </div>
  );
}

/**
 * The label is the end of a message id, so the union holds just those that have a heading in the
 * details.
 */
type DetailProps = { label: 'weight' | 'score' | 'rationale' | 'confidence'; children: ReactNode };

const DetailItem = ({ label, children }: DetailProps) => (
  <div>
    <div className={styles.label}>
      <FormattedMessage id={`Features.CallTranscription.CallEvaluation.EvaluationItem.${label}`} />
    </div>
    {children}
  </div>
);
