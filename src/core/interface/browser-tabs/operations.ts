import type { AppThunk } from '../../store/types.ts';
import { isCurrentTabActive, markTabActive } from './activeTab.ts';
import { setIsCurrentTabActive } from './state.ts';

/** Checks again which window is the active one, as after another one took that role. */
export const refreshActiveTab = (): AppThunk => (dispatch) => {
  dispatch(setIsCurrentTabActive(isCurrentTabActive()));
};

/** Makes this the window that rings and notifies. */
export const takeActiveTab = (): AppThunk => (dispatch) => {
  markTabActive();
  dispatch(refreshActiveTab());
};
