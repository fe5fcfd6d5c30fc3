/*
 * Shows a phone number, formatted, as a heading; a missing number is passed on as an empty string.
 */
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import styles from './CategoryCommonNumber.module.css';

export const CategoryCommonNumber = ({ number = '' }: { number?: string }) => (
  <h4 className={styles.root}>{formatPhoneNumber(number)}</h4>
);
