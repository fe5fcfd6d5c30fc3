import { createContext, use } from 'react';

export type TabsContextValue = {
  selectedValue: string;
  setSelectedValue: (value: string) => void;
  /** Whether the panels of the other tabs are left out entirely; otherwise they are hidden and keep their state. */
  lazyMount: boolean;
  /** The buttons by the value of their tab, in the order of the arrow keys. */
  triggerRefs: ReadonlyMap<string, HTMLElement>;
  /** The first element registered for a value stays. */
  registerTriggerRef: (value: string, element: HTMLElement) => void;
  unregisterTriggerRef: (value: string) => void;
};

export const TabsContext = createContext<TabsContextValue | null>(null);

export function useTabsContext(): TabsContextValue {
  const context = use(TabsContext);
  if (!context) throw new Error('useTabsContext must be used within TabsContext.Provider');
  return context;
}
