import type { RootState } from '../../store/rootReducer.ts';

export const selectNewThreadDrafts = (state: RootState) => state.newThreadDrafts.data;
