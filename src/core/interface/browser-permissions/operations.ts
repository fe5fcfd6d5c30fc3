import type { AppThunk } from '../../store/types.ts';
import { selectMicrophonePermission } from './selectors.ts';
import { setMicrophonePermission } from './state.ts';

/** The user puts the question for the microphone away. What was answered meanwhile, as for a call, stays. */
export const declineMicrophone = (): AppThunk => (dispatch, getState) => {
  if (selectMicrophonePermission(getState()) === 'prompt') dispatch(setMicrophonePermission('denied'));
};
