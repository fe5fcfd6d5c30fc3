import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { DropdownPhoneNumber } from '#components/dropdowns/phone-number/DropdownPhoneNumber.tsx';
import { usePhoneNumberSuggestions } from '#components/dropdowns/phone-number/usePhoneNumberSuggestions.ts';
import { PhoneNumberWithCallingCode } from '#components/phone-inputs/PhoneNumberWithCallingCode.tsx';
import type { SimpleContact } from '#core/contacts/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectAllowedCountries } from '#core/user/selectors.ts';
import styles from './ModalsDialpadSelectPhoneNumber.module.css';
import { PhoneNumberInput } from './PhoneNumberInput.tsx';
import type { TypedNumber } from './typedNumber.ts';

type Props = {
  typedNumber: TypedNumber;
  hasError: boolean;
  isDisabled: boolean;
  onCountryChange: (countryCode: string) => void;
  onNumberChange: (changed: TypedNumber) => void;
  onContactChoose: (contact: SimpleContact | undefined, phoneNumber: string) => void;
};

const LIST_PLACE = { placement: 'bottom-end', gutter: 1 } as const;

/** The field for the number, which also finds contacts by their names. */
export function ModalsDialpadSelectPhoneNumber({
  typedNumber,
  hasError,
  isDisabled,
  onCountryChange,
  onNumberChange,
  onContactChoose,
}: Props) {
  const { formatMessage } = useIntl();
  const countries = useAppSelector(selectAllowedCountries);
  const input = useRef<HTMLInputElement>(null);
  const { contacts, closeList, fieldProps, inputProps, listProps } = usePhoneNumberSuggestions({
    input,
    text: typedNumber.text,
    // Nothing is suggested in place of a chosen contact, until the number is edited.
    isDisabled: isDisabled || typedNumber.contactName !== undefined,
  });

  // Only once: a call that comes in disables the field for a while, and the user may still be typing its note afterwards.
  const hadFocus = useRef(false);
  useEffect(() => {
    if (isDisabled || hadFocus.current) return;
    hadFocus.current = true;
    input.current?.focus();
  }, [isDisabled]);

  const changeNumber = (changed: TypedNumber) => {
    onNumberChange(changed);
    input.current?.focus();
  };

  const choose = (phoneNumber: string, contactId?: string) => {
    onContactChoose(
      contacts.find(({ id }) => id === contactId),
      phoneNumber,
    );
    input.current?.focus();
  };

  return (
    <div {...fieldProps} className={styles.field}>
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
          {...inputProps}
          typedNumber={typedNumber}
          onNumberChange={changeNumber}
          disabled={isDisabled}
          placeholder={formatMessage({ id: 'DialPad.enter_name_or_number' })}
          aria-label={formatMessage({ id: 'DialPad.enter_name_or_number' })}
          aria-invalid={hasError}
        />
      </PhoneNumberWithCallingCode>
      {listProps && <DropdownPhoneNumber {...listProps} place={LIST_PLACE} onClickItem={choose} />}
    </div>
  );
}
