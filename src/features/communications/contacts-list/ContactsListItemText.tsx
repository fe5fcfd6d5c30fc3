/*
 * Draws the rows that hold no contact: a heading for a source, or a notice in place of its
 * contacts.
 */
import { FormattedMessage } from 'react-intl';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { classNames } from '#ui/classNames.ts';
import styles from './ContactsListItemText.module.css';
import type { ContactsListItem } from './contactsListItems.ts';

/**
 * The contact row is excluded by type, so the caller must check the row type before it renders
 * this component.
 */
type Props = { row: Exclude<ContactsListItem, { type: 'CONTACT' }>; isFirst: boolean };

/** A row that is no contact: the title of a source, or what stands in place of its contacts. */
export function ContactsListItemText({ row, isFirst }: Props) {
  // The first title goes without the extra class that sets off the later groups.
  if (row.type === 'GROUP_TITLE') {
    return (
      <h2 className={classNames(styles.title, !isFirst && styles.later)}>
        {row.title} <FormattedMessage id="Contacts.contacts_string" />
      </h2>
    );
  }
  // Three notices share this box. Only the short search text has its own message; an empty result
  // reads the same for own contacts and for a CRM.
  return (
    <div className={styles.notice}>
      {row.type === 'LOADING_SKELETON' ? (
        <LoadingSkeleton />
      ) : (
        <FormattedMessage
          id={row.type === 'CRM_REFINE_SEARCH_QUERY' ? 'Contacts.refine_search_query' : 'Contacts.no_matches_found'}
        />
      )}
    </div>
  );
}
