import { DEFAULT_REGION, FRENCH_REGIONS, parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { keepDigits } from '#core/text.ts';

export type TypedNumber = {
  text: string;
  /** A "+" and the digits after it tell the country of a number. One without "+" is read in the chosen country. */
  countryCode: string;
  /** The country that the user chose, or started with. */
  chosenCountryCode: string;
  /** What the user typed before the national number, such as 0. In Italy that belongs to the number. */
  prefix?: string;
  /** The name of the contact whose number was chosen. Editing the number clears it. */
  contactName?: string;
};

const readAsWritten = ({ text, countryCode }: TypedNumber) => parsePhoneNumber(text.trim(), countryCode);

/** In North America people dial 011 to call abroad, and no number begins with 00. There it stands for the "+". */
export function readTypedNumber(typedNumber: TypedNumber) {
  const number = readAsWritten(typedNumber);
  if (number?.countryCallingCode !== '1' || number.country !== typedNumber.countryCode) return number;
  // Australians dial 0011 to call abroad. The rest is no number in North America, although it can look like one.
  const numberAbroad = parsePhoneNumber(typedNumber.text.replace(/^\D*00(?!\D*1\D*1)/, '+'));
  return numberAbroad?.isValid() ? numberAbroad : number;
}

/** Takes over a new text, and what the user typed to get it. */
export function changeText(previous: TypedNumber, text: string, typed = text): TypedNumber {
  const { chosenCountryCode } = previous;
  // The first digits after a "+" may not tell the country yet.
  const assumedCountryCode = text.includes('+') ? previous.countryCode : chosenCountryCode;
  const countryCode = parsePhoneNumber(text.trim())?.country ?? assumedCountryCode;
  const number = { text, countryCode, chosenCountryCode };
  if (/^\s*(\+|00)/.test(typed)) {
    // Grouping has put the calling code in the place of the prefix. The user types on behind it, or pastes another code.
    return countryCode === previous.countryCode ? { ...number, prefix: previous.prefix } : number;
  }
  const { nationalNumber = '' } = readAsWritten(number) ?? {};
  const digits = keepDigits(typed);
  return { ...number, prefix: digits.slice(0, Math.max(0, digits.indexOf(nationalNumber))) };
}

/** Takes over what the user has typed or pasted, with the digits of a complete number grouped. */
export const typeText = (typedNumber: TypedNumber, typed: string): TypedNumber =>
  changeText(typedNumber, formatWhileTyping(typedNumber, typed), typed);

const startIn = (countryCode: string): TypedNumber => ({ text: '', countryCode, chosenCountryCode: countryCode });

/** Begins with a number, or with an empty text. A number without "+" is read as the user dials it at home. */
export function startWithNumber(phoneNumber: string, userCountryCode: string): TypedNumber {
  const ownCountryCode = userCountryCode.toUpperCase();
  const countryCode = FRENCH_REGIONS.includes(ownCountryCode) ? DEFAULT_REGION : ownCountryCode;
  return changeText(startIn(countryCode), parsePhoneNumber(phoneNumber)?.formatInternational() ?? phoneNumber);
}

/** Reads the same digits in another country; without the prefix if only so they are a number there. */
export function changeCountry(typedNumber: TypedNumber, countryCode: string): TypedNumber {
  const { text, prefix = '' } = typedNumber;
  const { nationalNumber = '' } = readAsWritten(typedNumber) ?? {};
  const digits = `${prefix}${nationalNumber}`;
  const readings = [digits, nationalNumber].map((typed) => parsePhoneNumber(typed, countryCode));
  const moved = readings.find((number) => number?.isValid()) ?? readings[0];
  return changeText(startIn(countryCode), moved?.formatInternational() ?? text, moved && digits);
}

/** Groups the digits of a complete number. An edit that changes only the spaces is kept as it is. */
function formatWhileTyping({ text: previousText, chosenCountryCode }: TypedNumber, text: string): string {
  if (keepDigits(text) === keepDigits(previousText)) return text;
  const number = parsePhoneNumber(text.trim(), chosenCountryCode);
  if (!number?.isValid()) return text;
  // Where people leave out their own area code, the first digits of a longer number pass for a whole one without it.
  const isComplete = number.nationalNumber.length <= keepDigits(text).length;
  return isComplete ? number.formatInternational() : text;
}

/** Where the caret belongs in a regrouped text: right after the digit that was typed, as seen from the end. */
export function findCaret(text: string, digitsAfterCaret: number): number {
  let caret = text.length;
  for (let digits = 0; digits < digitsAfterCaret && caret > 0; caret -= 1) {
    if (/\d/.test(text.charAt(caret - 1))) digits += 1;
  }
  return text.slice(0, caret).trimEnd().length;
}
