/*
 * Holds the demo's country list and a selection filtered from it, which keeps the same order and
 * the same objects.
 */
import type { Country } from '#core/user/types.ts';

/**
 * Sorted by name, not by code. The phone code has no plus and does not identify a country: Canada
 * and the United States share 1.
 */
export const COUNTRIES: Country[] = [
  { code: 'BE', name: 'Belgium', phoneCode: '32' },
  { code: 'CA', name: 'Canada', phoneCode: '1' },
  { code: 'FR', name: 'France', phoneCode: '33' },
  { code: 'DE', name: 'Germany', phoneCode: '49' },
  { code: 'IE', name: 'Ireland', phoneCode: '353' },
  { code: 'IT', name: 'Italy', phoneCode: '39' },
  { code: 'LU', name: 'Luxembourg', phoneCode: '352' },
  { code: 'MA', name: 'Morocco', phoneCode: '212' },
  { code: 'NL', name: 'Netherlands', phoneCode: '31' },
  { code: 'PT', name: 'Portugal', phoneCode: '351' },
  { code: 'RE', name: 'Réunion', phoneCode: '262' },
  { code: 'ES', name: 'Spain', phoneCode: '34' },
  { code: 'CH', name: 'Switzerland', phoneCode: '41' },
  { code: 'GB', name: 'United Kingdom', phoneCode: '44' },
  { code: 'US', name: 'United States', phoneCode: '1' },
];

/** The countries in which numbers are sold. */
export const NUMBER_COUNTRIES = COUNTRIES.filter(({ code }) => ['BE', 'CA', 'FR', 'GB', 'US'].includes(code));
