import { type FocusEvent, useEffect, useRef } from 'react';
import { isFocusLost } from '#ui/lostFocus.ts';

/**
 * Every reload replaces the table, and with it the control that had the focus. Afterwards the control with the same test
 * id gets it. Spread the result on the element around the list.
 */
export function useKeptFocus(isAway: boolean) {
  const ref = useRef<HTMLDivElement>(null);
  const lastTestId = useRef<string>(undefined);

  useEffect(() => {
    if (isAway || lastTestId.current === undefined || !isFocusLost()) return;
    const selector = `[data-testid="${CSS.escape(lastTestId.current)}"]:enabled`;
    ref.current?.querySelector<HTMLElement>(selector)?.focus({ preventScroll: true });
  }, [isAway]);

  const onFocus = ({ currentTarget, target }: FocusEvent<HTMLElement>) => {
    // The items of a row's menu stand in a portal; their trigger had the focus before them.
    if (currentTarget.contains(target) && !isFocusLost()) lastTestId.current = target.dataset.testid;
  };
  return { ref, onFocus };
}
