import { type Ref, useRef } from 'react';
import { useIntl } from 'react-intl';
import type { Country } from '#core/user/types.ts';
import { useMergedRefs } from '#ui/refs.ts';
import { ContactEntryRow } from '../contact-fields/ContactEntryRow.tsx';
import { DropdownPhoneType } from '../dropdowns/DropdownPhoneType.tsx';
import { FieldErrorContext } from '../inputs/FieldErrorContext.ts';
import { InputCore } from '../inputs/InputCore.tsx';
import { PhoneNumberWithCallingCode } from './PhoneNumberWithCallingCode.tsx';
import { usePhoneNumberInput } from './usePhoneNumberInput.ts';

export type InputContactPhoneNumberProps = {
  number?: string;
  /** Receives the number in international form without spaces, or an empty text for what is no number (yet). */
  onChange: (number: string) => void;
  /** The country assumed for a number without "+". */
  countryCode?: string;
  countryList?: Country[];
  onCountryChange?: (countryCode: string) => void;
  /** The translated type, such as "Mobile". */
  type?: string;
  onSelectPhoneType?: (type: string) => void;
  onRemovePhone?: () => void;
  label?: string;
  error?: string;
  className?: string;
  propTestIds?: { input?: string; countryButton?: string; categoryButton?: string; categoryDropdown?: string };
  /** The number field. */
  ref?: Ref<HTMLInputElement>;
};

const doNothing = () => {};

export function InputContactPhoneNumber({
  number = '',
  onChange,
  countryCode,
  countryList = [],
  onCountryChange = doNothing,
  type,
  onSelectPhoneType = doNothing,
  onRemovePhone,
  label = '',
  error,
  className,
  propTestIds = {},
  ref,
}: InputContactPhoneNumberProps) {
  const { formatMessage } = useIntl();
  const placeholder = formatMessage({ id: 'InputContactPhoneNumber.placeholder' });
  const inputRef = useRef<HTMLInputElement>(null);
  const mergedRef = useMergedRefs(inputRef, ref);
  const { defaultValue, currentCountryCode, onChangeHandler } = usePhoneNumberInput({
    value: number,
    onChange,
    countryCode,
    ref: inputRef,
  });

  return (
    <ContactEntryRow
      label={label}
      error={error}
      className={className}
      onRemove={onRemovePhone}
      removeLabel={formatMessage({ id: 'Components.ContactFields.remove_phone' })}
      typeDropdown={
        <DropdownPhoneType
          selectedValue={type}
          onSelect={onSelectPhoneType}
          propTestIds={{ button: propTestIds.categoryButton, dropdown: propTestIds.categoryDropdown }}
        />
      }
    >
      <FieldErrorContext.Consumer>
        {(fieldError) => (
          <PhoneNumberWithCallingCode
            countryCode={currentCountryCode}
            countryList={countryList}
            onCountryChange={onCountryChange}
            hasError={fieldError['aria-invalid']}
            propTestId={propTestIds.countryButton}
          >
            <InputCore
              {...fieldError}
              ref={mergedRef}
              defaultValue={defaultValue}
              onChange={onChangeHandler}
              ariaLabel={label || placeholder}
              placeholder={placeholder}
              propTestId={propTestIds.input}
            />
          </PhoneNumberWithCallingCode>
        )}
      </FieldErrorContext.Consumer>
    </ContactEntryRow>
  );
}
