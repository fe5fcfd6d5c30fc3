import type { RootState } from '../store/rootReducer.ts';

export const selectPush = (state: RootState) => state.push;
export const selectLastPushId = (state: RootState) => state.push.idPushLast ?? '';
/** False until the start-up has passed over the pushes from before it. */
export const selectIsPushHistoryKnown = (state: RootState) => state.push.idPushLast !== undefined;
