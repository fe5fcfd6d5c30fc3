import { isErrorWithMessage } from '#core/http/errors.ts';
import { isAudioWorkletSupported } from '#core/interface/browser.ts';
import { selectIsNoiseSuppressionEnabled } from '#core/sip/selectors.ts';
import { SipCallCase } from '#core/sip/telemetryCases.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { AppBreadcrumb } from '#services/sentry/breadcrumbs.ts';
import type { SentryService } from '#services/sentry/sentryService.ts';
import {
  changeSource,
  NOISE_SUPPRESSOR_SAMPLE_RATE,
  startNoiseSuppression,
  stopNoiseSuppression,
} from './noiseSuppression.ts';
import { type MediaPipeline, type MediaPipelineManager, MediaPipelineType } from './types.ts';

const MODULE_NOT_LOADED = /failed to fetch|chunk load failed|loading chunk \d+ failed/i;

const getMessage = (error: unknown) => (isErrorWithMessage(error) ? error.message : String(error));

const stopTracks = (tracks: MediaStreamTrack[]) => {
  for (const track of tracks) track.stop();
};

export function createMediaPipelineManager(
  store: { getState: () => RootState },
  sentryService: SentryService,
): MediaPipelineManager {
  const pipelines = new Map<string, MediaPipeline>();
  let audioContext: AudioContext | undefined;
  let pipelinesInMaking = 0;
  let onSourceStreamUpdated: ((transactionId: string) => void) | undefined;

  const captureException = (title: string, error: unknown) =>
    sentryService.captureException({
      scope: { scopeKey: SipCallCase.SIP_NOISE_SUPPRESSION, scopeValue: title },
      error: new Error(`${title} "${getMessage(error)}"`),
    });

  const reportFailedStart = (error: unknown) => {
    const message = getMessage(error);
    if (!MODULE_NOT_LOADED.test(message)) {
      captureException('NOISE SUPPRESSION FAILED!', error);
      return;
    }
    sentryService.addBreadcrumb({
      message: AppBreadcrumb.NOISE_SUPPRESSION_FAILED,
      level: 'error',
      category: 'noise-suppression',
      data: { error: message, errorType: 'chunk-load-failure' },
    });
  };

  const closeUnusedAudioContext = () => {
    if (pipelines.size > 0 || pipelinesInMaking > 0) return;
    void audioContext?.close();
    audioContext = undefined;
  };

  const cleanupPipelineById = (transactionId: string) => {
    const pipeline = pipelines.get(transactionId);
    if (!pipeline) return;
    if (pipeline.type === MediaPipelineType.NOISE_SUPPRESSION) stopNoiseSuppression(pipeline);
    else stopTracks(pipeline.sourceStream.getTracks());
    pipelines.delete(transactionId);
    closeUnusedAudioContext();
  };

  /** The call sends the microphone as it is, and its end closes the microphone. */
  const storeDefaultPipeline = (transactionId: string, sourceStream: MediaStream) =>
    pipelines.set(transactionId, { type: MediaPipelineType.DEFAULT, sourceStream });

  return {
    async createMediaPipeline(transactionId, capturedStream) {
      cleanupPipelineById(transactionId);
      if (!selectIsNoiseSuppressionEnabled(store.getState()) || !isAudioWorkletSupported()) {
        storeDefaultPipeline(transactionId, capturedStream);
        return capturedStream;
      }

      pipelinesInMaking += 1;
      try {
        // Without a speaker of its own it goes on when the only headset is pulled out and plugged in again.
        audioContext ??= new AudioContext({ sampleRate: NOISE_SUPPRESSOR_SAMPLE_RATE, sinkId: { type: 'none' } });
        const suppression = await startNoiseSuppression(audioContext, capturedStream);
        pipelines.set(transactionId, { type: MediaPipelineType.NOISE_SUPPRESSION, ...suppression });
        return suppression.processedStream;
      } catch (error) {
        reportFailedStart(error);
        storeDefaultPipeline(transactionId, capturedStream);
        return undefined;
      } finally {
        pipelinesInMaking -= 1;
      }
    },

    updateAudioSourceAndGetTrack(transactionId, capturedStream) {
      const pipeline = pipelines.get(transactionId);
      if (!pipeline) return undefined;

      if (pipeline.type === MediaPipelineType.DEFAULT) {
        stopTracks(pipeline.sourceStream.getAudioTracks());
        storeDefaultPipeline(transactionId, capturedStream);
        onSourceStreamUpdated?.(transactionId);
        return capturedStream.getAudioTracks()[0];
      }

      try {
        pipelines.set(transactionId, { ...pipeline, ...changeSource(pipeline, capturedStream) });
        onSourceStreamUpdated?.(transactionId);
        return pipeline.processedStream.getAudioTracks()[0];
      } catch (error) {
        captureException(`FAILED TO UPDATE AUDIO SOURCE FOR PIPELINE: ${transactionId}`, error);
        stopNoiseSuppression(pipeline);
        storeDefaultPipeline(transactionId, capturedStream);
        return undefined;
      }
    },

    cleanupPipelineById,
    cleanupAllPipelines: () => [...pipelines.keys()].forEach(cleanupPipelineById),
    getSourceStream: (transactionId) => pipelines.get(transactionId)?.sourceStream,

    setOnSourceStreamUpdated(listener) {
      onSourceStreamUpdated = listener;
      return () => {
        if (onSourceStreamUpdated === listener) onSourceStreamUpdated = undefined;
      };
    },
  };
}
