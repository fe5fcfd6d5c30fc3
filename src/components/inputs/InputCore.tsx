import type { ComponentProps } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './InputCore.module.css';

type PassedOn =
  | 'type'
  | 'placeholder'
  | 'maxLength'
  | 'autoFocus'
  | 'autoComplete'
  | 'onBlur'
  | 'onFocus'
  | 'onMouseOver'
  | 'onMouseLeave'
  | 'className'
  | 'aria-invalid'
  | 'aria-describedby'
  | 'ref';

export type InputCoreProps = Pick<ComponentProps<'input'>, PassedOn> & {
  /** Without a value, the input keeps its own text. */
  value?: string;
  defaultValue?: string;
  isDisabled?: boolean;
  ariaLabel?: string;
  onChange?: (text: string) => void;
  propTestId?: string;
};

/** The bare input: a frame and a caption come from the components around it. */
export function InputCore({
  type = 'text',
  isDisabled = false,
  ariaLabel,
  onChange,
  className,
  propTestId = '',
  ...others
}: InputCoreProps) {
  return (
    <input
      {...others}
      {...testIdProps(propTestId)}
      type={type}
      disabled={isDisabled}
      aria-label={ariaLabel}
      onChange={(event) => onChange?.(event.target.value)}
      className={classNames(styles.input, className)}
    />
  );
}
