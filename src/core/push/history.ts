import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { updateScreensOnce } from '../store/updateScreensOnce.ts';
import { selectIsPushHistoryKnown, selectLastPushId } from './selectors.ts';
import { setDeletePushesStatus, setGetPushesStatus, setLastPushId } from './state.ts';

type LoadOptions = {
  /** Receives each push since the last load, in order. Without it the pushes are skipped. */
  onPushRecord?: (payload: unknown) => void;
};

/** Tells whether the history could be read. If not, what was missed comes with the next load. */
export const loadPushHistory =
  ({ onPushRecord }: LoadOptions = {}): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { pushService }) => {
    dispatch(setGetPushesStatus(RequestStatus.LOADING));
    try {
      const { pushRecords = [], lastId = '' } = await pushService.getPushes({ lastId: selectLastPushId(getState()) });
      if (lastId || !selectIsPushHistoryKnown(getState())) dispatch(setLastPushId(lastId));
      updateScreensOnce(() => {
        for (const { payload } of pushRecords) onPushRecord?.(payload);
      });
      dispatch(setGetPushesStatus(RequestStatus.SUCCEEDED));
      return true;
    } catch {
      dispatch(setGetPushesStatus(RequestStatus.FAILED));
      return false;
    }
  };

let firstLoad: Promise<boolean> | undefined;

/**
 * Skips the pushes from before the program started, since the initial load already has their changes. It runs once in a
 * session, and concurrent callers wait for the same request.
 */
export const passOverOldPushes = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (selectIsPushHistoryKnown(getState())) return;
  firstLoad ??= dispatch(loadPushHistory()).finally(() => {
    firstLoad = undefined;
  });
  await firstLoad;
};

/** Lets the service forget the pushes up to the given one, else up to the last that we know. Never fails. */
export const deletePendingPushes =
  ({ propIdPushDelete }: { propIdPushDelete?: string } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState, { pushService }) => {
    const lastPushId = propIdPushDelete || selectLastPushId(getState());
    if (!lastPushId) return;
    dispatch(setDeletePushesStatus(RequestStatus.LOADING));
    try {
      await pushService.deletePushes({ lastPushId });
      dispatch(setDeletePushesStatus(RequestStatus.SUCCEEDED));
    } catch {
      dispatch(setDeletePushesStatus(RequestStatus.FAILED));
    }
  };
