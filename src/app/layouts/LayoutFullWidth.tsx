import type { ReactNode } from 'react';
import { Outlet } from 'react-router';
import { Header } from '../header/Header.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';
import { useScrollToTop } from './useScrollToTop.ts';

type Props = { children?: ReactNode; isAvailableOnMobile?: boolean };

export function LayoutFullWidth({ children = <Outlet />, isAvailableOnMobile }: Props) {
  const main = useScrollToTop();

  return (
    <MobileGate isAvailableOnMobile={isAvailableOnMobile}>
      <div className={styles.frame}>
        <Header />
        <main ref={main} className={styles.page}>
          {children}
        </main>
      </div>
    </MobileGate>
  );
}
