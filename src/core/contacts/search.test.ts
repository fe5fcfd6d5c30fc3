import { describe, expect, test } from 'vitest';
import { contactMatchesSearchTerm, filterContactsBySearchTerm, matchesSearchTerm } from './search.ts';
import type { SimpleContact } from './types.ts';

const hospital: SimpleContact = {
  firstName: 'Hôtel-Dieu',
  lastName: 'Réception',
  company: 'AP-HP d’Orsay',
  notes: 'Call before\nnoon',
  emails: [{ email: 'accueil@hopital.example' }],
  phones: [
    { number: '+33 6 12 34 56 78', normalNumber: '33612345678' },
    { number: '+33 1 99 00 20 01', normalNumber: '33199002001' },
  ],
};

describe('a contact is found', () => {
  test.each([
    ['', true],
    ['hôtel-dieu', true],
    ['RÉCEPTION', true],
    ['dieu rec', true],
    ['hoteldieu', false],
    ["ap-hp d'orsay", true],
    ['d´orsay', true],
    ['before noon', true],
    ['accueil@', true],
    ['+33 6 12', true],
    ['06 12', true],
    ['01 99', true],
    ['07 12', false],
  ])('by "%s": %s', (searchTerm, isFound) => {
    expect(contactMatchesSearchTerm(searchTerm, hospital)).toBe(isFound);
  });

  test('by what it says now, not by what it said before', () => {
    const renamed = { ...hospital, firstName: 'Clinic' };
    expect(filterContactsBySearchTerm([hospital, renamed], 'dieu')).toEqual([hospital]);
    expect(filterContactsBySearchTerm([hospital, renamed], 'clinic')).toEqual([renamed]);
  });
});

test.each([
  { searched: 'the national form of its number', searchTerm: '06 12 34', isFound: true },
  { searched: 'the name of its caller', searchTerm: 'reception', isFound: true },
  { searched: 'its text', searchTerm: 'see you', isFound: true },
  { searched: 'something else', searchTerm: 'bye', isFound: false },
])('a conversation, searched by $searched: $isFound', ({ searchTerm, isFound }) => {
  const conversation = { contact: hospital, phoneNumber: '33612345678', summary: 'See\nyou tomorrow' };
  expect(matchesSearchTerm({ ...conversation, searchTerm })).toBe(isFound);
});
