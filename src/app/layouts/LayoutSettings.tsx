import { Outlet } from 'react-router';
import { useScreenSize } from '#core/interface/useScreenSize.ts';
import { classNames } from '#ui/classNames.ts';
import { Header } from '../header/Header.tsx';
import { SideMenuButton } from '../header/SideMenuButton.tsx';
import { TopPageInfoBanner } from '../info-bars/TopPageInfoBanner.tsx';
import { SideMenuSettings } from '../settings-menu/SideMenuSettings.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';
import { useScrollToTop } from './useScrollToTop.ts';
import { useSideMenu } from './useSideMenu.ts';

type Props = { isAvailableOnMobile?: boolean };

export function LayoutSettings({ isAvailableOnMobile }: Props) {
  const { isMinimized, toggleMenu } = useSideMenu();
  const { isMobile } = useScreenSize();
  const main = useScrollToTop();

  return (
    <MobileGate isAvailableOnMobile={isAvailableOnMobile}>
      <div className={styles.frame}>
        <TopPageInfoBanner />
        <Header menuButton={<SideMenuButton onClick={toggleMenu} />} />
        <div className={isMobile ? styles.stacked : styles.row}>
          <SideMenuSettings isMinimized={isMinimized} />
          <main ref={main} className={classNames(styles.page, styles.steady)}>
            <Outlet />
          </main>
        </div>
      </div>
    </MobileGate>
  );
}
