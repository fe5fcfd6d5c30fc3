import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  CampaignCall,
  CampaignStart,
  DialledProspect,
  PowerDialerSession,
  WrapUp,
  WrapUpChoices,
} from './types.ts';

export type PowerDialerState = {
  session: PowerDialerSession | null;
  /** Outlives the sessions: the history learns from it to which campaign a call belongs. */
  campaignCallsByCallId: Record<string, CampaignCall>;
  /** From then on, only the user starts a campaign here, whatever locks the service reports. */
  hasEndedSession: boolean;
};

const initialState: PowerDialerState = { session: null, campaignCallsByCallId: {}, hasEndedSession: false };

const NO_TAGS_AND_NOTES: Pick<PowerDialerSession, 'callTagIds' | 'callNotes'> = { callTagIds: [], callNotes: '' };

export const NO_WRAP_UP_CHOICES: WrapUpChoices = {
  salesPitch: null,
  callOutcome: null,
  callback: { date: null, unreadableDate: '', time: null },
};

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
        lockedAt: 0,
        wrapUp: null,
        wrapUpChoices: NO_WRAP_UP_CHOICES,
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
    setLockedAt: (state, { payload }: PayloadAction<number>) => changeSession(state, { lockedAt: payload }),
    /** Once the session holds the prospect with this id, a call to the one before is an ordinary call. */
    forgetOtherProspect(state, { payload }: PayloadAction<string>) {
      if (state.session?.dialledProspect?.id !== payload) {
        changeSession(state, { dialledProspect: null, ...NO_TAGS_AND_NOTES });
      }
    },
    /** The call is over, so any further call to the same number is an ordinary one. */
    setWrapUp: (state, { payload }: PayloadAction<WrapUp>) =>
      changeSession(state, { wrapUp: payload, dialledProspect: null }),
    changeWrapUpChoices(state, { payload }: PayloadAction<Partial<WrapUpChoices>>) {
      if (state.session) state.session.wrapUpChoices = { ...state.session.wrapUpChoices, ...payload };
    },
    clearWrapUp: (state) => changeSession(state, { wrapUp: null, wrapUpChoices: NO_WRAP_UP_CHOICES }),
    setCallDropped: (state) => changeSession(state, { isCallDropped: true }),
    clearCallDropped: (state) => changeSession(state, { isCallDropped: false }),
    setCallTagsNotes: (state, { payload }: PayloadAction<{ tagIds: string[]; notes: string }>) =>
      changeSession(state, { callTagIds: payload.tagIds, callNotes: payload.notes }),
    clearCallTagsNotes: (state) => changeSession(state, NO_TAGS_AND_NOTES),
    endCampaignSession(state) {
      state.session = null;
      state.hasEndedSession = true;
    },
  },
});

export const powerDialerReducer = powerDialerSlice.reducer;

export const {
  startCampaignSession,
  setDialledCallTransactionId,
  addCampaignCall,
  setDialledProspect,
  setLockedAt,
  forgetOtherProspect,
  setWrapUp,
  changeWrapUpChoices,
  clearWrapUp,
  setCallDropped,
  clearCallDropped,
  setCallTagsNotes,
  clearCallTagsNotes,
  endCampaignSession,
} = powerDialerSlice.actions;
