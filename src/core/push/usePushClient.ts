import { useEffect } from 'react';
import { useAppStore } from '../store/hooks.ts';
import { PushClient } from './PushClient.ts';

/** Call this hook once, at the root of the program. */
export function usePushClient(): void {
  const store = useAppStore();
  useEffect(() => new PushClient(store).start(), [store]);
}
