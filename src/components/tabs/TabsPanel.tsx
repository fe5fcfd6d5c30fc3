import type { ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import { useTabsContext } from './TabsContext.ts';
import styles from './TabsPanel.module.css';
import { useTabsArrowKeyNavigation } from './useTabsArrowKeyNavigation.ts';

type Props = {
  children: ReactNode;
  /** The value of the trigger that shows this panel. */
  value: string;
  className?: string;
  /** For panels whose content has no use for the left and right arrow keys. */
  navigateOnArrowKeys?: boolean;
};

export function TabsPanel({ children, value, className, navigateOnArrowKeys = false }: Props) {
  const { selectedValue, lazyMount } = useTabsContext();
  const onKeyDown = useTabsArrowKeyNavigation();
  const isSelected = value === selectedValue;
  if (!isSelected && lazyMount) return null;
  return (
    <div
      role="tabpanel"
      id={`tab-panel-${value}`}
      aria-labelledby={`tab-trigger-${value}`}
      hidden={!isSelected}
      onKeyDown={navigateOnArrowKeys ? onKeyDown : undefined}
      className={classNames(styles.panel, className)}
    >
      {children}
    </div>
  );
}
