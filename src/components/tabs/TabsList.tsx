import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { classNames } from '#ui/classNames.ts';
import { useTabsContext } from './TabsContext.ts';
import styles from './TabsList.module.css';
import { useTabsArrowKeyNavigation } from './useTabsArrowKeyNavigation.ts';

type Props = {
  /** The triggers, and what else stands in their row. */
  children: ReactNode;
  className?: string;
  ariaLabel?: string;
  /** When false, the first tab leaves the focus where it is, for instance in the list that opened the tabs. */
  autoFocus?: boolean;
};

export function TabsList({ children, className, ariaLabel, autoFocus = true }: Props) {
  const { selectedValue, triggerRefs } = useTabsContext();
  const [underline, setUnderline] = useState<{ left: number; width: number }>();
  const onKeyDown = useTabsArrowKeyNavigation();
  const focusedValue = useRef(autoFocus ? undefined : selectedValue);

  // Before the effects of the panels, so that a field in one of them can take the focus over.
  useLayoutEffect(() => {
    if (focusedValue.current !== selectedValue) triggerRefs.get(selectedValue)?.focus({ preventScroll: true });
    focusedValue.current = selectedValue;
  }, [triggerRefs, selectedValue]);

  useLayoutEffect(() => {
    const placeUnderline = () => {
      const trigger = triggerRefs.get(selectedValue);
      if (trigger) setUnderline({ left: trigger.offsetLeft, width: trigger.offsetWidth });
    };
    placeUnderline();
    // The labels change their width with the language, and when their font has loaded.
    const observer = new ResizeObserver(placeUnderline);
    for (const trigger of triggerRefs.values()) observer.observe(trigger);
    window.addEventListener('resize', placeUnderline);
    return () => {
      observer.disconnect();
      window.removeEventListener('resize', placeUnderline);
    };
  }, [triggerRefs, selectedValue]);

  return (
    <div role="tablist" aria-label={ariaLabel} onKeyDown={onKeyDown} className={classNames(styles.list, className)}>
      {children}
      {underline && <span className={styles.underline} style={underline} />}
    </div>
  );
}
