import styles from './NameAndNumber.module.css';

/** Who it is over the phone number; without a name, the number alone. */
export const NameAndNumber = ({ name, number }: { name: string; number: string }) => (
  <span className={styles.texts}>
    {name && <span className={styles.name}>{name}</span>}
    {number && <span className={styles.number}>{number}</span>}
  </span>
);
