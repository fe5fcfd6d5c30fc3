/*
 * Draws a button that holds only an icon. The translated label goes into aria-label, since there
 * is no text to name it, and onClick is called without the event.
 */
import { useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import styles from './ChangeRenewalPeriodButton.module.css';

export function ChangeRenewalPeriodButton({ onClick }: { onClick: () => void }) {
  const label = useIntl().formatMessage({ id: 'Modals.RenewalPeriod.button_update' });
  return (
    <button type="button" className={styles.button} aria-label={label} onClick={() => onClick()}>
      <glyphs.EDIT className={styles.icon} />
    </button>
  );
}
