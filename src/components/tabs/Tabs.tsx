import { type ReactNode, useMemo, useState } from 'react';
import { TabsContext } from './TabsContext.ts';
import { TabsList } from './TabsList.tsx';
import { TabsPanel } from './TabsPanel.tsx';
import { TabsTrigger } from './TabsTrigger.tsx';

type Props = {
  /** The tab shown first. */
  defaultValue: string;
  /** Mounts a panel each time its tab is chosen; otherwise all panels live side by side and keep their state. */
  lazyMount?: boolean;
  children: ReactNode;
};

export function Tabs({ defaultValue, lazyMount = false, children }: Props) {
  const [selectedValue, setSelectedValue] = useState(defaultValue);
  const [registry] = useState(createTriggerRegistry);
  const context = useMemo(
    () => ({ selectedValue, setSelectedValue, lazyMount, ...registry }),
    [selectedValue, lazyMount, registry],
  );
  return <TabsContext value={context}>{children}</TabsContext>;
}
Tabs.List = TabsList;
Tabs.Trigger = TabsTrigger;
Tabs.Panel = TabsPanel;

function createTriggerRegistry() {
  const triggerRefs = new Map<string, HTMLElement>();
  return {
    triggerRefs,
    registerTriggerRef: (value: string, element: HTMLElement) => {
      if (!triggerRefs.has(value)) triggerRefs.set(value, element);
    },
    unregisterTriggerRef: (value: string) => {
      triggerRefs.delete(value);
    },
  };
}
