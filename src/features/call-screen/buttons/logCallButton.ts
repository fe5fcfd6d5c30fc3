import type { AppThunk } from '#core/store/types.ts';

/** Leaves a trace of what the user did, for whoever looks into a failed call. */
export const logCallButton =
  (message: string, data: Record<string, unknown>): AppThunk =>
  (_dispatch, _getState, { sentryService }) =>
    sentryService.log({ message, data });
