import styles from './BackupCodesList.module.css';

export const BackupCodesList = ({ codes }: { codes: string[] }) => (
  <ul className={styles.codes} translate="no">
    {codes.map((code) => (
      <li key={code} className={styles.code}>
        {code}
      </li>
    ))}
  </ul>
);
