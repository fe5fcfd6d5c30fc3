import type { ReactNode } from 'react';
import { BorderWrapperCore } from './BorderWrapperCore.tsx';
import { InputCore, type InputCoreProps } from './InputCore.tsx';
import { useInputState } from './useInputState.ts';

type Props = Omit<InputCoreProps, 'onFocus' | 'onBlur' | 'onMouseOver' | 'onMouseLeave' | 'className'> & {
  hasError: boolean;
  /** Stands in the frame, after the input. */
  children?: ReactNode;
};

/** An input in a frame that follows its state. */
export function FramedInput({ value, onChange, isDisabled, hasError, children, ...others }: Props) {
  const state = useInputState(value, onChange);
  return (
    <BorderWrapperCore
      hasFocus={state.hasFocus}
      hasHover={state.hasHover}
      isEmpty={state.isEmpty}
      isDisabled={isDisabled}
      hasError={hasError}
    >
      <InputCore
        {...others}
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
