import { type ComponentProps, type ReactNode, useId, useLayoutEffect, useRef, useState } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Input.module.css';

export const InputBorderColor = { GREEN: 'green', RED: 'red' } as const;
export type InputBorderColor = (typeof InputBorderColor)[keyof typeof InputBorderColor];

export type InputProps = ComponentProps<'input'> & {
  errorMessage?: string;
  /** Stands under the field, after an error. */
  tip?: ReactNode;
  leftElement?: ReactNode;
  rightElement?: ReactNode;
  borderColor?: InputBorderColor;
  /** Takes the place of the field; error and tip still show. */
  customInput?: ReactNode;
};

/** A text field. Other properties, including the ref, go to the input. */
export function Input({
  className,
  errorMessage = '',
  tip,
  leftElement,
  rightElement,
  borderColor,
  customInput,
  ...others
}: InputProps) {
  const [left, leftWidth] = useElementWidth(leftElement);
  const [right, rightWidth] = useElementWidth(rightElement);
  const errorId = useId();

  return (
    <div className={styles.root}>
      {customInput ?? (
        <div className={styles.wrapper}>
          {leftElement && (
            <span ref={left} className={classNames(styles.end, styles.left)}>
              {leftElement}
            </span>
          )}
          <input
            data-testid="input"
            aria-invalid={errorMessage !== ''}
            aria-describedby={errorMessage ? errorId : undefined}
            style={{ paddingLeft: leftWidth, paddingRight: rightWidth }}
            {...others}
            className={classNames(styles.input, className, borderColor && styles[borderColor])}
          />
          {rightElement && (
            <span ref={right} className={classNames(styles.end, styles.right)}>
              {rightElement}
            </span>
          )}
        </div>
      )}
      {errorMessage && (
        <span id={errorId} data-testid="input-error" role="alert" className={styles.error}>
          {errorMessage}
        </span>
      )}
      {tip && <span className={styles.tip}>{tip}</span>}
    </div>
  );
}

/** The room that an element inside the field takes from the text; none while it is absent or has no width. */
function useElementWidth(element: ReactNode) {
  const holder = useRef<HTMLSpanElement>(null);
  const [width, setWidth] = useState<number>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: another element has another width.
  useLayoutEffect(() => {
    setWidth(holder.current?.offsetWidth || undefined);
  }, [element]);

  return [holder, width] as const;
}
