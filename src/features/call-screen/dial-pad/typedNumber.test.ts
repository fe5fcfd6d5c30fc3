import { expect, test } from 'vitest';
import {
  changeCountry,
  findCaret,
  readTypedNumber,
  startWithNumber,
  type TypedNumber,
  typeText,
} from './typedNumber.ts';

/** The key "<" deletes the last character. */
const typeKeys = (start: TypedNumber, keys: string) =>
  Array.from(keys).reduce(
    (number, key) => typeText(number, key === '<' ? number.text.slice(0, -1) : `${number.text}${key}`),
    start,
  );

test.each([
  { prefilled: '+442079460201', shown: { text: '+44 20 7946 0201', countryCode: 'GB' } },
  { prefilled: '0612345678', shown: { text: '0612345678', countryCode: 'FR' } },
  { prefilled: '', shown: { text: '', countryCode: 'FR' } },
])('the dial pad opens with $prefilled', ({ prefilled, shown }) => {
  expect(startWithNumber(prefilled, 'FR')).toMatchObject(shown);
});

test.each([
  { country: 'CH', keys: '0791234567', number: '+41791234567' },
  { country: 'DE', keys: '030 12345678', number: '+493012345678' },
  { country: 'JE', keys: '07797712345', number: '+447797712345' },
  { country: 'TT', keys: '8682911234', number: '+18682911234' },
  { country: 'RE', keys: '0612345678', number: '+33612345678' },
  { country: 'US', keys: '0033612345678', number: '+33612345678' },
  { country: 'CA', keys: '(0033) 6 12 34 56 78', number: '+33612345678' },
  { country: 'US', keys: '01133612345678', number: '+33612345678' },
  { country: 'AU', keys: '001133612345678', number: '+33612345678' },
])('a user in $country who types $keys calls $number', ({ country, keys, number }) => {
  expect(readTypedNumber(typeKeys(startWithNumber('', country), keys))?.number).toBe(number);
});

test.each([
  { country: 'US', keys: '0011 65 6234 5678' },
  { country: 'AU', keys: '0011 33 6 72 34 56 7' },
])('a user in $country who types $keys calls nobody in North America', ({ country, keys }) => {
  expect(readTypedNumber(typeKeys(startWithNumber('', country), keys))?.isPossible()).toBe(false);
});

test('a "+" and its calling code tell the country of that number only, also while its end is corrected', () => {
  const british = typeKeys(startWithNumber('', 'FR'), '+442079460201');
  expect(typeKeys(british, '<<')).toMatchObject({ text: '+44 20 7946 02', countryCode: 'GB' });
  expect(typeText(british, '').countryCode).toBe('FR');
  expect(typeText(british, '06 12 34 56 78').text).toBe('+33 6 12 34 56 78');
});

test('a number without its country, as it came with a link, is read in the chosen one', () => {
  expect(changeCountry(startWithNumber('0331234567', 'FR'), 'IT').text).toBe('+39 0331 234567');
});

test('a number pasted over another one stays when its country is chosen once more', () => {
  const pasteOver = (country: string, keys: string, text: string) =>
    typeText(typeKeys(startWithNumber('', country), keys), text);
  expect(changeCountry(pasteOver('FR', '0612345678', '+39 324 037 0328'), 'IT').text).toBe('+39 324 037 0328');
  expect(changeCountry(pasteOver('US', '16462285218', '0091 81234 56789'), 'IN').text).toBe('+91 81234 56789');
});

test.each([
  { keys: '0470123456', countries: ['BE'], text: '+32 470 12 34 56' },
  { keys: '0331234567', countries: ['IT'], text: '+39 0331 234567' },
  { keys: '0331234568<7', countries: ['IT'], text: '+39 0331 234567' },
  { keys: '0331234567', countries: ['IE', 'IT'], text: '+39 0331 234567' },
  { keys: '3331234567', countries: ['IT'], text: '+39 333 123 4567' },
  { keys: '0612345678', countries: ['ES'], text: '+34 612 34 56 78' },
  { keys: '+33612345678', countries: ['ES'], text: '+34 612 34 56 78' },
  { keys: '0033612345678', countries: ['ES'], text: '+34 612 34 56 78' },
  { keys: 'Ann', countries: ['BE'], text: 'Ann' },
])('$keys is read anew as $text in the chosen country: $countries', ({ keys, countries, text }) => {
  const typed = typeKeys(startWithNumber('', 'FR'), keys);
  expect(countries.reduce(changeCountry, typed)).toMatchObject({ text, countryCode: countries.at(-1) });
});

// The caret is written as "|".
test.each([
  { typing: 'the last digit', before: '061234567', typed: '0612345678|', after: '+33 6 12 34 56 78|' },
  {
    typing: 'a digit in the middle',
    before: '+33 6 12 34 56 7',
    typed: '+33 6 128| 34 56 7',
    after: '+33 6 12 8|3 45 67',
  },
  {
    typing: 'a digit before a group',
    before: '+33 6 12 34 56 7',
    typed: '+33 6 18|2 34 56 7',
    after: '+33 6 18| 23 45 67',
  },
  {
    typing: 'a digit too many',
    before: '+33 6 12 34 56 78',
    typed: '+33 6 12 34 56 789|',
    after: '+33 6 12 34 56 789|',
  },
  { typing: 'a deleted space', before: '+33 6 12 34 56 78', typed: '+33 6 12|34 56 78', after: '+33 6 12|34 56 78' },
])('after $typing the field shows $after', ({ before, typed, after }) => {
  const [head = '', tail = ''] = typed.split('|');
  const { text } = typeText({ ...startWithNumber('', 'FR'), text: before }, head + tail);
  const caret = findCaret(text, tail.replace(/\D/g, '').length);
  expect(`${text.slice(0, caret)}|${text.slice(caret)}`).toBe(after);
});
