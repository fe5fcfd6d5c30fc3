import { Outlet } from 'react-router';
import { selectIsSideMenuOpen } from '#core/interface/side-menu/selectors.ts';
import { closeSideMenu, openSideMenu } from '#core/interface/side-menu/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { Header } from '../header/Header.tsx';
import { TopPageInfoBanner } from '../info-bars/TopPageInfoBanner.tsx';
import { SideMenuSettings } from '../settings-menu/SideMenuSettings.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';

type Props = { isAvailableOnMobile?: boolean };

export function LayoutSettings({ isAvailableOnMobile }: Props) {
  const dispatch = useAppDispatch();
  const isMinimized = useAppSelector(selectIsSideMenuOpen);
  const toggleMenu = () => dispatch(isMinimized ? closeSideMenu() : openSideMenu());

  return (
    <MobileGate isAvailableOnMobile={isAvailableOnMobile}>
      <div className={styles.frame}>
        <TopPageInfoBanner />
        <Header hasMenu onClickMenu={toggleMenu} />
        <div className={styles.body}>
          <SideMenuSettings isMinimized={isMinimized} />
          <main className={styles.page}>
            <Outlet />
          </main>
        </div>
      </div>
    </MobileGate>
  );
}
