import { DEFAULT_REGION, parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { keepDigits } from '#core/text.ts';

export type TypedNumber = {
  text: string;
  /** The country assumed for a number without "+". */
  countryCode: string;
  /** The name of the contact whose number was chosen. Editing the number clears it. */
  contactName?: string;
};

export const readTypedNumber = ({ text, countryCode }: TypedNumber) => parsePhoneNumber(text.trim(), countryCode);

/** Takes over a new text. Its "+" and the digits after it tell the country. */
export const changeText = ({ countryCode }: TypedNumber, text: string): TypedNumber => ({
  text,
  countryCode: parsePhoneNumber(text.trim())?.country ?? countryCode,
});

export const startWithNumber = (phoneNumber: string): TypedNumber =>
  changeText(
    { text: '', countryCode: DEFAULT_REGION },
    parsePhoneNumber(phoneNumber)?.formatInternational() ?? phoneNumber,
  );

/** Reads the same number in another country. */
export function changeCountry(typedNumber: TypedNumber, countryCode: string): TypedNumber {
  const nationalNumber = readTypedNumber(typedNumber)?.nationalNumber;
  const moved = nationalNumber && parsePhoneNumber(nationalNumber, countryCode);
  return changeText({ text: '', countryCode }, moved ? moved.formatInternational() : typedNumber.text);
}

/** Groups the digits of a complete number. An edit that changes only the spaces is kept as it is. */
export function formatWhileTyping({ text: previousText, countryCode }: TypedNumber, text: string): string {
  if (keepDigits(text) === keepDigits(previousText)) return text;
  const number = parsePhoneNumber(text.trim(), countryCode);
  return number?.isValid() ? number.formatInternational() : text;
}

/** Where the caret belongs in a regrouped text: right after the digit that was typed, as seen from the end. */
export function findCaret(text: string, digitsAfterCaret: number): number {
  let caret = text.length;
  for (let digits = 0; digits < digitsAfterCaret && caret > 0; caret -= 1) {
    if (/\d/.test(text.charAt(caret - 1))) digits += 1;
  }
  return text.slice(0, caret).trimEnd().length;
}
