import { closeSipPopup, openSipPopup } from '#core/sip/actions.ts';
import { selectTagsNotesPopupCallId } from '#core/sip/selectors.ts';
import { SipPopupType } from '#core/sip/types.ts';
import type { AppThunk } from '#core/store/types.ts';

/** Closes the tags and notes that are open, of whatever call, or else opens those of this one. */
export const toggleTagsNotesPopup =
  (callId: string): AppThunk =>
  (dispatch, getState) => {
    const isOpen = selectTagsNotesPopupCallId(getState()) !== null;
    dispatch(isOpen ? closeSipPopup() : openSipPopup({ type: SipPopupType.TAGS_NOTES, callId }));
  };

/** For a call that is over: left open, its popup would swallow the next press on the notes of another call. */
export const closeTagsNotesPopupOf =
  (callId: string): AppThunk =>
  (dispatch, getState) => {
    if (selectTagsNotesPopupCallId(getState()) === callId) dispatch(closeSipPopup());
  };
