import { describe, expect, test } from 'vitest';
import {
  arePhoneNumbersEqual,
  formatPhoneNumber,
  formatPhoneNumberByCountry,
  parseStoredNumber,
} from './phoneNumbers.ts';

describe('a number for the eye', () => {
  test.each([
    ['33612345678', '+33 6 12 34 56 78'],
    ['+33612345678', '+33 6 12 34 56 78'],
    ['0612345678', '0612345678'],
    ['(646) 228-5218', '(646) 228-5218'],
    ['+33 6 12 •• •• ••', '+33 6 12 •• •• ••'],
    ['336123****', '336123****'],
    ['4930123***', '4930123***'],
    ['Reception', 'Reception'],
    ['', ''],
  ])('"%s" is shown as "%s"', (phoneNumber, shown) => {
    expect(formatPhoneNumber(phoneNumber)).toBe(shown);
  });
});

describe('the same person', () => {
  test.each([
    { first: '+33 6 12 34 56 78', second: '33612345678', region: 'US', equal: true },
    { first: '+33612345678', second: '0612345678', region: 'FR', equal: true },
    { first: '+33612345678', second: '0612345678', region: 'GB', equal: false },
    { first: '+33612345678', second: '0612345678', region: '', equal: false },
    { first: 'Reception', second: 'Front desk', region: 'FR', equal: false },
    { first: '', second: '', region: 'FR', equal: false },
  ])('"$first" and "$second" in "$region": $equal', ({ first, second, region, equal }) => {
    expect(arePhoneNumbersEqual(first, second, region)).toBe(equal);
  });
});

test.each([
  { phoneNumber: '0612345678', countryCode: 'FR', isNational: false, shown: '+33 6 12 34 56 78' },
  { phoneNumber: '33612345678', countryCode: 'FR', isNational: true, shown: '06 12 34 56 78' },
  { phoneNumber: '+33612345678', countryCode: 'XX', isNational: false, shown: '+33 6 12 34 56 78' },
  { phoneNumber: '0612', countryCode: 'FR', isNational: false, shown: '0612' },
])('$phoneNumber read in $countryCode is shown as $shown', ({ shown, ...number }) => {
  expect(formatPhoneNumberByCountry(number)).toBe(shown);
});

test.each([
  { text: '06 12 34 56 78', countryCode: 'FR', number: '+33612345678' },
  { text: '612345678', countryCode: 'FR', number: '+33612345678' },
  { text: '(202) 555-0123', countryCode: 'US', number: '+12025550123' },
  { text: '(202) 555-0123 x1', countryCode: 'US', number: '+12025550123' },
  { text: '+45 32 12 34 56', countryCode: 'US', number: '+4532123456' },
  { text: '33612345678', countryCode: 'DE', number: '+33612345678' },
  { text: '4532123456', countryCode: 'GB', number: '+4532123456' },
  { text: '45 32 12 34 56', countryCode: 'GB', number: '+4532123456' },
  { text: '0033 6 12 34 56 78', countryCode: 'GB', number: '+33612345678' },
  { text: '3949', countryCode: 'FR', number: undefined },
  // Somebody in New York, not in New Zealand.
  { text: '(646) 228-5218', countryCode: 'FR', number: undefined },
  { text: '646 228 5218', countryCode: 'FR', number: undefined },
  // In Austria it would be a whole number.
  { text: '431772', countryCode: 'GB', number: undefined },
])('the saved number $text of a user in $countryCode is read as $number', ({ text, countryCode, number }) => {
  expect(parseStoredNumber(text, countryCode)?.number).toBe(number);
});
