import { LOCAL_STORAGE_KEYS } from '../../constants/storageKeys.ts';

export type SideMenuState = {
  /** True while the menu is drawn minimized, as narrow cards. */
  isOpen: boolean;
};

export type SideMenuAction = { type: 'SIDE_MENU_OPEN' } | { type: 'SIDE_MENU_CLOSE' };

const saveSideMenuOpen = (isOpen: boolean) =>
  localStorage.setItem(LOCAL_STORAGE_KEYS.SIDEMENU_MINIMIZED, String(isOpen));

/** Minimizes the menu, also for the next start. */
export const openSideMenu = (): SideMenuAction => {
  saveSideMenuOpen(true);
  return { type: 'SIDE_MENU_OPEN' };
};
/** Draws the menu at its full width, also at the next start. */
export const closeSideMenu = (): SideMenuAction => {
  saveSideMenuOpen(false);
  return { type: 'SIDE_MENU_CLOSE' };
};

/** Read anew each time, so that a log-out leaves the menu as it is. */
const createInitialState = (): SideMenuState => ({
  isOpen: localStorage.getItem(LOCAL_STORAGE_KEYS.SIDEMENU_MINIMIZED) === 'true',
});

export function sideMenuReducer(state = createInitialState(), action: SideMenuAction): SideMenuState {
  switch (action.type) {
    case 'SIDE_MENU_OPEN':
      return { ...state, isOpen: true };
    case 'SIDE_MENU_CLOSE':
      return { ...state, isOpen: false };
    default:
      return state;
  }
}
