import { loadVoicemails } from '#core/messages/voicemails/operations.ts';
import type { AppThunk } from '#core/store/types.ts';

/** A failure shows no toast: the page offers to retry the first load, and the list repeats later ones by itself. */
export const loadNextVoicemails = (): AppThunk => (dispatch) => void dispatch(loadVoicemails()).catch(() => {});
