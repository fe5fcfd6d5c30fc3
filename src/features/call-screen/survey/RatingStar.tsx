import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { testIds } from '#core/testIds.ts';
import styles from './RatingStar.module.css';

type Props = { rating: number; isFilled: boolean; isSelected: boolean; onClick: () => void };

export function RatingStar({ rating, isFilled, isSelected, onClick }: Props) {
  const { formatMessage } = useIntl();
  return (
    <button
      type="button"
      aria-pressed={isSelected}
      aria-label={formatMessage({ id: 'ModalCallQualitySurvey.GiveRating.star' }, { rating })}
      data-filled={isFilled}
      data-testid={`${testIds.modalCallQualitySurveyRatingButton}-${rating}`}
      className={styles.star}
      onClick={onClick}
    >
      <IconCommon name={isFilled ? IconName.FAVORITE : IconName.UN_FAVORITE} size={IconSize.HUGE} />
    </button>
  );
}
