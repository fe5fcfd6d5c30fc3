/*
 * Recommends another browser to Firefox users until they dismiss the advice. The dismissal goes to
 * local storage, so it outlasts a reload, and to component state, so the bar goes at once.
 */
import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { getBrowserName } from '#core/interface/browser.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Banner } from './Banner.tsx';
import styles from './InfoBannerBrowserRecommendation.module.css';

const KEY = LOCAL_STORAGE_KEYS.INFO_BAR_BROWSER_RECOMMENDATION_DISMISSED;

export function InfoBannerBrowserRecommendation() {
  const { isUserB2B } = useUserCapabilities();
  // Browser and storage are read on mounting only. A key that was never set reads as null, which
  // counts as not dismissed.
  const [isShown, setIsShown] = useState(
    () => getBrowserName().toLowerCase() === 'firefox' && localStorage.getItem(KEY) !== 'true',
  );
  if (!isShown) return null;

  const dismiss = () => {
    localStorage.setItem(KEY, 'true');
    setIsShown(false);
  };
  // Passed into the translated sentence as a value, so each language can place it where it fits.
  const button = (
    <button type="button" className={styles.button} onClick={dismiss}>
      <FormattedMessage id="Layouts.InfoBar.browser_recommendation_button_text" />
    </button>
  );
  return (
    <Banner colorScheme={isUserB2B ? 'brand-b2b' : 'brand-b2c'}>
      <span>
        <FormattedMessage id="Layouts.InfoBar.browser_recommendation" values={{ buttonText: button }} />
      </span>
    </Banner>
  );
}
