import type { ComponentProps, ReactNode } from 'react';
import { classNames } from '#ui/classNames.ts';
import { Radio } from '#ui/radio/Radio.tsx';
import styles from './RadioGroupItem.module.css';

type Props = Omit<ComponentProps<typeof Radio>, 'colorScheme'> & {
  label: ReactNode;
  /** Stands right after the label. */
  addOn?: ReactNode;
  description?: ReactNode;
  price?: ReactNode;
};

export function RadioGroupItem({ label, addOn, description, price, checked, className, children, ...others }: Props) {
  return (
    <Radio
      {...others}
      colorScheme="b2c"
      checked={checked}
      className={classNames(styles.card, checked && styles.chosen, className)}
    >
      <span className={styles.label}>
        <span>{label}</span>
        {addOn}
      </span>
      {description && <span className={styles.description}>{description}</span>}
      {price && <span className={styles.price}>{price}</span>}
      {children}
    </Radio>
  );
}
