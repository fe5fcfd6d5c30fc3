/*
 * Wraps options in a listbox and, if given, a visible title above it.
 */
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { DropdownParts } from '#ui/dropdown/DropdownParts.tsx';
import styles from './CategorySelectPopUpList.module.css';

/** A part of the list under its own title. */
export function CategorySelectPopUpList({ title = '', children }: { title?: string; children: ReactNode }) {
  // A listbox needs an accessible name, so without a title it gets a translated general one, and
  // no title element is rendered.
  const { formatMessage } = useIntl();
  return (
    <>
      {title && <div className={styles.title}>{title}</div>}
      <DropdownParts.List
        role="listbox"
        aria-label={title || formatMessage({ id: 'Category.CategorySelectPopUp.title_sending_number' })}
      >
        {children}
      </DropdownParts.List>
    </>
  );
}
