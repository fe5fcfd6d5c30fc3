import { Outlet } from 'react-router';
import { selectKycAddressValidationCountry } from '#core/categories/kycSelectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { KycAddressValidationBanner } from '#features/numbers-and-purchases/KycAddressValidationBanner.tsx';
import { SideMenuCategories } from '#features/numbers-and-purchases/SideMenuCategories.tsx';
import { useBlockedFeaturePath } from '#features/numbers-and-purchases/useBlockedFeaturePath.ts';
import { classNames } from '#ui/classNames.ts';
import { Header } from '../header/Header.tsx';
import { SideMenuButton } from '../header/SideMenuButton.tsx';
import { TopPageInfoBanner } from '../info-bars/TopPageInfoBanner.tsx';
import { lazyWithFallback } from '../routes/lazyWithFallback.tsx';
import { SubHeaderCore } from '../sub-header/SubHeaderCore.tsx';
import { SubHeaderItems } from '../sub-header/SubHeaderItems.tsx';
import styles from './Layout.module.css';
import { MobileGate } from './MobileGate.tsx';
import { useSideMenu } from './useSideMenu.ts';

const FeatureBlockSplash = lazyWithFallback(() => import('#features/numbers-and-purchases/FeatureBlockSplash.tsx'));

type Props = { isAvailableOnMobile?: boolean };

/** The frame around the pages on which the user works all day. */
export function LayoutCommon({ isAvailableOnMobile }: Props) {
  const { isMinimized, toggleMenu } = useSideMenu();

  return (
    <MobileGate isAvailableOnMobile={isAvailableOnMobile}>
      <div className={styles.frame}>
        <TopPageInfoBanner />
        <Header menuButton={<SideMenuButton onClick={toggleMenu} />} />
        <div className={styles.row}>
          <SideMenuCategories isMinimized={isMinimized} />
          <div className={styles.column}>
            <SubHeaderCore hasActions>
              <SubHeaderItems />
            </SubHeaderCore>
            <Content />
          </div>
        </div>
      </div>
    </MobileGate>
  );
}

function Content() {
  const { isCurrentPathBlocked, featureBlockFeatureType } = useBlockedFeaturePath();
  const blockedFeature = isCurrentPathBlocked ? featureBlockFeatureType : undefined;
  const needsAddress = useAppSelector(selectKycAddressValidationCountry)?.countryIso?.toUpperCase() === 'FR';

  return (
    <main className={styles.column}>
      {needsAddress && !blockedFeature && <KycAddressValidationBanner />}
      <div className={classNames(styles.page, styles.padded)}>
        {blockedFeature ? <FeatureBlockSplash feature={blockedFeature} /> : <Outlet />}
      </div>
    </main>
  );
}
