import { FormattedMessage, useIntl } from 'react-intl';
import { focusAtEnd } from '#components/inputs/focusAtEnd.ts';
import { TextareaWithCounter } from '#components/inputs/TextareaWithCounter.tsx';
import { type CallQualitySurveyData, CallQualitySurveyReasonOption } from '#core/calls/call-quality-survey/types.ts';
import { testIds } from '#core/testIds.ts';
import styles from './ModalsCallQualitySurveyGiveReason.module.css';
import { ToggleButton } from './ToggleButton.tsx';

type Props = {
  /** In the order of the service, and in its words. */
  offeredReasons: NonNullable<CallQualitySurveyData['reasons']>;
  selectedReasons: string[];
  onReasonsChange: (reasons: string[]) => void;
  customReason: string;
  onCustomReasonChange: (text: string) => void;
};

export function ModalsCallQualitySurveyGiveReason({
  offeredReasons,
  selectedReasons,
  onReasonsChange,
  customReason,
  onCustomReasonChange,
}: Props) {
  const { formatMessage } = useIntl();
  const toggle = (key: string) =>
    onReasonsChange(
      selectedReasons.includes(key) ? selectedReasons.filter((reason) => reason !== key) : [...selectedReasons, key],
    );

  return (
    <div className={styles.reasons} data-testid={testIds.modalCallQualitySurveyGiveReasonContainer}>
      <h3 className={styles.heading}>
        <FormattedMessage id="ModalCallQualitySurvey.GiveReason.heading" />
      </h3>
      <div className={styles.options}>
        {offeredReasons.map(({ key, value }) => (
          <ToggleButton key={key} isSelected={selectedReasons.includes(key)} onClick={() => toggle(key)}>
            {value}
          </ToggleButton>
        ))}
      </div>
      {selectedReasons.includes(CallQualitySurveyReasonOption.OTHER) && (
        <TextareaWithCounter
          ref={focusAtEnd}
          value={customReason}
          onChange={({ target }) => onCustomReasonChange(target.value)}
          aria-label={formatMessage({ id: 'ModalCallQualitySurvey.GiveReason.custom_reason_placeholder' })}
          placeholder={formatMessage({ id: 'ModalCallQualitySurvey.GiveReason.custom_reason_placeholder' })}
          propTestId={testIds.modalCallQualitySurveyGiveReasonTextarea}
          className={styles.details}
        />
      )}
    </div>
  );
}
