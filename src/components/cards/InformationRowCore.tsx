import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import styles from './InformationRowCore.module.css';

type Props = {
  label: ReactNode;
  value?: ReactNode;
  /** The colour of the value. */
  color?: string;
  className?: string;
};

export function InformationRowCore({ label, value, color, className }: Props) {
  return (
    <div className={classNames(styles.row, className)}>
      <span className={styles.label}>{label}</span>
      <span className={classNames(styles.value, !value && styles.empty)} style={{ color }}>
        {value || <FormattedMessage id="InfoRow.ContactsInfo.empty" />}
      </span>
    </div>
  );
}
