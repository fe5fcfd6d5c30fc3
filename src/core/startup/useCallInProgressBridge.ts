import { useEffect } from 'react';
import { selectIsCallInProgress } from '../sip/selectors.ts';
import { useAppSelector } from '../store/hooks.ts';

/** Lets the desktop keep the machine awake during a call. */
export function useCallInProgressBridge(): void {
  const isCallInProgress = useAppSelector(selectIsCallInProgress);
  useEffect(() => globalThis.desktopBridge?.setCallInProgress(isCallInProgress), [isCallInProgress]);
  useEffect(() => () => globalThis.desktopBridge?.setCallInProgress(false), []);
}
