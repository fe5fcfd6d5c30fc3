import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Lozenge.module.css';

type Props = ComponentProps<'span'> & { text: string; colorScheme: 'white' | 'red' | 'green01' | 'green02' | 'grey' };

/** A state in a word, such as "Expired". */
export function Lozenge({ text, colorScheme, className, ...others }: Props) {
  return (
    <span {...others} className={classNames(styles.lozenge, styles[colorScheme], className)}>
      {text}
    </span>
  );
}
