import type { CSSProperties, KeyboardEvent, Ref, UIEventHandler } from 'react';
import { useIntl } from 'react-intl';
import type { ContactPhoneOption } from '#core/contacts/labels.ts';
import { DropdownParts } from '#ui/dropdown/DropdownParts.tsx';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import styles from './DropdownPhoneNumber.module.css';
import { DropdownPhoneNumberOption } from './DropdownPhoneNumberOption.tsx';

type Props = {
  className?: string;
  title: string;
  /** The id of the list itself, for the field that it belongs to. */
  listId?: string;
  optionList: ContactPhoneOption[];
  onClickItem: (phoneNumber: string, contactId?: string) => void;
  /** Lets the parent add options as the user nears the end of the list. */
  onScroll?: UIEventHandler;
  style?: CSSProperties;
  ref?: Ref<HTMLDivElement>;
};

/** Moves the focus with the arrow keys. The input above focuses the first row. */
function moveFocus(event: KeyboardEvent): void {
  const row = document.activeElement;
  const next = { ArrowDown: row?.nextElementSibling, ArrowUp: row?.previousElementSibling }[event.key];
  if (next === undefined) return;
  event.preventDefault();
  if (next instanceof HTMLElement) next.focus();
}

/** The contacts' numbers that a field suggests; its owner finds them, and places the list. */
export function DropdownPhoneNumber({
  className,
  title,
  listId,
  optionList,
  onClickItem,
  onScroll,
  style,
  ref,
}: Props) {
  const { formatMessage } = useIntl();
  const { togglePopover } = usePopoverContext();

  const choose = (phoneNumber: string, contactId?: string) => {
    onClickItem(phoneNumber, contactId);
    togglePopover();
  };

  return (
    <DropdownParts.Content ref={ref} style={style} className={className}>
      <div className={styles.title}>{title}</div>
      {optionList.length > 0 ? (
        <DropdownParts.List
          id={listId}
          role="listbox"
          aria-label={title}
          className={styles.list}
          onScroll={onScroll}
          onKeyDown={moveFocus}
        >
          {optionList.map((option, position) => (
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
