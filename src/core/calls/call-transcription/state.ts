import { createSlice } from '@reduxjs/toolkit';

/** Which dialog tells the user why no transcript or evaluation can be had. */
type CallTranscriptionState = {
  isTranscriptionLimitReachedModalOpen: boolean;
  isLackOfCreditsModalOpen: boolean;
  isMaxPlanOnlyModalOpen: boolean;
};

const initialState: CallTranscriptionState = {
  isTranscriptionLimitReachedModalOpen: false,
  isLackOfCreditsModalOpen: false,
  isMaxPlanOnlyModalOpen: false,
};

const callTranscriptionSlice = createSlice({
  name: 'callTranscription',
  initialState,
  reducers: {
    openTranscriptionLimitReachedModal: (state) => ({ ...state, isTranscriptionLimitReachedModalOpen: true }),
    closeTranscriptionLimitReachedModal: (state) => ({ ...state, isTranscriptionLimitReachedModalOpen: false }),
    openLackOfCreditsModal: (state) => ({ ...state, isLackOfCreditsModalOpen: true }),
    closeLackOfCreditsModal: (state) => ({ ...state, isLackOfCreditsModalOpen: false }),
    openMaxPlanOnlyModal: (state) => ({ ...state, isMaxPlanOnlyModalOpen: true }),
    closeMaxPlanOnlyModal: (state) => ({ ...state, isMaxPlanOnlyModalOpen: false }),
  },
});

export const {
  openTranscriptionLimitReachedModal,
  closeTranscriptionLimitReachedModal,
  openLackOfCreditsModal,
  closeLackOfCreditsModal,
  openMaxPlanOnlyModal,
  closeMaxPlanOnlyModal,
} = callTranscriptionSlice.actions;

export const callTranscriptionReducer = callTranscriptionSlice.reducer;
