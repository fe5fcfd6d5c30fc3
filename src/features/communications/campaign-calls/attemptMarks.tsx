import replay from '@material-design-icons/svg/round/replay.svg?raw';
import { FormattedMessage } from 'react-intl';
import { SALES_PITCH_STAGE_ICONS } from '#components/campaign-icons/campaignIcons.ts';
import { CALL_OUTCOME_COLOR_SCHEMES, CALL_OUTCOME_LABELS } from '#core/power-dialer/outcomes.ts';
import type { CallOutcome, SalesPitchStage } from '#core/power-dialer/types.ts';
import { Badge } from '#ui/badge/Badge.tsx';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import styles from './attemptMarks.module.css';

export const AttemptGlyph = createGlyph(replay);

export const OutcomeBadge = ({ outcome }: { outcome: CallOutcome }) => (
  <Badge variant="ghost" size="large" colorScheme={CALL_OUTCOME_COLOR_SCHEMES[outcome]}>
    <FormattedMessage id={CALL_OUTCOME_LABELS[outcome]} />
  </Badge>
);

export function SalesPitchIcon({ stage }: { stage: SalesPitchStage }) {
  const Icon = SALES_PITCH_STAGE_ICONS[stage];
  return <Icon size="medium" className={styles[stage]} />;
}
