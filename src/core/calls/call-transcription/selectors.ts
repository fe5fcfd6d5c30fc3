import type { RootState } from '../../store/rootReducer.ts';

export const selectIsTranscriptionLimitReachedModalOpen = (state: RootState) =>
  state.callTranscription.isTranscriptionLimitReachedModalOpen;
export const selectIsLackOfCreditsModalOpen = (state: RootState) => state.callTranscription.isLackOfCreditsModalOpen;
export const selectIsMaxPlanOnlyModalOpen = (state: RootState) => state.callTranscription.isMaxPlanOnlyModalOpen;
