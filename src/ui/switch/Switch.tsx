import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Switch.module.css';

type Props = ComponentProps<'input'> & { colorScheme?: 'brand' | 'b2b' | 'b2c' | 'translucent' };

/** A switch drawn over a native checkbox. Other properties go to that input. */
export function Switch({ className, colorScheme = 'brand', onChange = () => {}, ...others }: Props) {
  return (
    <label className={classNames(styles.switch, className)}>
      <input {...others} onChange={onChange} type="checkbox" className={styles.input} />
      <span className={classNames(styles.lever, styles[colorScheme])} />
    </label>
  );
}
Switch.displayName = 'Switch';
