/*
 * Lays out one suggestion inside a dropdown item, which receives all the props not used here.
 */
import { classNames } from '../classNames.ts';
import { DropdownItem, type DropdownItemProps } from '../dropdown/DropdownItem.tsx';
import styles from './AutocompleteItem.module.css';

export type AutocompleteItemProps = DropdownItemProps & {
  primaryText: string;
  secondaryText?: string;
  variant?: 'default' | 'two-line';
};

/** A suggestion in one line or in two. */
export function AutocompleteItem({
  primaryText,
  secondaryText,
  variant = 'default',
  children,
  className,
  ...others
}: AutocompleteItemProps) {
  // Two lines need a second text; without one the item keeps the one-line look. On one line a
  // comma joins the texts, as in "12 rue de la Gare, Lille", and in two-line form it is left out.
  const isTwoLine = variant === 'two-line' && !!secondaryText;
  return (
    <DropdownItem {...others} className={classNames(styles.item, isTwoLine && styles.twoLine, className)}>
      <span className={styles.primary}>{primaryText}</span>
      {secondaryText && (
        <span className={styles.secondary}>
          {!isTwoLine && ', '}
          {secondaryText}
        </span>
      )}
      {children}
    </DropdownItem>
  );
}
AutocompleteItem.displayName = 'AutocompleteItem';
