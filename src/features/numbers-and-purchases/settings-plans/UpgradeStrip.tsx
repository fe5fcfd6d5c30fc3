import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import styles from './UpgradeStrip.module.css';

/** Invites to a larger plan; its child is the button or link that leads there. */
export const UpgradeStrip = ({ children }: { children: ReactNode }) => (
  <div className={styles.strip}>
    <span aria-hidden="true">🚀</span>
    <span className={styles.text}>
      <FormattedMessage id="Pages.Settings.Plans.UserOffer.Banner.upgrade_label" />
    </span>
    {children}
  </div>
);
