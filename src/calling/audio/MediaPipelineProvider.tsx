import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useAppDispatch } from '#core/store/hooks.ts';
import type { AppThunk } from '#core/store/types.ts';
import { useEvent } from '#core/useEvent.ts';
import { createMediaPipelineManager } from './mediaPipelineManager.ts';
import type { MediaPipelineManager } from './types.ts';

const MediaPipelineContext = createContext<MediaPipelineManager | null>(null);

const createManager =
  (): AppThunk<MediaPipelineManager> =>
  (_dispatch, getState, { sentryService }) =>
    createMediaPipelineManager({ getState }, sentryService);

/** Holds the microphone side of all calls. */
export function MediaPipelineProvider({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const [manager] = useState(() => dispatch(createManager()));
  useEffect(() => manager.cleanupAllPipelines, [manager]);
  return <MediaPipelineContext value={manager}>{children}</MediaPipelineContext>;
}

type Options = {
  /** After a change of the microphone, with the stream that the call now takes in. */
  onSourceStreamUpdated?: (transactionId: string, getSourceStream: MediaPipelineManager['getSourceStream']) => void;
};

export function useMediaPipeline({ onSourceStreamUpdated }: Options = {}): MediaPipelineManager {
  const manager = useContext(MediaPipelineContext);
  if (!manager) throw new Error('useMediaPipeline must be used within a MediaPipelineProvider');

  const { getSourceStream, setOnSourceStreamUpdated } = manager;
  const isListening = onSourceStreamUpdated !== undefined;
  const tellUpdate = useEvent((transactionId: string) => onSourceStreamUpdated?.(transactionId, getSourceStream));
  useEffect(
    () => (isListening ? setOnSourceStreamUpdated(tellUpdate) : undefined),
    [isListening, setOnSourceStreamUpdated, tellUpdate],
  );
  return manager;
}
