import type { ComponentProps } from 'react';
import fallbackFlag from '../flags/fallback-flag.svg';
import styles from './FallbackFlag.module.css';

/** Holds the place of a flag. */
export function FallbackFlag(props: ComponentProps<'img'>) {
  return (
    <span className={styles.flag}>
      <img alt="" src={fallbackFlag} {...props} />
    </span>
  );
}
