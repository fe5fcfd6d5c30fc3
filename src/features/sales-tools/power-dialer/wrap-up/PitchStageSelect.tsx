/*
 * Offers the stages of the sales pitch as a single choice, in the order of their constant list.
 * The current stage and its change handler belong to the parent and go unchanged to the labelled
 * select.
 */
import { useIntl } from 'react-intl';
import { SALES_PITCH_STAGE_LABELS, SALES_PITCH_STAGES } from '#core/power-dialer/outcomes.ts';
import type { SalesPitchStage } from '#core/power-dialer/types.ts';
import { Select } from '#ui/select/Select.tsx';
import { LabelledSelect } from './LabelledSelect.tsx';

/**
 * The trigger carries this id as it is, and each item adds its stage after a hyphen.
 */
const TEST_ID = 'power-dialer-wrap-up-pitch-stage';

type Props = { value: SalesPitchStage | null; onChange: (stage: SalesPitchStage) => void };

export function PitchStageSelect(props: Props) {
  const { formatMessage } = useIntl();
  return (
    <LabelledSelect {...props} labelId="Features.PowerDialer.WrapUp.label_pitch_stage" testId={TEST_ID}>
      {SALES_PITCH_STAGES.map((stage) => (
        <Select.Item key={stage} id={stage} data-testid={`${TEST_ID}-${stage}`}>
          {formatMessage({ id: SALES_PITCH_STAGE_LABELS[stage] })}
        </Select.Item>
      ))}
    </LabelledSelect>
  );
}
