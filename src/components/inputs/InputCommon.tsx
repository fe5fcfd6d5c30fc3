/*
 * Joins a framed input to the layout that draws its caption, hint and error. The layout's props
 * are named one by one, and the remaining ones go to the input.
 */
import { FramedInput } from './FramedInput.tsx';
import { InputCommonLayout, type InputCommonLayoutProps } from './InputCommonLayout.tsx';
import type { InputCoreProps } from './InputCore.tsx';

type InputProps = Pick<
  InputCoreProps,
  | 'value'
  | 'onChange'
  | 'placeholder'
  | 'isDisabled'
  | 'propTestId'
  | 'type'
  | 'autoComplete'
  | 'autoFocus'
  | 'ariaLabel'
  | 'ref'
>;
/**
 * With a single input inside, the wrapper stays a label, and a press on the caption focuses the
 * field.
 */
type Props = InputProps & Omit<InputCommonLayoutProps, 'children' | 'isWrappedByDiv'>;

/** A text field with its caption. */
export function InputCommon({ label, hint, error, isErrorMessageHidden, className, ...inputProps }: Props) {
  return (
    <InputCommonLayout
      label={label}
      hint={hint}
      error={error}
      isErrorMessageHidden={isErrorMessageHidden}
      className={className}
    >
      <FramedInput {...inputProps} />
    </InputCommonLayout>
  );
}
