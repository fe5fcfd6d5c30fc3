import { expect, test } from 'vitest';
import { changeCountry, changeText, findCaret, formatWhileTyping, startWithNumber } from './typedNumber.ts';

test.each([
  { prefilled: '+442079460201', shown: { text: '+44 20 7946 0201', countryCode: 'GB' } },
  { prefilled: '0612345678', shown: { text: '0612345678', countryCode: 'FR' } },
  { prefilled: '', shown: { text: '', countryCode: 'FR' } },
])('the dial pad opens with $prefilled', ({ prefilled, shown }) => {
  expect(startWithNumber(prefilled)).toEqual(shown);
});

test('a typed "+" and country code choose the country, and taking them back leaves it', () => {
  const german = changeText({ text: '', countryCode: 'FR' }, '+49 30 123456');
  expect(german.countryCode).toBe('DE');
  expect(changeText(german, '030').countryCode).toBe('DE');
});

test('a number is read anew in the country that the user chooses', () => {
  expect(changeCountry({ text: '0470123456', countryCode: 'FR' }, 'BE')).toEqual({
    text: '+32 470 12 34 56',
    countryCode: 'BE',
  });
  expect(changeCountry({ text: 'Ann', countryCode: 'FR' }, 'BE')).toEqual({ text: 'Ann', countryCode: 'BE' });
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
  const text = formatWhileTyping({ text: before, countryCode: 'FR' }, head + tail);
  const caret = findCaret(text, tail.replace(/\D/g, '').length);
  expect(`${text.slice(0, caret)}|${text.slice(caret)}`).toBe(after);
});
