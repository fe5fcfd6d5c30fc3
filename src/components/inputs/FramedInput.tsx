import { type ReactNode, use } from 'react';
import { BorderWrapperCore } from './BorderWrapperCore.tsx';
import { FieldErrorContext } from './FieldErrorContext.ts';
import { InputCore, type InputCoreProps } from './InputCore.tsx';
import { useInputState } from './useInputState.ts';

type Props = Omit<InputCoreProps, 'onFocus' | 'onBlur' | 'onMouseOver' | 'onMouseLeave' | 'className'> & {
  /** Stands in the frame, after the input. */
  children?: ReactNode;
};

/** An input in a frame that follows its state. It stands in an `InputCommonLayout`, which knows its error. */
export function FramedInput({ value, onChange, isDisabled, children, ...others }: Props) {
  const state = useInputState(value, onChange);
  const error = use(FieldErrorContext);
  return (
    <BorderWrapperCore
      hasFocus={state.hasFocus}
      hasHover={state.hasHover}
      isEmpty={state.isEmpty}
      isDisabled={isDisabled}
      hasError={error['aria-invalid']}
    >
      <InputCore
        {...others}
        {...error}
        value={value}
        onChange={state.onChangeHandler}
        isDisabled={isDisabled}
        onFocus={state.onFocus}
        onBlur={state.onBlur}
        onMouseOver={state.onMouseOver}
        onMouseLeave={state.onMouseLeave}
      />
      {children}
    </BorderWrapperCore>
  );
}
