import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '#core/store/store.ts';

export const applicationStore = createAppStore();

export function StoreProvider({ children }: { children: ReactNode }) {
  return <Provider store={applicationStore}>{children}</Provider>;
}
