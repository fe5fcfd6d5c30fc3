import styles from './NameAndNumber.module.css';

/** Shows the name above the phone number, or the number alone if there is no name. */
export const NameAndNumber = ({ name, number }: { name: string; number: string }) => (
  <span className={styles.texts}>
    {name && <span className={styles.name}>{name}</span>}
    {number && <span className={styles.number}>{number}</span>}
  </span>
);
