/*
 * Offers two ways to start as a pair of boxes. The first goes to the calls page through the
 * router, within this app; the second opens the extension's store page in a new tab and leaves
 * this page where it is. Only the second depends on the browser, and it is also marked as hidden
 * on a phone.
 */
import { useIntl } from 'react-intl';
import { useNavigate } from 'react-router';
import { IconChromeStore } from '#components/icon/IconChromeStore.tsx';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { isChrome } from '#core/interface/browser.ts';
import { EXTERNAL_URLS } from '#core/settings.ts';
import { classNames } from '#ui/classNames.ts';
import { Box } from './Box.tsx';
import styles from './ProductBoxes.module.css';

export function ProductBoxes({ className }: { className?: string }) {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  // One answer drives two props, so they cannot disagree: in Chrome the box is enabled and has no
  // tooltip, elsewhere it is disabled and the tooltip gives the reason.
  const isExtensionUsable = isChrome();
  return (
    <div className={classNames(styles.boxes, className)}>
      <Box
        icon={
          <span className={styles.disc}>
            <IconCommon name={IconName.LAPTOP} />
          </span>
        }
        title={formatMessage({ id: 'Feature.GetStarted.ProductBoxes.WebApp.title' })}
        description={formatMessage({ id: 'Feature.GetStarted.ProductBoxes.WebApp.description' })}
        onClick={() => navigate(AppRoute.CALLS)}
      />
      <Box
        icon={<IconChromeStore className={styles.store} />}
        title={formatMessage({ id: 'Feature.GetStarted.ProductBoxes.ChromeExtension.title' })}
        description={formatMessage({ id: 'Feature.GetStarted.ProductBoxes.ChromeExtension.description' })}
        hiddenMobile
        disabled={!isExtensionUsable}
        tooltipText={
          isExtensionUsable
            ? undefined
            : formatMessage({ id: 'Feature.GetStarted.ProductBoxes.ChromeExtension.tooltip_disabled' })
        }
        onClick={() => window.open(EXTERNAL_URLS.CHROME_EXT_STORE_URL, '_blank')}
      />
    </div>
  );
}
