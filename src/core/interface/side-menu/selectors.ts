import type { RootState } from '../../store/rootReducer.ts';

export const selectSideMenu = (state: RootState) => state.sideMenu;
export const selectIsSideMenuOpen = (state: RootState) => state.sideMenu.isOpen;
