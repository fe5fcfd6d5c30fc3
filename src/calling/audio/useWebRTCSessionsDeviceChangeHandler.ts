import { useEffect, useRef } from 'react';
import { hasMediaDevices } from '#core/interface/browser.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { useEvent } from '#core/useEvent.ts';
import { useMediaPipeline } from './MediaPipelineProvider.tsx';
import { PREFERRED_MICROPHONE_CHANGED_EVENT, PREFERRED_SPEAKER_CHANGED_EVENT } from './preferredDevices.ts';
import { switchMicrophone } from './switchMicrophone.ts';
import { switchSpeaker } from './switchSpeaker.ts';
import type { FindSession } from './types.ts';
import { useMediaConstraints } from './useMediaConstraints.ts';

/** Runs when a device comes or goes, and when the user prefers another one. */
function useDeviceChange(preferenceEvent: string, onChange: () => void): void {
  useEffect(() => {
    const devices = hasMediaDevices() ? navigator.mediaDevices : undefined;
    devices?.addEventListener('devicechange', onChange);
    window.addEventListener(preferenceEvent, onChange);
    return () => {
      devices?.removeEventListener('devicechange', onChange);
      window.removeEventListener(preferenceEvent, onChange);
    };
  }, [preferenceEvent, onChange]);
}

const ignoreFailure = () => {};

/** Keeps the live calls on the microphone and the speaker that the user prefers, as far as they are there. */
export function useWebRTCSessionsDeviceChangeHandler({ findSession }: { findSession: FindSession }): void {
  const dispatch = useAppDispatch();
  const { getConstraints } = useMediaConstraints();
  const mediaPipelines = useMediaPipeline();
  const latestSwitch = useRef(0);

  const onMicrophoneChange = useEvent(() => {
    latestSwitch.current += 1;
    const thisSwitch = latestSwitch.current;
    const isLatest = () => latestSwitch.current === thisSwitch;
    dispatch(switchMicrophone({ findSession, getConstraints, mediaPipelines, isLatest })).catch(ignoreFailure);
  });
  const onSpeakerChange = useEvent(() => {
    switchSpeaker().catch(ignoreFailure);
  });

  useDeviceChange(PREFERRED_MICROPHONE_CHANGED_EVENT, onMicrophoneChange);
  useDeviceChange(PREFERRED_SPEAKER_CHANGED_EVENT, onSpeakerChange);
}
