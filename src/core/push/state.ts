/*
 * Keeps how far the program has got in the stream of pushes, along with the progress of the two
 * requests that fetch and delete them. The action creators build the actions, and the reducer is
 * the one place that turns them into new state.
 */
import { RequestStatus, withStatuses } from '../store/requestStatus.ts';

export type PushState = {
  statuses: { statusGetPushes: RequestStatus; statusDeletePushes: RequestStatus };
  /** The last push that the program knows of: empty when there was none yet, missing until the start-up has asked. */
  idPushLast?: string;
};

export type PushAction =
  | { type: 'PUSH_SET_STATUS_GET_PUSHES'; status: RequestStatus }
  | { type: 'PUSH_SET_STATUS_DELETE_PUSHES'; status: RequestStatus }
  | { type: 'PUSH_SET_ID_LAST_PUSH'; idPushLast: string };

export const setGetPushesStatus = (status: RequestStatus): PushAction => ({
  type: 'PUSH_SET_STATUS_GET_PUSHES',
  status,
});
export const setDeletePushesStatus = (status: RequestStatus): PushAction => ({
  type: 'PUSH_SET_STATUS_DELETE_PUSHES',
  status,
});
export const setLastPushId = (idPushLast: string): PushAction => ({ type: 'PUSH_SET_ID_LAST_PUSH', idPushLast });

/**
 * `idPushLast` is left out on purpose: `selectIsPushHistoryKnown` stays false until an id is set,
 * and even an empty one counts.
 */
const initialState: PushState = {
  statuses: { statusGetPushes: RequestStatus.IDLE, statusDeletePushes: RequestStatus.IDLE },
};

export function pushReducer(state = initialState, action: PushAction): PushState {
  switch (action.type) {
    case 'PUSH_SET_STATUS_GET_PUSHES':
      return withStatuses(state, { statusGetPushes: action.status });
    case 'PUSH_SET_STATUS_DELETE_PUSHES':
      return withStatuses(state, { statusDeletePushes: action.status });
    case 'PUSH_SET_ID_LAST_PUSH':
      return { ...state, idPushLast: action.idPushLast };
    default:
      // Actions of other slices get the same object back, so nothing seems changed.
      return state;
  }
}
