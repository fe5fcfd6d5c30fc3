import { useEffect, useEffectEvent } from 'react';

type Options = {
  referenceElement: HTMLElement | null;
  isDisabled: boolean;
  onFocusLeave: (event: FocusEvent) => void;
};

/**
 * Calls back when the focus moves from inside the element to another element. It ignores a blur without a new target,
 * as after a press on the background or a switch of windows.
 */
export function useFocusLeave({ referenceElement, isDisabled, onFocusLeave }: Options): void {
  const onFocusOut = useEffectEvent((event: FocusEvent) => {
    const receiver = event.relatedTarget;
    if (receiver instanceof Node && !referenceElement?.contains(receiver)) onFocusLeave(event);
  });

  useEffect(() => {
    if (!referenceElement || isDisabled) return;
    const listener = (event: FocusEvent) => onFocusOut(event);
    referenceElement.addEventListener('focusout', listener);
    return () => referenceElement.removeEventListener('focusout', listener);
  }, [referenceElement, isDisabled]);
}
