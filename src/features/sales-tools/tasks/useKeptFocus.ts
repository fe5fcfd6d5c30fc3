import { type FocusEvent, useEffect, useRef } from 'react';
import { isFocusResting } from '#ui/lostFocus.ts';
import { isFocusLost } from '#ui/popover/elements.ts';

/**
 * Every reload replaces the table, and with it the control that had the focus. Afterwards the focus goes back to the
 * control with the same test id, or to the list if that is gone. Spread the result on the element around the list.
 */
export function useKeptFocus(isAway: boolean) {
  const ref = useRef<HTMLDivElement>(null);
  const lastTestId = useRef<string>(undefined);

  useEffect(() => {
    if (isAway || lastTestId.current === undefined || !isFocusLost()) return;
    const control = ref.current?.querySelector<HTMLElement>(
      `[data-testid="${CSS.escape(lastTestId.current)}"]:enabled`,
    );
    (control ?? ref.current)?.focus();
  }, [isAway]);

  const onFocus = ({ currentTarget, target }: FocusEvent<HTMLElement>) => {
    // The items of a row's menu stand in a portal; their trigger had the focus before them.
    if (currentTarget.contains(target) && !isFocusResting()) lastTestId.current = target.dataset.testid ?? '';
  };
  return { ref, tabIndex: -1, onFocus };
}
