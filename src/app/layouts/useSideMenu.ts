import { selectIsSideMenuOpen } from '#core/interface/side-menu/selectors.ts';
import { closeSideMenu, openSideMenu } from '#core/interface/side-menu/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';

/** The menus of the numbers and of the settings share one flag, in which "open" means minimized. */
export function useSideMenu() {
  const dispatch = useAppDispatch();
  const isMinimized = useAppSelector(selectIsSideMenuOpen);
  return { isMinimized, toggleMenu: () => dispatch(isMinimized ? closeSideMenu() : openSideMenu()) };
}
