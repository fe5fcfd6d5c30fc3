import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { classNames } from '#ui/classNames.ts';
import { ErrorGlyph } from './glyphs.ts';
import styles from './StatusBadge.module.css';

export type QualityAssessmentStatus = 'pass' | 'warning' | 'error' | 'info';

const SUMMARIES = {
  pass: {
    id: 'Feature.QualityAssessment.Status.summary_passed',
    icon: <IconCommon name={IconName.CHECK_CIRCLE_FILLED} />,
  },
  warning: { id: 'Feature.QualityAssessment.Status.summary_warnings', icon: <IconCommon name={IconName.WARNING} /> },
  error: { id: 'Feature.QualityAssessment.Status.summary_errors', icon: <ErrorGlyph /> },
} as const;

type Props = { status: QualityAssessmentStatus; passed?: { amount: number; total: number } };

/** Names the outcome of one check or, with `passed`, how many checks of a section have passed. */
export const StatusBadge = ({ status, passed }: Props) => (
  <span className={classNames(styles.badge, styles[status])}>
    <FormattedMessage
      id={
        passed ? 'Feature.QualityAssessment.Status.section_passed' : `Feature.QualityAssessment.Status.item_${status}`
      }
      values={passed}
    />
  </span>
);

/** Counts the checks of the whole report that had one outcome. */
export const SummaryBadge = ({ status, amount }: { status: keyof typeof SUMMARIES; amount: number }) => (
  <span className={classNames(styles.badge, styles[status])}>
    {SUMMARIES[status].icon}
    <FormattedMessage id={SUMMARIES[status].id} values={{ amount }} />
  </span>
);
