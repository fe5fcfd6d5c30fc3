import { type KeyboardEvent, type UIEventHandler, useState } from 'react';
import { useIntl } from 'react-intl';
import type { ContactPhoneOption } from '#core/contacts/labels.ts';
import { classNames } from '#ui/classNames.ts';
import { DropdownParts } from '#ui/dropdown/DropdownParts.tsx';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import { type PopperInstanceProps, useDropdownPopper } from '#ui/popover/useDropdownPopper.ts';
import { useSearchAnnouncement } from '../../search-results/useSearchAnnouncement.ts';
import styles from './DropdownPhoneNumber.module.css';
import { DropdownPhoneNumberOption } from './DropdownPhoneNumberOption.tsx';

type Props = {
  /** The id of the list itself, for the input that it belongs to. */
  id: string;
  /** The list is placed at this element. */
  anchor: HTMLElement | null;
  place: PopperInstanceProps;
  searchText: string;
  options: ContactPhoneOption[];
  /** More options than these exist. */
  hasMore: boolean;
  onClickItem: (phoneNumber: string, contactId?: string) => void;
  /** Lets the parent add options as the user nears the end of the list. */
  onScroll: UIEventHandler;
  className?: string;
};

/** Moves the focus with the arrow keys. The input above focuses the first row. */
function moveFocus(event: KeyboardEvent): void {
  const row = document.activeElement;
  const next = { ArrowDown: row?.nextElementSibling, ArrowUp: row?.previousElementSibling }[event.key];
  if (next === undefined) return;
  event.preventDefault();
  if (next instanceof HTMLElement) next.focus();
}

/** The contacts' numbers that a field suggests: see `usePhoneNumberSuggestions`. */
export function DropdownPhoneNumber({
  id,
  anchor,
  place,
  searchText,
  options,
  hasMore,
  onClickItem,
  onScroll,
  className,
}: Props) {
  const { formatMessage } = useIntl();
  const { togglePopover } = usePopoverContext();
  const [dropdown, setDropdown] = useState<HTMLElement | null>(null);
  const title = formatMessage({ id: searchText ? 'DialPad.search_results' : 'DialPad.most_recent_contacts' });
  useSearchAnnouncement({ searchText, count: options.length, hasMore });
  useDropdownPopper({
    referenceElement: anchor,
    dropdownElement: dropdown,
    isOpen: true,
    popperInstanceProps: place,
  });

  const choose = (phoneNumber: string, contactId?: string) => {
    onClickItem(phoneNumber, contactId);
    togglePopover();
  };

  return (
    <DropdownParts.Content
      ref={setDropdown}
      className={classNames(styles.dropdown, className)}
      // Leaves the focus in the input, where the user goes on typing.
      onMouseDown={(event) => event.preventDefault()}
    >
      <div className={styles.title}>{title}</div>
      {options.length > 0 ? (
        <DropdownParts.List
          id={id}
          role="listbox"
          aria-label={title}
          // A list that scrolls would get the focus by the Tab key, though only its rows hear the arrow keys.
          tabIndex={-1}
          className={styles.list}
          onScroll={onScroll}
          onKeyDown={moveFocus}
        >
          {options.map((option, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a contact can hold the same number twice.
            <DropdownPhoneNumberOption key={position} {...option} onClick={choose} />
          ))}
        </DropdownParts.List>
      ) : (
        <div className={styles.noResults}>{formatMessage({ id: 'DropdownPhoneNumber.search_no_results' })}</div>
      )}
    </DropdownParts.Content>
  );
}
