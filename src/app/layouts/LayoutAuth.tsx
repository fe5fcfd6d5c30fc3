import { Suspense } from 'react';
import { Outlet } from 'react-router';
import { Loading } from '#ui/loading/Loading.tsx';
import { Header } from '../header/Header.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';

type Props = { isAvailableOnMobile?: boolean };

/** Around the login and what belongs to it. */
export function LayoutAuth({ isAvailableOnMobile }: Props) {
  return (
    <Suspense fallback={<Loading type="viewport" />}>
      <MobileGate isAvailableOnMobile={isAvailableOnMobile}>
        <div className={styles.frame}>
          <Header hasUserMenu={false} hasCreateAccountLink />
          <main className={styles.page}>
            <Outlet />
          </main>
        </div>
      </MobileGate>
    </Suspense>
  );
}
