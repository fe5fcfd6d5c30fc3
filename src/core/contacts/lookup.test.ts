/*
 * Pins how a written phone number is matched to a contact, through a map keyed by digits and
 * through a plain list. The map cases store one shared contact object, so a hit is checked by
 * identity. The list case follows calls to contacts and checks order, limit and the phones that
 * remain.
 */
import { describe, expect, test } from 'vitest';
import { toStoredContact } from './contactIndex.ts';
import { findContactsByPhoneNumbers, findRecentContacts, getContactFromPhoneNumberMap } from './lookup.ts';

const ann = toStoredContact({ id: 'ann', firstName: 'Ann' });

describe('who calls', () => {
  // For '+33612345678' the look-up tries 612345678, then 33612345678, then 0612345678. The form
  // with a leading zero is tried for French regions alone, so the British number saved as
  // 07911123456 stays unknown.
  test.each([
    { saved: '33612345678', caller: '+33612345678', region: 'FR', isKnown: true },
    { saved: '612345678', caller: '+33612345678', region: 'FR', isKnown: true },
    { saved: '0612345678', caller: '+33612345678', region: 'FR', isKnown: true },
    { saved: '0612345678', caller: '0612345678', region: 'FR', isKnown: true },
    { saved: '0692123456', caller: '+262692123456', region: 'RE', isKnown: true },
    { saved: '33612345678', caller: '+33612345678', region: 'US', isKnown: true },
    { saved: '07911123456', caller: '+447911123456', region: 'GB', isKnown: false },
    { saved: '12', caller: '12', region: '', isKnown: true },
    { saved: '33612345678', caller: '', region: 'FR', isKnown: false },
  ])('$caller in "$region", saved as $saved: $isKnown', ({ saved, caller, region, isKnown }) => {
    expect(getContactFromPhoneNumberMap(caller, new Map([[saved, ann]]), region)).toBe(isKnown ? ann : undefined);
  });

  test('in a group, only those that are known', () => {
    const contacts = new Map([['33612345678', ann]]);
    expect(findContactsByPhoneNumbers(contacts, ['0699999999', '06 12 34 56 78'], 'FR')).toEqual([ann]);
  });
});

test('recent contacts come in the order of the calls, each with the number that was used', () => {
  const home = { number: '01 23 45 67 89', normalNumber: '33123456789' };
  const mobile = { number: '06 12 34 56 78', normalNumber: '33612345678' };
  const contacts = [
    { id: 'ann', phones: [home, mobile] },
    { id: 'bob', phones: [{ number: '+33611111111' }] },
    { id: 'cleo', phones: [{ number: '+33622222222' }] },
    { id: 'dan', phones: [{ number: '+33633333333' }] },
  ];
  // The repeated number counts once, and 33699999999 has no contact, so it takes no place among
  // the three. Dan, Ann and Bob fill the limit before Cleo's number is reached.
  const calls = ['33633333333', '33699999999', '33633333333', '33612345678', '33611111111', '33622222222'];

  const recent = findRecentContacts(contacts, calls);

  expect(recent.map(({ id }) => id)).toEqual(['dan', 'ann', 'bob']);
  // Ann's home number goes, as it is not the one in the calls.
  expect(recent[1]?.phones).toEqual([mobile]);
});
