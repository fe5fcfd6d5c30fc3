import { createSelector } from '../sessionMemo.ts';
import { CallEndCause } from '../sip/callEndCauses.ts';
import { selectSipCalls, selectVisibleCalls } from '../sip/selectors.ts';
import type { RootState } from '../store/rootReducer.ts';
import { isCallToDialledProspect } from './prospects.ts';
import { NO_WRAP_UP_CHOICES } from './state.ts';
import type { WrapUpFormValues } from './types.ts';

/** The number that was dialled does not exist. */
const INVALID_NUMBER_FAILURE_CAUSES: readonly (string | undefined)[] = [
  CallEndCause.NOT_FOUND,
  CallEndCause.ADDRESS_INCOMPLETE,
];

export const selectPowerDialerState = (state: RootState) => state.powerDialer;
export const selectPowerDialerSession = (state: RootState) => state.powerDialer.session;
export const selectPowerDialerCampaignId = (state: RootState) => state.powerDialer.session?.campaignId ?? '';
export const selectDialledCallTransactionId = (state: RootState) =>
  state.powerDialer.session?.dialledCallTransactionId ?? '';
export const selectCampaignCallsByCallId = (state: RootState) => state.powerDialer.campaignCallsByCallId;

export const selectHasEndedSession = (state: RootState) => state.powerDialer.hasEndedSession;

export const selectDialledProspect = (state: RootState) => state.powerDialer.session?.dialledProspect ?? null;

/** The call to this prospect, if it is the one whom the user called last. */
export const selectDialledProspectCall = (state: RootState, prospect: { id: string } | undefined) => {
  const dialled = selectDialledProspect(state);
  return dialled && dialled.id === prospect?.id
    ? selectVisibleCalls(state).dataSIPCallsByVisibility.find((call) => isCallToDialledProspect(dialled, call))
    : undefined;
};

/** The call to the dialled prospect that failed because the number does not exist. */
export const selectDialledProspectInvalidNumberCall = createSelector(
  [selectSipCalls, selectDialledProspect],
  ({ dataSIPCalls }, prospect) =>
    dataSIPCalls.find(
      (call) => INVALID_NUMBER_FAILURE_CAUSES.includes(call.failureCause) && isCallToDialledProspect(prospect, call),
    ),
);

export const selectWrapUpFormValues = createSelector(
  [selectPowerDialerSession],
  (session): WrapUpFormValues => ({
    ...(session?.wrapUpChoices ?? NO_WRAP_UP_CHOICES),
    callTagIds: session?.callTagIds ?? [],
    notes: session?.callNotes ?? '',
  }),
);
