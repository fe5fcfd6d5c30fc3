/*
 * Draws a horizontal rule styled by its own class.
 */
import styles from './Separator.module.css';

export const Separator = () => <hr className={styles.separator} />;
