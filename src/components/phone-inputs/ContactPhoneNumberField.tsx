import { useRef, useState } from 'react';
import { DEFAULT_REGION, parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { InputContactPhoneNumber, type InputContactPhoneNumberProps } from './InputContactPhoneNumber.tsx';

type Props = Omit<InputContactPhoneNumberProps, 'onCountryChange' | 'ref'>;

/** A phone number of a contact. It begins with the country of the number; choosing another one empties the field. */
export function ContactPhoneNumberField({ number = '', countryCode = DEFAULT_REGION, ...others }: Props) {
  const input = useRef<HTMLInputElement>(null);
  const [chosenCountryCode, setChosenCountryCode] = useState(parsePhoneNumber(number)?.country ?? countryCode);

  return (
    <InputContactPhoneNumber
      {...others}
      ref={input}
      number={number}
      countryCode={chosenCountryCode}
      onCountryChange={(code) => {
        setChosenCountryCode(code);
        input.current?.focus();
      }}
    />
  );
}
