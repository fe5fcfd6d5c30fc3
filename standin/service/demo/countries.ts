import type { Country } from '#core/user/types.ts';

export const COUNTRIES: Country[] = [
  { code: 'FR', name: 'France', phoneCode: '33' },
  { code: 'GB', name: 'United Kingdom', phoneCode: '44' },
  { code: 'US', name: 'United States', phoneCode: '1' },
];
