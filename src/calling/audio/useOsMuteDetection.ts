import { useEffect, useState } from 'react';
import { setCallMuteStatus } from '#core/sip/callRecords.ts';
import { selectActiveAndWaitingCalls } from '#core/sip/selectors.ts';
import { CallMuteStatus } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import type { AppThunk } from '#core/store/types.ts';
import { useEvent } from '#core/useEvent.ts';
import { isMutedByUser } from './isMutedByUser.ts';
import { useMediaPipeline } from './MediaPipelineProvider.tsx';
import { createTrackMuteWatcher, type TrackMuteWatcher } from './trackMuteWatcher.ts';
import type { MediaPipelineManager } from './types.ts';

const reportOsMute =
  (idWebRTC: string, isMuted: boolean): AppThunk =>
  (dispatch, getState) => {
    const { dataSIPCallsByActiveAndWaiting: calls } = selectActiveAndWaitingCalls(getState());
    const call = calls.find(({ ids }) => ids.webRTC === idWebRTC);
    if (!call || isMutedByUser(call)) return;

    const isKnown = call.statuses.featureMute === CallMuteStatus.OS_MUTED;
    if (isMuted === isKnown) return;
    const propCallStatusFeatureMute = isMuted ? CallMuteStatus.OS_MUTED : CallMuteStatus.DEFAULT;
    dispatch(setCallMuteStatus({ propCallIdWebRTC: idWebRTC, propCallStatusFeatureMute }));
  };

/** Marks the calls whose microphone the system has silenced. */
export function useOsMuteDetection(): void {
  const dispatch = useAppDispatch();
  const { dataSIPCallsByActiveAndWaiting: calls } = useAppSelector(selectActiveAndWaitingCalls);
  const [watchers] = useState(() => new Map<string, TrackMuteWatcher>());

  const watch = useEvent((transactionId: string, getSourceStream: MediaPipelineManager['getSourceStream']) => {
    const stream = getSourceStream(transactionId);
    const call = calls.find(({ ids }) => ids.transaction === transactionId);
    if (!stream || !call) return;
    const watcher = watchers.get(transactionId) ?? createTrackMuteWatcher();
    watchers.set(transactionId, watcher);
    watcher.start(stream, (isMuted) => dispatch(reportOsMute(call.ids.webRTC, isMuted)));
  });
  const { getSourceStream } = useMediaPipeline({ onSourceStreamUpdated: watch });

  useEffect(() => {
    const watched = new Set(calls.filter((call) => !isMutedByUser(call)).map(({ ids }) => ids.transaction));
    for (const [transactionId, watcher] of watchers) {
      if (watched.has(transactionId)) continue;
      watcher.cleanup();
      watchers.delete(transactionId);
    }
    for (const transactionId of watched) if (!watchers.has(transactionId)) watch(transactionId, getSourceStream);
  }, [calls, watchers, getSourceStream, watch]);

  useEffect(
    () => () => {
      for (const watcher of watchers.values()) watcher.cleanup();
      watchers.clear();
    },
    [watchers],
  );
}
