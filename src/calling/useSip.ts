/*
 * Ties the life of the calling engine to a React component. An effect starts the engine and keeps
 * it in a ref, through which the device change handler finds the session of a call.
 */
import { useCallback, useEffect, useRef } from 'react';
import { useCallCapabilitiesLoader } from '#core/sip/capabilities.ts';
import { useAppStore } from '#core/store/hooks.ts';
import { useMediaPipeline } from './audio/MediaPipelineProvider.tsx';
import type { FindSession } from './audio/types.ts';
import { useMediaConstraints } from './audio/useMediaConstraints.ts';
import { useOsMuteDetection } from './audio/useOsMuteDetection.ts';
import { usePauseForCalls } from './audio/usePauseForCalls.ts';
import { useWebRTCSessionsDeviceChangeHandler } from './audio/useWebRTCSessionsDeviceChangeHandler.ts';
import { useIceMode } from './iceMode.ts';
import { useWebRTCCallQuality } from './quality/useWebRTCCallQuality.ts';
import { startCalling } from './startCalling.ts';

/** Lets the user call and be called for as long as it is mounted. To be used once, inside a `MediaPipelineProvider`. */
export function useSip(): void {
  const store = useAppStore();
  const mediaPipelines = useMediaPipeline();
  const { getConstraints } = useMediaConstraints();
  const quality = useWebRTCCallQuality();
  const calling = useRef<ReturnType<typeof startCalling>>(null);

  // A change of any dependency stops the engine, which ends all calls, and starts a new one. These
  // values should therefore keep their identity between renders.
  useEffect(() => {
    const started = startCalling(store, { mediaPipelines, getConstraints, quality });
    calling.current = started;
    return started.stop;
  }, [store, mediaPipelines, getConstraints, quality]);

  // Reads the ref when called, so the function stays the same across restarts and gives undefined
  // before the first start.
  const findSession: FindSession = useCallback((idWebRTC) => calling.current?.findSession(idWebRTC), []);
  useWebRTCSessionsDeviceChangeHandler({ findSession });
  useOsMuteDetection();
  usePauseForCalls();
  useIceMode();
  useCallCapabilitiesLoader();
}
