/*
 * Shows a fixed list of notes about adding a card, one warning and two with a check mark.
 */
import { FormattedMessage } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { Info } from '#components/info/Info.tsx';
import styles from './CardAddingInfo.module.css';

/**
 * The order here is the order on screen, whatever the numbers in the ids say. `as const` keeps
 * each id a literal type instead of a plain string. The ids also serve as React keys, so they must
 * stay unique.
 */
const NOTES = [
  { id: 'Settings.billing_add_card_warning_2', icon: IconName.WARNING, className: styles.warning },
  { id: 'Settings.billing_add_card_warning_1', icon: IconName.CHECK, className: styles.check },
  { id: 'Settings.billing_add_card_warning_3', icon: IconName.CHECK, className: styles.check },
] as const;

export const CardAddingInfo = () => (
  <div className={styles.notes}>
    {NOTES.map(({ id, icon, className }) => (
      <Info key={id} iconName={icon} iconSize={IconSize.TINY} classNameIcon={className}>
        <FormattedMessage id={id} />
      </Info>
    ))}
  </div>
);
