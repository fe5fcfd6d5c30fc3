import { type KeyboardEvent, useId, useMemo, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useSuggestedContacts } from '#components/contact-number-selector/useSuggestedContacts.ts';
import { getComboboxProps } from '#components/dropdowns/phone-number/comboboxProps.ts';
import { DropdownPhoneNumber } from '#components/dropdowns/phone-number/DropdownPhoneNumber.tsx';
import { useSearchAnnouncement } from '#components/search-results/useSearchAnnouncement.ts';
import type { Recipient } from '#core/messages/new-thread/types.ts';
import { selectRecentThreadContacts } from '#core/messages/threads/selectors.ts';
import { markEscapeHandled } from '#ui/escape/handledEscape.ts';
import { useClickOutside } from '#ui/popover/useClickOutside.ts';
import { type PopperInstanceProps, useDropdownPopper } from '#ui/popover/useDropdownPopper.ts';
import { useFocusLeave } from '#ui/popover/useFocusLeave.ts';
import { useFocusRequest } from '../composer/useFocusRequest.ts';
import styles from './ModalsNewThreadContactField.module.css';
import { ModalsNewThreadContactFieldThumb } from './ModalsNewThreadContactFieldThumb.tsx';

type Props = {
  recipients: Recipient[];
  text: string;
  hasFocusInitially: boolean;
  /** No recipient can be added; removing one still works. */
  isInputDisabled: boolean;
  isSending: boolean;
  onChangeText: (text: string) => void;
  onSelectContact: (phoneNumber: string, contactId?: string) => void;
  onRemoveContact: (id: string) => void;
};

/** The list has a width of its own, since the input can be as narrow as one character. */
const LIST_PLACE: PopperInstanceProps = {
  placement: 'bottom-start',
  gutter: 18,
  popperModifiers: [
    { name: 'setDropdownWidth', enabled: false },
    { name: 'preventOverflow', options: { boundary: 'clippingParents', padding: 12 } },
  ],
};

/** The recipients as chips, and an input that takes a number or finds a contact. */
export function ModalsNewThreadContactField({
  recipients,
  text,
  hasFocusInitially,
  isInputDisabled,
  isSending,
  onChangeText,
  onSelectContact,
  onRemoveContact,
}: Props) {
  const { formatMessage } = useIntl();
  const [field, setField] = useState<HTMLElement | null>(null);
  const input = useRef<HTMLInputElement>(null);
  const [list, setList] = useState<HTMLElement | null>(null);
  const [isListWanted, setIsListWanted] = useState(false);
  const excludedIds = useMemo(() => new Set(recipients.map(({ contact }) => contact?.id)), [recipients]);
  const typed = text.trim();
  const listId = useId();
  const { options, hasMore, onScroll } = useSuggestedContacts(typed, {
    selectRecentContacts: selectRecentThreadContacts,
    excludedIds,
  });

  const focusInput = useFocusRequest(() => input.current, hasFocusInitially);
  const isDisabled = isInputDisabled || isSending;
  const isListOpen = isListWanted && !isDisabled && (typed !== '' || options.length > 0);
  const closeList = () => setIsListWanted(false);
  useSearchAnnouncement({ searchText: isListOpen ? typed : '', count: options.length, hasMore });
  useDropdownPopper({
    referenceElement: input.current,
    dropdownElement: list,
    isOpen: isListOpen,
    popperInstanceProps: LIST_PLACE,
  });

  const leave = () => {
    closeList();
    if (typed && !isDisabled) onSelectContact(typed);
  };
  useClickOutside([field], leave);
  useFocusLeave({ referenceElement: field, isDisabled: false, onFocusLeave: leave });

  const handleInputKey = (event: KeyboardEvent) => {
    if (event.nativeEvent.isComposing) return;
    const last = recipients.at(-1);
    if ((event.key === 'Enter' || event.key === 'Tab') && typed) {
      event.preventDefault();
      onSelectContact(typed);
    } else if (event.key === 'Backspace' && !text && last) {
      onRemoveContact(last.id);
    } else if (event.key === 'ArrowDown') {
      event.preventDefault();
      setIsListWanted(true);
      list?.querySelector<HTMLElement>('[role=option]')?.focus();
    }
  };

  const closeListOnEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || !isListOpen) return;
    markEscapeHandled(event.nativeEvent);
    input.current?.focus();
    closeList();
  };

  const placeholder = formatMessage({ id: 'ModalNewThread.contact_field_placeholder' });
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it passes a click on to the input, and hears Escape for the list.
    <div ref={setField} className={styles.field} onClick={() => focusInput()} onKeyDown={closeListOnEscape}>
      {recipients.map((recipient) => (
        <ModalsNewThreadContactFieldThumb
          key={recipient.id}
          recipient={recipient}
          isDisabled={isSending}
          onRemove={onRemoveContact}
        />
      ))}
      <input
        ref={input}
        {...getComboboxProps(listId, isListOpen && options.length > 0)}
        className={styles.input}
        autoComplete="off"
        aria-label={placeholder}
        placeholder={recipients.length === 0 ? placeholder : ''}
        value={text}
        disabled={isDisabled}
        onFocus={() => setIsListWanted(true)}
        onKeyDown={handleInputKey}
        onChange={({ currentTarget }) => {
          onChangeText(currentTarget.value);
          setIsListWanted(true);
        }}
      />
      {isListOpen && (
        <DropdownPhoneNumber
          // A chip moves the input, so the list is placed anew.
          key={recipients.length}
          ref={setList}
          listId={listId}
          className={styles.list}
          title={formatMessage({ id: typed ? 'DialPad.search_results' : 'DialPad.most_recent_contacts' })}
          optionList={options}
          onClickItem={onSelectContact}
          onScroll={onScroll}
        />
      )}
    </div>
  );
}
