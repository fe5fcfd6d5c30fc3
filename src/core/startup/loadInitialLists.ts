import { loadCallTags } from '../calls/call-tags/operations.ts';
import { loadCallLogs } from '../calls/operations.ts';
import { loadAllContacts } from '../contacts/loadContacts.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { loadThreads } from '../messages/threads/operations.ts';
import { loadVoicemails } from '../messages/voicemails/operations.ts';
import type { AppThunk } from '../store/types.ts';

const PAGE_SIZE = 50;

/** Loads the lists of the first pages, which are already on screen. A failure shows a toast. */
export const loadInitialLists = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    await Promise.all([
      dispatch(loadAllContacts()),
      dispatch(loadCallLogs(PAGE_SIZE)),
      dispatch(loadCallTags()),
      dispatch(loadThreads(PAGE_SIZE)),
      dispatch(loadVoicemails(PAGE_SIZE)),
    ]);
  } catch (error) {
    handleApiError({ error });
  }
};
