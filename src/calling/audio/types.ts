import type { SipSession } from '../sip/types.ts';

/** The microphone side of the calls. Each call has a pipeline, found by its transaction id. */
export type MediaPipelineManager = {
  /** The stream to send, or nothing when noise suppression failed: then the captured one is to be sent. */
  createMediaPipeline: (transactionId: string, capturedStream: MediaStream) => Promise<MediaStream | undefined>;
  /** The track to send from now on, or nothing when the call has no pipeline or the change failed. */
  updateAudioSourceAndGetTrack: (transactionId: string, capturedStream: MediaStream) => MediaStreamTrack | undefined;
  cleanupPipelineById: (transactionId: string) => void;
  getSourceStream: (transactionId: string) => MediaStream | undefined;
  setOnSourceStreamUpdated: (listener: (transactionId: string) => void) => () => void;
};

/** How the watchers of devices reach a live call by its `ids.webRTC`. */
export type FindSession = (idWebRTC: string) => SipSession | undefined;
