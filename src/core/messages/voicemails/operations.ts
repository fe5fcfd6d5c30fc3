import { utcNowText } from '../../dates.ts';
import { awaitChange } from '../../http/lostAnswer.ts';
import { addVoicemailNotification } from '../../interface/notifications-browser/operations.ts';
import { isLastPage } from '../../store/paging.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectVoicemails, selectVoicemailsState } from './selectors.ts';
import {
  addNewestVoicemail,
  addVoicemailsPage,
  markVoicemailsListenedInStore,
  removeVoicemailsFromStore,
  setDeleteVoicemailsStatus,
  setFetchVoicemailsStatus,
} from './state.ts';
import type { Voicemail } from './types.ts';

/** Loads the next page. A failure reaches the caller; the next call tries the same page again. */
export const loadVoicemails =
  (pageSize = 50): AppThunk<Promise<void>> =>
  async (dispatch, getState, { voicemailsService }) => {
    const { allLoaded, data: heldBefore, offset, statuses } = selectVoicemailsState(getState());
    if (allLoaded || statuses.fetchVoicemails === RequestStatus.LOADING) return;

    dispatch(setFetchVoicemailsStatus(RequestStatus.LOADING));
    try {
      const { data: page, totalCount } = await voicemailsService.fetchVoicemails({ offset, limit: pageSize });
      // One that was pushed since the request may be missing from the total, so it must not help to reach it.
      const knownIds = new Set([...heldBefore, ...page].map(({ id }) => id));
      dispatch(addVoicemailsPage(page, isLastPage(page, pageSize) || knownIds.size === totalCount));
      dispatch(setFetchVoicemailsStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setFetchVoicemailsStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** Deletes a voicemail. A failure reaches the caller, who tells the user. */
export const removeVoicemail =
  (voicemailId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { voicemailsService }) => {
    dispatch(setDeleteVoicemailsStatus(RequestStatus.LOADING));
    try {
      const isGone = () => !selectVoicemails(getState()).some(({ id }) => id === voicemailId);
      await awaitChange(voicemailsService.deleteVoicemail(voicemailId), isGone);
      dispatch(removeVoicemailsFromStore([voicemailId]));
      dispatch(setDeleteVoicemailsStatus(RequestStatus.SUCCEEDED));
    } catch (error) {
      dispatch(setDeleteVoicemailsStatus(RequestStatus.FAILED));
      throw error;
    }
  };

/** Marks voicemails listened. A failure reaches the caller, and they stay new. */
export const markVoicemailsListened =
  (voicemailIds: string[]): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { voicemailsService }) => {
    await voicemailsService.markVoicemailsAsListened(voicemailIds);
    dispatch(markVoicemailsListenedInStore(voicemailIds));
  };

const isListed = (voicemails: Voicemail[], voicemail: Voicemail) => voicemails.some(({ id }) => id === voicemail.id);

export const addPushedVoicemail =
  ({ voicemail }: { voicemail: Voicemail }): AppThunk =>
  (dispatch, getState) => {
    if (isListed(selectVoicemails(getState()), voicemail)) return;
    dispatch(addNewestVoicemail(voicemail));
    dispatch(addVoicemailNotification({ sourcePhoneNumber: voicemail.callingPartyPhone }));
  };

/** Adds a voicemail that was listened to while it was being left, without a notification. */
export const addPushedSilentVoicemail =
  ({ voicemail }: { voicemail: Voicemail }): AppThunk =>
  (dispatch, getState) => {
    if (isListed(selectVoicemails(getState()), voicemail)) return;
    dispatch(addNewestVoicemail({ ...voicemail, listened: utcNowText() }));
  };
