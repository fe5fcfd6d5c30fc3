import type { Country } from '#core/user/types.ts';
import { CountryFlag } from '../countries/CountryFlag.tsx';
import { DropdownCommonOption } from '../dropdowns/DropdownCommonOption.tsx';
import styles from './DropdownCountryOption.module.css';

/** Its flag is loaded when it is scrolled into view: all flags at once hold up the page for a second. */
export const DropdownCountryOption = ({ country: { code, name, phoneCode } }: { country: Country }) => (
  <DropdownCommonOption className={styles.option}>
    <CountryFlag code={code} className={styles.flag} />
    <span className={styles.name}>{name}</span>
    <span className={styles.phoneCode}>+{phoneCode}</span>
  </DropdownCommonOption>
);
