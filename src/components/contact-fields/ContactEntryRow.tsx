import type { ReactNode } from 'react';
import { ButtonRoundFlat } from '../buttons/ButtonRoundFlat.tsx';
import { InputCommonLayout } from '../inputs/InputCommonLayout.tsx';
import styles from './ContactEntryRow.module.css';

type Props = {
  /** The field. */
  children: ReactNode;
  typeDropdown: ReactNode;
  label?: string;
  error?: string;
  /** Without it, the row cannot be removed. */
  onRemove?: () => void;
  removeLabel: string;
  className?: string;
};

/** One phone number or e-mail address of a contact, with its type. */
export function ContactEntryRow({ children, typeDropdown, onRemove, removeLabel, ...layoutProps }: Props) {
  return (
    <InputCommonLayout {...layoutProps} isWrappedByDiv>
      <div className={styles.row}>
        <div className={styles.field}>{children}</div>
        <div className={styles.type}>{typeDropdown}</div>
        {onRemove && <ButtonRoundFlat aria-label={removeLabel} onClick={onRemove} />}
      </div>
    </InputCommonLayout>
  );
}
