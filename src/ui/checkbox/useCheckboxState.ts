import { useLayoutEffect, useRef } from 'react';

type State = { checked: boolean; indeterminate: boolean };

/**
 * Gives the ref for a checkbox that shows this state. The input is uncontrolled: between changes of `checked` it
 * follows the user's clicks, even without a change handler.
 */
export function useCheckboxState({ checked, indeterminate }: State) {
  const input = useRef<HTMLInputElement>(null);

  useLayoutEffect(() => {
    if (!input.current) return;
    input.current.checked = checked;
    input.current.indeterminate = indeterminate;
  }, [checked, indeterminate]);

  return input;
}
