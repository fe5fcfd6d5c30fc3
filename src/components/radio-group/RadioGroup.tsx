import type { ReactNode } from 'react';
import styles from './RadioGroup.module.css';
import { RadioGroupItem } from './RadioGroupItem.tsx';

type Props = {
  children: ReactNode;
  /** Pixels between two cards. */
  gap?: number;
};

/** Offers of which one can be chosen, under each other. */
export function RadioGroup({ children, gap = 15 }: Props) {
  return (
    <div className={styles.group} style={{ '--spacing': `${gap}px` }}>
      {children}
    </div>
  );
}
RadioGroup.Item = RadioGroupItem;
