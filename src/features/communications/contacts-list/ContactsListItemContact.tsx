/*
 * Draws one contact, the user's own or one from a CRM, as a button that hands the contact back
 * when clicked. It is memoised, so a row renders again only when one of its props changes. That
 * works only while the list passes the same select function each time; an inline function there
 * would render the visible rows again on each scroll change.
 */
import { memo } from 'react';
import { AvatarCommon } from '#components/avatar/AvatarCommon.tsx';
import { SearchHighlightedText } from '#components/page-kit/SearchHighlightedText.tsx';
import rowStyles from '#components/page-kit/SideBarListItem.module.css';
import { getContactTitle } from '#core/contacts/names.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import styles from './ContactsListItemContact.module.css';
import { isIntegrationContact, type ListedContact } from './contactsListItems.ts';

type Props = {
  contact: ListedContact;
  /** The colour of the user's number to which the contact belongs. */
  color?: string;
  /** The index letter at the right edge. */
  dropcap?: string;
  isActive: boolean;
  searchTerm: string;
  /**
   * Receives the contact itself, so one function can serve all rows.
   */
  onSelect: (contact: ListedContact) => void;
};

export const ContactsListItemContact = memo(({ contact, color, dropcap, isActive, searchTerm, onSelect }: Props) => {
  const title = getContactTitle(contact);
  // Picture, star and blocked mark are read from own contacts only. For a CRM contact this is
  // undefined, and the avatar is left with the title.
  const ownContact = isIntegrationContact(contact) ? undefined : contact;
  return (
    <button
      type="button"
      tabIndex={-1}
      aria-current={isActive}
      className={rowStyles.item}
      onClick={() => onSelect(contact)}
    >
      <AvatarCommon
        imageSrc={ownContact?.imageUrl}
        fullName={title}
        backgroundColor={color}
        hasStarIcon={ownContact?.favorite}
        hasBlockedIcon={ownContact?.blocked}
      />
      <span {...testIdProps(testIds.contactsContactListDisplayName)} className={rowStyles.title}>
        <SearchHighlightedText text={title} searchTerm={searchTerm} canPartiallyHighlight />
      </span>
      {dropcap && (
        <span aria-hidden="true" className={styles.dropcap}>
          {dropcap}
        </span>
      )}
    </button>
  );
});
