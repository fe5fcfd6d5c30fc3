import type { ComponentProps, KeyboardEvent, ReactNode } from 'react';
import { classNames } from '../classNames.ts';
import styles from './CurrentlySelectedItem.module.css';
import { SelectArrow } from './SelectArrow.tsx';

type Props = ComponentProps<'div'> & {
  toggleIsOpen: () => void;
  isOpen: boolean;
  isDisabled: boolean;
  addOn?: ReactNode;
  size?: 'default' | 'small';
};

/** The closed select as a form field. */
export function CurrentlySelectedItem({
  toggleIsOpen,
  isOpen,
  isDisabled,
  children,
  addOn,
  className,
  size = 'default',
  ...others
}: Props) {
  const onKeyDown = (event: KeyboardEvent) => {
    // The keyboard navigation of the list may have taken the key.
    if (event.defaultPrevented || isDisabled || (event.key !== 'Enter' && event.key !== ' ')) return;
    event.preventDefault();
    toggleIsOpen();
  };

  return (
    // biome-ignore lint/a11y/useSemanticElements: it shows a copy of the option, which is made of blocks.
    <div
      role="button"
      aria-expanded={isOpen}
      aria-haspopup="listbox"
      aria-disabled={isDisabled}
      data-testid="selected-item-container"
      tabIndex={isDisabled ? -1 : 0}
      onClick={toggleIsOpen}
      onKeyDown={onKeyDown}
      {...others}
      className={classNames(styles.field, styles[size], className)}
    >
      <div className={styles.content}>{children}</div>
      {addOn && <div className={styles.addOn}>{addOn}</div>}
      <SelectArrow isOpen={isOpen} />
    </div>
  );
}
CurrentlySelectedItem.displayName = 'CurrentlySelectedItem';
