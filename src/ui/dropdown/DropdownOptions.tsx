import type { ComponentProps } from 'react';
import styles from './DropdownOptions.module.css';

/** The options of a floating list. What stands there beside them, such as a search field, is no part of the listbox. */
export function DropdownOptions(props: ComponentProps<'div'>) {
  return <div role="listbox" {...props} className={styles.options} />;
}
