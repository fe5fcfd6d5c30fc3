import type { ReactNode } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import type { MessageId } from '#core/intl.ts';
import { classNames } from '#ui/classNames.ts';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { ChangeRenewalPeriodButton } from '../ChangeRenewalPeriodButton.tsx';
import styles from './PaymentSummaryItem.module.css';

type Props = {
  labelId: MessageId;
  value: ReactNode;
  isLoading?: boolean;
  /** Shows the value in green. */
  isSaving?: boolean;
  isBigText?: boolean;
  tooltip?: ReactNode;
  /** With it, the row has the button that changes the renewal period. */
  onClickAction?: () => void;
};

export function PaymentSummaryItem({ labelId, value, isLoading, isSaving, isBigText, tooltip, onClickAction }: Props) {
  const { formatMessage } = useIntl();
  return (
    <dl className={classNames(styles.row, isBigText && styles.big)}>
      <dt className={styles.label}>
        <FormattedMessage id={labelId} />
      </dt>
      {isLoading ? (
        <dd className={styles.value}>
          <LoadingSkeleton className={styles.skeleton} />
        </dd>
      ) : (
        <dd className={classNames(styles.value, isSaving && styles.saving)}>
          <span>{value}</span>
          {onClickAction && <ChangeRenewalPeriodButton onClick={onClickAction} />}
          {tooltip && (
            <Tooltip content={tooltip} placement="left" gutter={8} width={294} usePortal>
              <button
                type="button"
                className={styles.hint}
                aria-label={formatMessage({ id: 'Purchase.Summary.button_details' })}
              >
                <glyphs.INFO_OUTLINED />
              </button>
            </Tooltip>
          )}
        </dd>
      )}
    </dl>
  );
}
