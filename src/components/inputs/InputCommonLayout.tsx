import { type ReactNode, use, useId } from 'react';
import { classNames } from '#ui/classNames.ts';
import { FieldErrorContext } from './FieldErrorContext.ts';
import styles from './InputCommonLayout.module.css';
import { useCalmError } from './useCalmError.ts';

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
  const { shownError, handlers } = useCalmError(error);
  const hasError = shownError !== '';
  const hasMessage = hint !== '' || (hasError && !isErrorMessageHidden);
  const messageId = useId();
  // Two fields can share one message: that of the layout around theirs.
  const { 'aria-describedby': outerMessageId } = use(FieldErrorContext);
  return (
    <div {...handlers} className={classNames(styles.layout, hasError && styles.hasError, className)}>
      <Wrapper className={styles.field}>
        {label && <span className={styles.caption}>{label}</span>}
        <FieldErrorContext
          value={{
            'aria-invalid': hasError,
            'aria-describedby': hasError ? (hasMessage ? messageId : outerMessageId) : undefined,
          }}
        >
          {children}
        </FieldErrorContext>
      </Wrapper>
      {hasMessage && (
        <div id={messageId} className={styles.message} role={hasError ? 'alert' : undefined}>
          {shownError || hint}
        </div>
      )}
    </div>
  );
}
