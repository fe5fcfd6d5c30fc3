import type { ReactNode } from 'react';
import { Outlet } from 'react-router';
import { Header } from '../header/Header.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';

type Props = { children?: ReactNode; isAvailableOnMobile?: boolean };

export function LayoutFullWidth({ children = <Outlet />, isAvailableOnMobile }: Props) {
  return (
    <MobileGate isAvailableOnMobile={isAvailableOnMobile}>
      <div className={styles.frame}>
        <Header />
        <main className={styles.page}>{children}</main>
      </div>
    </MobileGate>
  );
}
