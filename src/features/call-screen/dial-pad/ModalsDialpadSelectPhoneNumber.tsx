import { type KeyboardEvent, useEffect, useId, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useSuggestedContacts } from '#components/contact-number-selector/useSuggestedContacts.ts';
import { getComboboxProps } from '#components/dropdowns/phone-number/comboboxProps.ts';
import { DropdownPhoneNumber } from '#components/dropdowns/phone-number/DropdownPhoneNumber.tsx';
import { PhoneNumberWithCallingCode } from '#components/phone-inputs/PhoneNumberWithCallingCode.tsx';
import { useSearchAnnouncement } from '#components/search-results/useSearchAnnouncement.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectAllowedCountries } from '#core/user/selectors.ts';
import { markEscapeHandled } from '#ui/escape/handledEscape.ts';
import { useClickOutside } from '#ui/popover/useClickOutside.ts';
import { useDropdownPopper } from '#ui/popover/useDropdownPopper.ts';
import { useFocusLeave } from '#ui/popover/useFocusLeave.ts';
import styles from './ModalsDialpadSelectPhoneNumber.module.css';
import { PhoneNumberInput } from './PhoneNumberInput.tsx';
import type { TypedNumber } from './typedNumber.ts';

type Props = {
  typedNumber: TypedNumber;
  hasError: boolean;
  isDisabled: boolean;
  onCountryChange: (countryCode: string) => void;
  onTextChange: (text: string) => void;
  onContactChoose: (contact: SimpleContact | undefined, phoneNumber: string) => void;
};

const LIST_PLACE = { placement: 'bottom-end', gutter: 1 } as const;

/** The field for the number, which also finds contacts by their names. */
export function ModalsDialpadSelectPhoneNumber({
  typedNumber,
  hasError,
  isDisabled,
  onCountryChange,
  onTextChange,
  onContactChoose,
}: Props) {
  const { formatMessage } = useIntl();
  const countries = useAppSelector(selectAllowedCountries);
  const [isListWanted, setIsListWanted] = useState(false);
  const [field, setField] = useState<HTMLElement | null>(null);
  const [list, setList] = useState<HTMLElement | null>(null);
  const input = useRef<HTMLInputElement>(null);
  const listId = useId();
  const { contacts, options, hasMore, onScroll } = useSuggestedContacts(typedNumber.text);

  const isListOpen = isListWanted && !isDisabled && (typedNumber.text !== '' || options.length > 0);
  const closeList = () => setIsListWanted(false);
  useSearchAnnouncement({ searchText: isListOpen ? typedNumber.text : '', count: options.length, hasMore });
  useDropdownPopper({
    referenceElement: field,
    dropdownElement: list,
    isOpen: isListOpen,
    popperInstanceProps: LIST_PLACE,
  });
  useClickOutside([field], closeList, isListOpen);
  useFocusLeave({ referenceElement: field, isDisabled: !isListOpen, onFocusLeave: closeList });

  // Only once: a call that comes in disables the field for a while, and the user may still be typing its note afterwards.
  const hadFocus = useRef(false);
  useEffect(() => {
    if (isDisabled || hadFocus.current) return;
    hadFocus.current = true;
    input.current?.focus();
  }, [isDisabled]);

  const onKeyDown = (event: KeyboardEvent) => {
    if (!isListOpen) return;
    if (event.key === 'Escape') {
      markEscapeHandled(event.nativeEvent);
      closeList();
      input.current?.focus();
    } else if (event.key === 'ArrowDown' && event.target === input.current) {
      event.preventDefault();
      list?.querySelector<HTMLElement>('[role=option]')?.focus();
    }
  };

  const changeText = (text: string) => {
    onTextChange(text);
    setIsListWanted(true);
    input.current?.focus();
  };

  const choose = (phoneNumber: string, contactId?: string) => {
    onContactChoose(
      contacts.find(({ id }) => id === contactId),
      phoneNumber,
    );
    input.current?.focus();
    closeList();
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it hears the keys of the field and the list inside.
    <div ref={setField} className={styles.field} onKeyDown={onKeyDown}>
      <PhoneNumberWithCallingCode
        countryCode={typedNumber.countryCode}
        countryList={countries}
        onCountryMenuOpen={closeList}
        onCountryChange={(countryCode) => {
          onCountryChange(countryCode);
          input.current?.focus();
        }}
        isDisabled={isDisabled}
        hasError={hasError}
      >
        <PhoneNumberInput
          ref={input}
          {...getComboboxProps(listId, isListOpen && options.length > 0)}
          typedNumber={typedNumber}
          onTextChange={changeText}
          onFocus={() => setIsListWanted(!typedNumber.contactName)}
          disabled={isDisabled}
          placeholder={formatMessage({ id: 'DialPad.enter_name_or_number' })}
          aria-label={formatMessage({ id: 'DialPad.enter_name_or_number' })}
          aria-invalid={hasError}
        />
      </PhoneNumberWithCallingCode>
      {isListOpen && (
        <DropdownPhoneNumber
          ref={setList}
          listId={listId}
          className={styles.list}
          title={formatMessage({ id: typedNumber.text ? 'DialPad.search_results' : 'DialPad.most_recent_contacts' })}
          optionList={options}
          onClickItem={choose}
          onScroll={onScroll}
        />
      )}
    </div>
  );
}
