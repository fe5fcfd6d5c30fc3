/** Only the active window rings and notifies when several are open. */
export type BrowserTabsState = { isActiveTab: boolean };

export type BrowserTabsAction = { type: 'BROWSER_TABS_SET_IS_CURRENT_ACTIVE'; isActive: boolean };

export const setIsCurrentTabActive = (isActive: boolean): BrowserTabsAction => ({
  type: 'BROWSER_TABS_SET_IS_CURRENT_ACTIVE',
  isActive,
});

const initialState: BrowserTabsState = { isActiveTab: true };

export function browserTabsReducer(state = initialState, action: BrowserTabsAction): BrowserTabsState {
  switch (action.type) {
    case 'BROWSER_TABS_SET_IS_CURRENT_ACTIVE':
      return { ...state, isActiveTab: action.isActive };
    default:
      return state;
  }
}
