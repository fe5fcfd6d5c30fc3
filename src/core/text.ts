/** Escapes a text, so that a pattern matches it literally. */
export const escapeRegExp = (text = '') => text.replace(/[-[\]{}()*+?.,\\^$|#]/g, '\\$&');

export const removeWhitespace = (text = '') => text.replace(/\s/g, '');
export const keepDigits = (text = '') => text.replace(/\D/g, '');

/** For a phone number inside a sentence: the line does not break between its digits. */
export const keepDigitsTogether = (text: string) => text.replace(/(?<=\d) (?=\d)/g, '\u00a0');

export const padTwoDigits = (value: number) => String(value).padStart(2, '0');

export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

const keepLettersAndDigits = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '');

/** Whether the text still has all letters and digits of an earlier one, in the same order. */
export function hasAllOf(text: string, earlierText: string): boolean {
  const expected = keepLettersAndDigits(earlierText);
  let found = 0;
  for (const character of keepLettersAndDigits(text).split('')) if (character === expected[found]) found += 1;
  return found === expected.length;
}

export const isCallRecordingUrl = (text: string) => /call-recordings/i.test(text);
/** The address of a file picked on this machine, which no other device can open. */
export const isBlobUrl = (value: unknown) => typeof value === 'string' && value.startsWith('blob:');
