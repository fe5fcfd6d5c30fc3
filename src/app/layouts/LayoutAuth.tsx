import { Outlet } from 'react-router';
import { Header } from '../header/Header.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';

type Props = { isAvailableOnMobile?: boolean };

/** The layout of the login and its related pages. */
export function LayoutAuth({ isAvailableOnMobile }: Props) {
  return (
    <MobileGate isAvailableOnMobile={isAvailableOnMobile}>
      <div className={styles.frame}>
        <Header hasUserMenu={false} hasCreateAccountLink />
        <main className={styles.page}>
          <Outlet />
        </main>
      </div>
    </MobileGate>
  );
}
