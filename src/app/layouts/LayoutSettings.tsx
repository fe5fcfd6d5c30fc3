import { Outlet } from 'react-router';
import { Header } from '../header/Header.tsx';
import { TopPageInfoBanner } from '../info-bars/TopPageInfoBanner.tsx';
import { SideMenuSettings } from '../settings-menu/SideMenuSettings.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';
import { useSideMenu } from './useSideMenu.ts';

type Props = { isAvailableOnMobile?: boolean };

export function LayoutSettings({ isAvailableOnMobile }: Props) {
  const { isMinimized, toggleMenu } = useSideMenu();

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
