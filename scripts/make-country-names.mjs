/**
 * Writes the names of the countries in both languages, from what Node knows of them. Run it after a change of the list
 * of countries: node scripts/make-country-names.mjs
 */
import { writeFileSync } from 'node:fs';
import { importSource } from './import-source.mjs';

const NAMELESS = ['BV', 'HM'];
/** The user meets them, as the country of a number for instance, but cannot choose them. */
const ONLY_NAMED = ['AC', 'BJ', 'BF', 'CM', 'IC', 'EA', 'CI', 'DG', 'GH', 'ML', 'MA', 'NG', 'PR', 'TG', 'TA'];
/**
 * The names that the program writes in its own way.
 * @type {Record<string, Record<string, string>>}
 */
const OWN_NAMES = {
  EN: {},
  FR: { HK: 'R.A.S. Chinoise de Hong Kong', MM: 'Myanmar', SX: 'Saint-Martin (partie Néerlandaise)' },
};

const { countryCodes } = await importSource('src/components/countries/countryCodes.ts');
const codes = [...countryCodes, ...ONLY_NAMED].filter((code) => !NAMELESS.includes(code)).sort();

const namesByLanguage = Object.entries(OWN_NAMES).map(([language, ownNames]) => {
  const regions = new Intl.DisplayNames(language, { type: 'region' });
  return [language, Object.fromEntries(codes.map((code) => [code, ownNames[code] ?? regions.of(code)]))];
});
writeFileSync(
  'src/components/countries/countryNames.json',
  `${JSON.stringify(Object.fromEntries(namesByLanguage), null, 2)}\n`,
);
