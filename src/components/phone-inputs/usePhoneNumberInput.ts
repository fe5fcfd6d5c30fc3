import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { DEFAULT_REGION, parseLocalNumber, parsePhoneNumber, parseStoredNumber } from '#core/phone/phoneNumbers.ts';

type Options = {
  value?: string;
  /** Receives the number in international form without spaces, or an empty text for what is no number (yet). */
  onChange?: (number: string) => void;
  /** The country assumed for a number without "+". */
  countryCode?: string;
  /** The input is uncontrolled, so its text stays as the user typed it. */
  ref: RefObject<HTMLInputElement | null>;
};

const NUMBER_TEXT = /^\+?(\s*\d){0,16}\s*$/;
/** Brackets, dots and dashes, and the invisible marks of the reading direction that copied numbers bring along. */
const SEPARATORS = /[().\-/\u2010-\u2015\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** Reads the number in a text field while it is typed, pasted and corrected. */
export function usePhoneNumberInput({ value = '', onChange, countryCode = DEFAULT_REGION, ref }: Options) {
  const defaultValue = normalizeStoredNumber(value, countryCode);
  const [acceptedText, setAcceptedText] = useState(defaultValue);
  const lastNumber = useRef(value);
  const lastCountryCode = useRef(countryCode);

  const report = (number: string) => {
    if (number === lastNumber.current) return;
    lastNumber.current = number;
    onChange?.(number);
  };

  const onChangeHandler = (typedText: string) => {
    const text = typedText.replace(SEPARATORS, '').replace(/\s/g, ' ').trimStart();
    // A stored text that is no number can be deleted character by character.
    const isShortened = !NUMBER_TEXT.test(acceptedText) && text.length < acceptedText.length;
    const accepted = NUMBER_TEXT.test(text) || isShortened ? text : acceptedText;
    if (accepted !== typedText) correctText(ref.current, accepted);
    if (accepted === acceptedText) return;
    setAcceptedText(accepted);
    report(NUMBER_TEXT.test(accepted) ? (parsePhoneNumber(accepted, countryCode)?.number ?? '') : '');
  };

  // A number may be stored as it is dialled at home.
  const reportStoredNumber = useEffectEvent(() => report(defaultValue));
  useEffect(() => reportStoredNumber(), []);

  const startAnew = useEffectEvent(() => {
    correctText(ref.current, '');
    setAcceptedText('');
    report('');
  });
  useEffect(() => {
    if (countryCode === lastCountryCode.current) return;
    lastCountryCode.current = countryCode;
    startAnew();
  }, [countryCode]);

  return {
    defaultValue,
    currentCountryCode: parsePhoneNumber(acceptedText)?.country ?? countryCode,
    onChangeHandler,
  };
}

/** Short codes, extensions and numbers that fit no country stay as they are stored: the form's schema judges them. */
export function normalizeStoredNumber(text: string, countryCode: string): string {
  const parsed = parseStoredNumber(text, countryCode) ?? parseLocalNumber(text, countryCode);
  return parsed?.isPossible() && !parsed.ext ? parsed.number : text;
}

/** The caret stays before the same characters, so that the next one lands where the user is typing. */
function correctText(input: HTMLInputElement | null, text: string): void {
  if (!input) return;
  const charactersAfterCaret = input.value.length - (input.selectionEnd ?? 0);
  input.value = text;
  const caret = Math.max(0, text.length - charactersAfterCaret);
  input.setSelectionRange(caret, caret);
}
