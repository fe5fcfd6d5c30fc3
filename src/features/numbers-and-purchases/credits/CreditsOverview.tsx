/*
 * Shows the credit balance and, if there is one, its expiry date, as two items of the same layout.
 * Both values are read from the store through selectors, so the panel follows the store and starts
 * no load itself. While the balance is still unknown its item stays in place, and CreditsDisplay
 * fills the value with a skeleton.
 */
import calendar from '@material-design-icons/svg/round/event.svg?raw';
import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { selectCreditsAmount, selectCreditsExpirationDate } from '#core/billing/credits/selectors.ts';
import { formatShortDate } from '#core/dates.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { CreditsDisplay } from './CreditsDisplay.tsx';
import styles from './CreditsOverview.module.css';
import { CreditsGlyph } from './creditsGlyphs.ts';

const CalendarGlyph = createGlyph(calendar);

export function CreditsOverview() {
  const credits = useAppSelector(selectCreditsAmount);
  // A missing date leaves out the whole second item, so no calendar icon stands without a value.
  const expirationDate = useAppSelector(selectCreditsExpirationDate);

  return (
    <div className={styles.root}>
      <CreditsOverviewItem
        icon={<CreditsGlyph />}
        value={<CreditsDisplay credits={credits} />}
        title={<FormattedMessage id="Modals.CreditsOverview.current_balance" />}
      />
      {expirationDate && (
        <CreditsOverviewItem
          icon={<CalendarGlyph />}
          value={formatShortDate(expirationDate)}
          title={<FormattedMessage id="Modals.CreditsOverview.expire_date" />}
        />
      )}
    </div>
  );
}

const CreditsOverviewItem = ({ icon, value, title }: Record<'icon' | 'value' | 'title', ReactNode>) => (
  <div className={styles.item}>
    {icon}
    <div className={styles.value}>{value}</div>
    <div className={styles.title}>{title}</div>
  </div>
);
