import { useEffect } from 'react';
import { isSafari } from '#core/interface/browser.ts';
import { setMicrophonePermission } from '#core/interface/browser-permissions/state.ts';
import { useScreenSize } from '#core/interface/useScreenSize.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { AppDispatch } from '#core/store/types.ts';
import { PREFERRED_MICROPHONE_CHANGED_EVENT } from '../audio/preferredDevices.ts';
import { denyMicrophone, requestMicrophonePermission } from './microphonePermission.ts';

const storePermission = (dispatch: AppDispatch, state: PermissionState) =>
  state === 'denied' ? denyMicrophone(dispatch) : dispatch(setMicrophonePermission(state));

const queryPermission = () => navigator.permissions.query({ name: 'microphone' });

async function followPermission(dispatch: AppDispatch, signal: AbortSignal): Promise<void> {
  const permission = await queryPermission();
  if (signal.aborted) return;
  let lastState = permission.state;
  const onAnswer = ({ state }: PermissionStatus) => {
    if (state === lastState || signal.aborted) return;
    lastState = state;
    storePermission(dispatch, state);
    // The live calls lost their microphone when the permission was withdrawn, and must open it again.
    if (state === 'granted') window.dispatchEvent(new Event(PREFERRED_MICROPHONE_CHANGED_EVENT));
  };
  permission.addEventListener('change', () => onAnswer(permission), { signal });
  // A change in the system's settings sends no event. The user comes back from there by focusing the window.
  window.addEventListener('focus', () => void queryPermission().then(onAnswer, () => {}), { signal });

  // Safari tells what the user has allowed only when it is asked for the microphone.
  if (permission.state !== 'denied' && isSafari()) await requestMicrophonePermission(dispatch);
  else storePermission(dispatch, permission.state);
}

/** Knows from the sign-in on whether calls may use the microphone. */
export function useMicrophonePermissionWatcher(): void {
  const dispatch = useAppDispatch();
  const { statusLogin } = useAppSelector(selectAuthenticationStatuses);
  const { isMobile } = useScreenSize();
  const isActive = statusLogin === RequestStatus.SUCCEEDED && !isMobile;

  useEffect(() => {
    if (!isActive) return;
    const watching = new AbortController();
    followPermission(dispatch, watching.signal).catch(() => dispatch(setMicrophonePermission('prompt')));
    return () => watching.abort();
  }, [isActive, dispatch]);
}
