import { useIntl } from 'react-intl';
import { callQualitySurveyOptions } from '#core/calls/call-quality-survey/types.ts';
import styles from './ModalsCallQualitySurveyGiveRating.module.css';
import { RatingStar } from './RatingStar.tsx';

type Props = {
  /** 1 to 5; 0 for none. */
  rating: number;
  onChange: (rating: number) => void;
};

/** A press on the star of the current rating takes the rating back. */
export function ModalsCallQualitySurveyGiveRating({ rating, onChange }: Props) {
  const { formatMessage } = useIntl();
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is hard to lay out as a row.
    <div
      role="group"
      aria-label={formatMessage({ id: 'ModalCallQualitySurvey.Header.title' })}
      className={styles.stars}
    >
      {callQualitySurveyOptions.map((option) => (
        <RatingStar
          key={option}
          rating={option}
          isFilled={option <= rating}
          isSelected={option === rating}
          onClick={() => onChange(option === rating ? 0 : option)}
        />
      ))}
    </div>
  );
}
