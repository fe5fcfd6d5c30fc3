import type { AppThunk } from '../../store/types.ts';
import { isCurrentTabActive, markTabActive } from './activeTab.ts';
import { setIsCurrentTabActive } from './state.ts';

/** Looks again who is the active window, as after another one took the mark. */
export const refreshActiveTab = (): AppThunk => (dispatch) => {
  dispatch(setIsCurrentTabActive(isCurrentTabActive()));
};

/** Makes this the window that rings and notifies. */
export const takeActiveTab = (): AppThunk => (dispatch) => {
  markTabActive();
  dispatch(refreshActiveTab());
};
