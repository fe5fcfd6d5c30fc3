import type { Language } from '#core/intl.ts';
import names from './countryNames.json';

/**
 * The names by language and ISO code. A few of them are missing from `countryCodes`, and two of its codes have no name.
 */
export const countryNames: Record<Language, Partial<Record<string, string>>> = names;
