import { setupListeners } from '@reduxjs/toolkit/query';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '#core/store/store.ts';

export const applicationStore = createAppStore();
// Lets the request cache know when the network is back.
setupListeners(applicationStore.dispatch);

export function StoreProvider({ children }: { children: ReactNode }) {
  return <Provider store={applicationStore}>{children}</Provider>;
}
