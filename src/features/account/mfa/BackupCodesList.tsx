import { useIntl } from 'react-intl';
import { takeFocus } from '#ui/popover/elements.ts';
import styles from './BackupCodesList.module.css';

/** It has the focus at first: on a button, the next Enter would close the dialog before the codes are seen. */
export function BackupCodesList({ codes }: { codes: string[] }) {
  const { formatMessage } = useIntl();
  return (
    <ul
      ref={takeFocus}
      tabIndex={-1}
      aria-label={formatMessage({ id: 'Modals.MfaBackupCodes.title' })}
      className={styles.codes}
      translate="no"
    >
      {codes.map((code) => (
        <li key={code} className={styles.code}>
          {code}
        </li>
      ))}
    </ul>
  );
}
