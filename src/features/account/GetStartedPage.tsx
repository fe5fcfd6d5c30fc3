/*
 * Draws the welcome page and decides how the mobile app is offered. The store gives the user's
 * first name and language, and the language picks the app's address. That one address serves both
 * ways: on a small screen the button opens it in a new tab, elsewhere it is handed to the dialog
 * with the QR code.
 */
import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { IconAppLogo } from '#components/icon/IconAppLogo.tsx';
import { useScreenSize } from '#core/interface/useScreenSize.ts';
import { MOBILE_APP_URLS } from '#core/settings.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectUserData, selectUserLanguage } from '#core/user/selectors.ts';
import { Button } from '#ui/button/Button.tsx';
import styles from './GetStartedPage.module.css';
import { ModalMobileAppQR } from './get-started/ModalMobileAppQR.tsx';
import { ProductBoxes } from './get-started/ProductBoxes.tsx';

/** Greets a new business user, and offers the ways to make calls. */
export default function GetStarted() {
  const { firstName } = useAppSelector(selectUserData);
  // Indexed by language first and then by B2B, so a language the user can choose needs an entry in
  // the table.
  const appUrl = MOBILE_APP_URLS[useAppSelector(selectUserLanguage)].B2B;
  const { isMobile } = useScreenSize();
  // Set only by a click on a wide screen; on a phone the click leaves it false and the dialog
  // stays closed.
  const [isQRShown, setIsQRShown] = useState(false);
  return (
    <div className={styles.page}>
      <IconAppLogo className={styles.logo} />
      <h1 className={styles.title}>
        <FormattedMessage id="Feature.GetStarted.heading" values={{ firstName }} />
      </h1>
      <p className={styles.description}>
        <FormattedMessage id="Feature.GetStarted.description" />
      </p>
      <ProductBoxes className={styles.boxes} />
      <Button variant="ghost" onClick={() => (isMobile ? window.open(appUrl, '_blank') : setIsQRShown(true))}>
        <FormattedMessage id="Feature.GetStarted.install_mobile_app_button" />
      </Button>
      <ModalMobileAppQR appUrl={appUrl} isOpen={isQRShown} onClose={() => setIsQRShown(false)} />
    </div>
  );
}
