import type { SipSession } from '../sip/types.ts';

export const MediaPipelineType = { DEFAULT: 'DEFAULT', NOISE_SUPPRESSION: 'NOISE_SUPPRESSION' } as const;
export type MediaPipelineType = (typeof MediaPipelineType)[keyof typeof MediaPipelineType];

/** What lies between the microphone and the call: nothing, or the filter that takes out the noise. */
export type MediaPipeline =
  | { type: typeof MediaPipelineType.DEFAULT; sourceStream: MediaStream }
  | ({ type: typeof MediaPipelineType.NOISE_SUPPRESSION } & NoiseSuppression);

export type NoiseSuppression = {
  sourceNode: MediaStreamAudioSourceNode;
  noiseSuppressorNode: AudioWorkletNode & { destroy: () => void };
  sourceStream: MediaStream;
  /** What the call sends, also after a change of the microphone. */
  processedStream: MediaStream;
};

/** The microphone side of the calls. Each call has a pipeline, found by its transaction id. */
export type MediaPipelineManager = {
  /** The stream to send, or nothing when noise suppression failed: then the captured one is to be sent. */
  createMediaPipeline: (transactionId: string, capturedStream: MediaStream) => Promise<MediaStream | undefined>;
  /** The track to send from now on, or nothing when the call has no pipeline or the change failed. */
  updateAudioSourceAndGetTrack: (transactionId: string, capturedStream: MediaStream) => MediaStreamTrack | undefined;
  /** Closes the microphone of the call. */
  cleanupPipelineById: (transactionId: string) => void;
  /** Called when the calling engine shuts down. */
  cleanupAllPipelines: () => void;
  getSourceStream: (transactionId: string) => MediaStream | undefined;
  /** Replaces the listener given before. */
  setOnSourceStreamUpdated: (listener: (transactionId: string) => void) => () => void;
};

/** How the watchers of devices reach a live call by its `ids.webRTC`. */
export type FindSession = (idWebRTC: string) => SipSession | undefined;
