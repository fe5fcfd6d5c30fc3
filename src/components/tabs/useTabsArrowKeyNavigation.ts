import type { KeyboardEvent } from 'react';
import { useTabsContext } from './TabsContext.ts';

const STEPS: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/** A key handler that chooses the tab beside the current one; past the last comes the first. */
export function useTabsArrowKeyNavigation() {
  const { selectedValue, setSelectedValue, triggerRefs } = useTabsContext();

  return (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    const values = [...triggerRefs.keys()];
    const position = values.indexOf(selectedValue);
    if (!step || position < 0) return;
    setSelectedValue(values.at((position + step) % values.length) ?? selectedValue);
    event.preventDefault();
  };
}
