import { lruMemoize } from '@reduxjs/toolkit';
import { createCallerSearch } from '../../calls/callerSearch.ts';
import { selectVisibleCategories } from '../../categories/selectors.ts';
import { selectPhoneNumberContactMap } from '../../contacts/selectors.ts';
import { createSelector } from '../../sessionMemo.ts';
import type { RootState } from '../../store/rootReducer.ts';
import { selectUserCountryIsoCode } from '../../user/selectors.ts';
import type { Voicemail } from './types.ts';

export const selectVoicemailsState = (state: RootState) => state.voicemails;
export const selectVoicemails = (state: RootState) => selectVoicemailsState(state).data;
export const selectVoicemailsSearchString = (state: RootState) => selectVoicemailsState(state).searchString;
export const selectAllVoicemailsLoaded = (state: RootState) => selectVoicemailsState(state).allLoaded;
export const selectActiveVoicemailId = (state: RootState) => selectVoicemailsState(state).activeVoicemailId;
export const selectVoicemailsStatuses = (state: RootState) => selectVoicemailsState(state).statuses;
export const selectFetchVoicemailsStatus = (state: RootState) => selectVoicemailsStatuses(state).fetchVoicemails;

const isNew = ({ listened }: Voicemail) => !listened;

/** Those of the numbers that the user wants to see. */
export const selectVisibleVoicemails = createSelector(
  [selectVoicemails, selectVisibleCategories],
  (voicemails, categories) => {
    const visibleIds = new Set(categories.map(({ id }) => id));
    return voicemails.filter(({ categoryId }) => visibleIds.has(categoryId));
  },
);

const selectNewVoicemails = createSelector([selectVisibleVoicemails], (voicemails) => voicemails.filter(isNew));
export const selectNewVoicemailsCount = (state: RootState) => selectNewVoicemails(state).length;

export const selectActiveVoicemail = createSelector(
  [selectVisibleVoicemails, selectActiveVoicemailId],
  (voicemails, activeVoicemailId) => voicemails.find(({ id }) => id === activeVoicemailId),
);

export const selectVoicemailsByCategory = (categoryId: string) =>
  createSelector([selectVoicemails], (voicemails) =>
    voicemails.filter((voicemail) => voicemail.categoryId === categoryId),
  );

const selectCallerSearch = createSelector(
  [selectVoicemailsSearchString, selectPhoneNumberContactMap, selectUserCountryIsoCode],
  createCallerSearch,
  { memoize: lruMemoize },
);
const selectSearchedVoicemails = createSelector(
  [selectVisibleVoicemails, selectCallerSearch],
  (voicemails, isSearchedFor) => voicemails.filter(({ callingPartyPhone }) => isSearchedFor(callingPartyPhone)),
);
const selectSearchedNewVoicemails = createSelector(
  [selectSearchedVoicemails, selectActiveVoicemailId],
  (voicemails, activeVoicemailId) =>
    voicemails.filter((voicemail) => isNew(voicemail) || voicemail.id === activeVoicemailId),
);

/** What the voicemails page lists. The selected one stays among the new ones after it was listened to. */
export const selectFilteredVoicemails = (isNewOnly: boolean) =>
  isNewOnly ? selectSearchedNewVoicemails : selectSearchedVoicemails;
