import { type CallStateReporting, createCallStateReporting } from '#core/sip/callStateReports.ts';
import { createSipTelemetry, type SipTelemetry } from '#core/sip/telemetry.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import type { AppDispatch, AppThunk } from '#core/store/types.ts';
import type { SentryService } from '#services/sentry/sentryService.ts';
import type { MediaPipelineManager } from './audio/types.ts';
import type { CallQualityMeasurement } from './quality/types.ts';

/** What calls get from the parts around them. */
export type CallMedia = {
  mediaPipelines: MediaPipelineManager;
  getConstraints: () => Promise<MediaStreamConstraints>;
  quality: CallQualityMeasurement;
};

/** What every part of the engine works with. */
export type CallingContext = CallMedia & {
  dispatch: AppDispatch;
  getState: () => RootState;
  sentryService: SentryService;
  telemetry: SipTelemetry;
  reporting: CallStateReporting;
};

export const createCallingContext =
  (media: CallMedia): AppThunk<CallingContext> =>
  (dispatch, getState, services) => ({
    ...media,
    dispatch,
    getState,
    sentryService: services.sentryService,
    telemetry: createSipTelemetry(services),
    reporting: createCallStateReporting(services),
  });
