import type { AppThunk } from '#core/store/types.ts';

/** Logs which button the user pressed, to help investigate a failed call. */
export const logCallButton =
  (message: string, data: Record<string, unknown>): AppThunk =>
  (_dispatch, _getState, { sentryService }) =>
    sentryService.log({ message, data });
