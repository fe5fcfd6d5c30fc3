/*
 * Shows a tiny crown followed by a translated label.
 */
import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import styles from './PremiumBadge.module.css';

export function PremiumBadge() {
  // The explicit space separates icon and text, since JSX drops the line break between them.
  return (
    <span className={styles.badge}>
      <IconCommon name={IconName.PREMIUM_CROWN} size={IconSize.TINY} />{' '}
      <FormattedMessage id="Header.Menu.premium_badge_label" />
    </span>
  );
}
