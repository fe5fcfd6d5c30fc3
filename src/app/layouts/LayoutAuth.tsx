import { Outlet } from 'react-router';
import { Header } from '../header/Header.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';
import { useScrollToTop } from './useScrollToTop.ts';

type Props = { isAvailableOnMobile?: boolean };

/** The layout of the login and its related pages. */
export function LayoutAuth({ isAvailableOnMobile }: Props) {
  const main = useScrollToTop();

  return (
    <MobileGate isAvailableOnMobile={isAvailableOnMobile}>
      <div className={styles.frame}>
        <Header hasUserMenu={false} hasCreateAccountLink />
        <main ref={main} className={styles.page}>
          <Outlet />
        </main>
      </div>
    </MobileGate>
  );
}
