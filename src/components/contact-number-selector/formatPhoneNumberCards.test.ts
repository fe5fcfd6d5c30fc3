import { expect, test } from 'vitest';
import { formatPhoneNumberCards } from './formatPhoneNumberCards.ts';

test('numbers are shown in international form, except for one whose country is not known', () => {
  const cards = ['+33612345678', '06 12 34 56 78', '', '(646) 228-5218'].map((phoneNumber) => ({ phoneNumber }));
  expect(formatPhoneNumberCards({ cards, countryCode: 'FR' }).map(({ phoneNumber }) => phoneNumber)).toEqual([
    '+33 6 12 34 56 78',
    '+33 6 12 34 56 78',
    '(646) 228-5218',
  ]);
});
