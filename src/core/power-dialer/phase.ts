import { QueryStatus } from '@reduxjs/toolkit/query';
import { parseStoredNumber } from '../phone/phoneNumbers.ts';
import { createSelector } from '../sessionMemo.ts';
import type { SipCall } from '../sip/types.ts';
import { useAppSelector } from '../store/hooks.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectUserCountryIsoCode } from '../user/selectors.ts';
import { powerDialerApi } from './api.ts';
import { SKIP_PROSPECT_CACHE_KEY } from './constants.ts';
import { selectDialledProspectCall, selectPowerDialerCampaignId } from './selectors.ts';
import { type CampaignStart, PowerDialerSessionState, type Prospect, type WrapUp } from './types.ts';

const { IDLE, PROSPECT_FETCHING, READY, CALLING, WRAP_UP, CALL_DROPPED } = PowerDialerSessionState;

type HeldProspect = CampaignStart & { prospect: Prospect; prospectId: string };

export type PowerDialerPhase =
  | { status: typeof IDLE }
  | (CampaignStart & { status: typeof PROSPECT_FETCHING })
  | (HeldProspect & { status: typeof READY | typeof CALL_DROPPED })
  | (HeldProspect & { status: typeof CALLING; call: SipCall })
  | (HeldProspect & { status: typeof WRAP_UP; wrapUp: WrapUp });

const IDLE_PHASE: PowerDialerPhase = { status: IDLE };

export const isRequestRunning = (state: RootState, cacheKey: string) =>
  state.api.mutations[cacheKey]?.status === QueryStatus.pending;

const selectNextProspectSelector = createSelector([selectPowerDialerCampaignId], (campaignId) =>
  powerDialerApi.endpoints.getNextProspect.select({ campaignId }),
);
const selectNextProspectRequest = (state: RootState) => selectNextProspectSelector(state)(state);
/** The call needs the number that the card shows. */
const selectProspect = createSelector(
  [(state: RootState) => selectNextProspectRequest(state).data?.prospect, selectUserCountryIsoCode],
  (prospect, countryCode) => {
    const phoneNumber = prospect && parseStoredNumber(prospect.phoneNumber, countryCode)?.number;
    return phoneNumber ? { ...prospect, phoneNumber } : prospect;
  },
);

const selectIsProspectChanging = (state: RootState) =>
  isRequestRunning(state, SKIP_PROSPECT_CACHE_KEY) || selectNextProspectRequest(state).status === QueryStatus.pending;

/** Reads the session field by field, so that typing a note does not rebuild the phase. */
export const selectPowerDialerPhase = createSelector(
  [
    selectPowerDialerCampaignId,
    (state: RootState) => state.powerDialer.session?.campaignName,
    (state: RootState) => state.powerDialer.session?.wrapUp,
    (state: RootState) => state.powerDialer.session?.isCallDropped,
    selectProspect,
    (state: RootState) => selectDialledProspectCall(state, selectProspect(state)),
    selectIsProspectChanging,
  ],
  (campaignId, campaignName, wrapUp, isCallDropped, prospect, call, isChanging): PowerDialerPhase => {
    if (campaignName === undefined) return IDLE_PHASE;
    const campaign = { campaignId, campaignName };
    if (!prospect) return { status: PROSPECT_FETCHING, ...campaign };

    const held = { ...campaign, prospect, prospectId: prospect.id };
    if (wrapUp) return { status: WRAP_UP, ...held, wrapUp };
    if (call) return { status: CALLING, ...held, call };
    if (isCallDropped) return { status: CALL_DROPPED, ...held };
    return isChanging ? { status: PROSPECT_FETCHING, ...campaign } : { status: READY, ...held };
  },
);

export const usePowerDialerSessionState = () => useAppSelector(selectPowerDialerPhase);
