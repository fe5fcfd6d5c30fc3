import { useState } from 'react';

/** What the frame of a field must know of its input, and the handlers that the input needs for it. */
export function useInputState(value = '', onChange?: (text: string) => void) {
  const [hasFocus, setHasFocus] = useState(false);
  const [hasHover, setHasHover] = useState(false);
  const [isEmpty, setIsEmpty] = useState(value === '');

  return {
    value,
    hasFocus,
    hasHover,
    isEmpty,
    onChangeHandler: (text: string) => {
      setIsEmpty(text === '');
      onChange?.(text);
    },
    onFocus: () => setHasFocus(true),
    onBlur: () => setHasFocus(false),
    onMouseOver: () => setHasHover(true),
    onMouseLeave: () => setHasHover(false),
  };
}
