import { expect, test } from 'vitest';
import { countryCodes } from './countryCodes.ts';
import { countryNames } from './countryNames.ts';

test.each(['EN', 'FR'] as const)('all countries on offer but two empty islands have a name in %s', (language) => {
  expect(countryCodes.filter((code) => !countryNames[language][code])).toEqual(['BV', 'HM']);
});
