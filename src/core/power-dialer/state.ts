import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CampaignCall, CampaignStart, DialledProspect, PowerDialerSession, WrapUp } from './types.ts';

export type PowerDialerState = {
  session: PowerDialerSession | null;
  /** Outlives the sessions: the history learns from it to which campaign a call belongs. */
  campaignCallsByCallId: Record<string, CampaignCall>;
};

const initialState: PowerDialerState = { session: null, campaignCallsByCallId: {} };

const NO_TAGS_AND_NOTES: Pick<PowerDialerSession, 'callTagIds' | 'callNotes'> = { callTagIds: [], callNotes: '' };

/** Without a session there is nothing to change. */
const changeSession = (state: PowerDialerState, changes: Partial<PowerDialerSession>) => {
  if (state.session) Object.assign(state.session, changes);
};

const powerDialerSlice = createSlice({
  name: 'powerDialer',
  initialState,
  reducers: {
    startCampaignSession(state, { payload }: PayloadAction<CampaignStart>) {
      state.session = {
        campaignId: payload.campaignId,
        campaignName: payload.campaignName,
        dialledCallTransactionId: '',
        dialledProspect: null,
        wrapUp: null,
        isCallDropped: false,
        ...NO_TAGS_AND_NOTES,
      };
    },
    setDialledCallTransactionId: (state, { payload }: PayloadAction<string>) =>
      changeSession(state, { dialledCallTransactionId: payload }),
    addCampaignCall(state, { payload }: PayloadAction<CampaignCall & { callId: string }>) {
      const { callId, ...campaignCall } = payload;
      state.campaignCallsByCallId[callId] = campaignCall;
    },
    /** What was typed for one prospect is never kept for the next. */
    setDialledProspect: (state, { payload }: PayloadAction<DialledProspect>) =>
      changeSession(state, {
        dialledProspect: payload,
        ...(payload.id !== state.session?.dialledProspect?.id && NO_TAGS_AND_NOTES),
      }),
    setWrapUp: (state, { payload }: PayloadAction<WrapUp>) => changeSession(state, { wrapUp: payload }),
    clearWrapUp: (state) => changeSession(state, { wrapUp: null }),
    setCallDropped: (state) => changeSession(state, { isCallDropped: true }),
    clearCallDropped: (state) => changeSession(state, { isCallDropped: false }),
    setCallTagsNotes: (state, { payload }: PayloadAction<{ tagIds: string[]; notes: string }>) =>
      changeSession(state, { callTagIds: payload.tagIds, callNotes: payload.notes }),
    clearCallTagsNotes: (state) => changeSession(state, NO_TAGS_AND_NOTES),
    endCampaignSession(state) {
      state.session = null;
    },
  },
});

export const powerDialerReducer = powerDialerSlice.reducer;

export const {
  startCampaignSession,
  setDialledCallTransactionId,
  addCampaignCall,
  setDialledProspect,
  setWrapUp,
  clearWrapUp,
  setCallDropped,
  clearCallDropped,
  setCallTagsNotes,
  clearCallTagsNotes,
  endCampaignSession,
} = powerDialerSlice.actions;
