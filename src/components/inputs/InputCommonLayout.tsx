import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './InputCommonLayout.module.css';

export type InputCommonLayoutProps = {
  children?: ReactNode;
  label?: string;
  /** Stands under the field until there is an error. */
  hint?: string;
  error?: string;
  isErrorMessageHidden?: boolean;
  /** For several controls under one caption: a press on it then goes to none of them. */
  isWrappedByDiv?: boolean;
  className?: string;
};

/** A field between its caption and its hint or error. */
export function InputCommonLayout({
  children,
  label = '',
  hint = '',
  error = '',
  isErrorMessageHidden = false,
  isWrappedByDiv = false,
  className,
}: InputCommonLayoutProps) {
  const Wrapper = isWrappedByDiv ? 'div' : 'label';
  const hasMessage = hint !== '' || (error !== '' && !isErrorMessageHidden);
  return (
    <div className={classNames(styles.layout, error && styles.hasError, className)}>
      <Wrapper className={styles.field}>
        {label && <span className={styles.caption}>{label}</span>}
        {children}
      </Wrapper>
      {hasMessage && (
        <div className={styles.message} role={error ? 'alert' : undefined}>
          {error || hint}
        </div>
      )}
    </div>
  );
}
