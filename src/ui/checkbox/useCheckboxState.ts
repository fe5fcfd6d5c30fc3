import { useLayoutEffect, useRef } from 'react';

type State = { checked: boolean; indeterminate: boolean };

/**
 * Gives the ref for a checkbox that shows this state. `checked` is not bound: between two changes from outside, the box
 * follows the user, also when nobody listens.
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
