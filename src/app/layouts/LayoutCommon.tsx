import { Outlet } from 'react-router';
import { classNames } from '#ui/classNames.ts';
import { Header } from '../header/Header.tsx';
import { TopPageInfoBanner } from '../info-bars/TopPageInfoBanner.tsx';
import { SubHeaderCore } from '../sub-header/SubHeaderCore.tsx';
import { SubHeaderItems } from '../sub-header/SubHeaderItems.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';

type Props = { isAvailableOnMobile?: boolean };

/** Around the pages on which the user works all day. */
export function LayoutCommon({ isAvailableOnMobile }: Props) {
  return (
    <MobileGate isAvailableOnMobile={isAvailableOnMobile}>
      <div className={styles.frame}>
        <TopPageInfoBanner />
        <Header />
        <SubHeaderCore hasActions>
          <SubHeaderItems />
        </SubHeaderCore>
        <main className={classNames(styles.page, styles.padded)}>
          <Outlet />
        </main>
      </div>
    </MobileGate>
  );
}
