import { expect, test } from 'vitest';
import { filterCountries } from './filterCountries.ts';

const COUNTRIES = [
  { code: 'FR', name: 'France', phoneCode: '33' },
  { code: 'GF', name: 'French Guiana', phoneCode: '594' },
  { code: 'GH', name: 'Ghana', phoneCode: '233' },
  { code: 'IT', name: 'Italy', phoneCode: '39' },
  { code: 'GB', name: 'United Kingdom', phoneCode: '44' },
  { code: 'US', name: 'États-Unis', phoneCode: '1' },
];

test.each([
  { query: '33', found: ['FR', 'GH'] },
  { query: '+33', found: ['FR', 'GH'] },
  { query: 'fr', found: ['FR', 'GF'] },
  { query: 'gb', found: ['GB'] },
  { query: 'ÎTAL', found: ['IT'] },
  { query: 'etats', found: ['US'] },
  { query: 'kingdom', found: [] },
  { query: ' fr', found: [] },
  { query: '+', found: ['FR', 'GF', 'GH', 'IT', 'GB', 'US'] },
])('"$query" finds $found', ({ query, found }) => {
  expect(filterCountries(COUNTRIES, query).map(({ code }) => code)).toEqual(found);
});
