import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { useTabsContext } from './TabsContext.ts';
import styles from './TabsTrigger.module.css';

type Props = {
  children: ReactNode;
  /** Names the tab, and the panel that it shows. */
  value: string;
  className?: string;
  testId?: string;
};

export function TabsTrigger({ children, value, className, testId = '' }: Props) {
  const { selectedValue, setSelectedValue, registerTriggerRef, unregisterTriggerRef } = useTabsContext();
  const button = useRef<HTMLButtonElement>(null);
  const isSelected = value === selectedValue;

  useLayoutEffect(() => {
    if (button.current) registerTriggerRef(value, button.current);
    return () => unregisterTriggerRef(value);
  }, [value, registerTriggerRef, unregisterTriggerRef]);

  return (
    <button
      {...testIdProps(testId)}
      ref={button}
      type="button"
      role="tab"
      id={`tab-trigger-${value}`}
      aria-selected={isSelected}
      aria-controls={`tab-panel-${value}`}
      tabIndex={isSelected ? 0 : -1}
      onClick={() => setSelectedValue(value)}
      className={classNames(styles.trigger, className)}
    >
      {children}
    </button>
  );
}
