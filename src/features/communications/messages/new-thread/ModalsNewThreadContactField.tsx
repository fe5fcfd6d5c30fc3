import { type KeyboardEvent, useMemo, useRef } from 'react';
import { useIntl } from 'react-intl';
import { DropdownPhoneNumber } from '#components/dropdowns/phone-number/DropdownPhoneNumber.tsx';
import { usePhoneNumberSuggestions } from '#components/dropdowns/phone-number/usePhoneNumberSuggestions.ts';
import type { Recipient } from '#core/messages/new-thread/types.ts';
import { selectRecentThreadContacts } from '#core/messages/threads/selectors.ts';
import type { PopperInstanceProps } from '#ui/popover/useDropdownPopper.ts';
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
  const input = useRef<HTMLInputElement>(null);
  const excludedIds = useMemo(() => new Set(recipients.map(({ contact }) => contact?.id)), [recipients]);
  const typed = text.trim();
  const isDisabled = isInputDisabled || isSending;
  const { fieldProps, inputProps, listProps } = usePhoneNumberSuggestions({
    input,
    text,
    isDisabled,
    selectRecentContacts: selectRecentThreadContacts,
    excludedIds,
    onLeave() {
      if (typed && !isDisabled) onSelectContact(typed);
    },
  });
  const focusInput = useFocusRequest(() => input.current, hasFocusInitially);

  const handleInputKey = (event: KeyboardEvent) => {
    if (event.nativeEvent.isComposing) return;
    const last = recipients.at(-1);
    if ((event.key === 'Enter' || event.key === 'Tab') && typed) {
      event.preventDefault();
      onSelectContact(typed);
    } else if (event.key === 'Backspace' && !text && last) {
      onRemoveContact(last.id);
    }
  };

  const placeholder = formatMessage({ id: 'ModalNewThread.contact_field_placeholder' });
  return (
    // biome-ignore lint/a11y: it passes a click on to the input.
    <div {...fieldProps} className={styles.field} onClick={() => focusInput()}>
      {recipients.map((recipient) => (
        <ModalsNewThreadContactFieldThumb
          key={recipient.id}
          recipient={recipient}
          isDisabled={isSending}
          onRemove={onRemoveContact}
        />
      ))}
      <input
        {...inputProps}
        className={styles.input}
        autoComplete="off"
        aria-label={placeholder}
        placeholder={recipients.length === 0 ? placeholder : ''}
        value={text}
        disabled={isDisabled}
        onKeyDown={handleInputKey}
        onChange={({ currentTarget }) => onChangeText(currentTarget.value)}
      />
      {listProps && (
        <DropdownPhoneNumber
          // A chip moves the input, so the list is placed anew.
          key={recipients.length}
          {...listProps}
          anchor={input.current}
          place={LIST_PLACE}
          className={styles.list}
          onClickItem={onSelectContact}
        />
      )}
    </div>
  );
}
