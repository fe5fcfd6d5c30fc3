import type { Language } from '#core/intl.ts';
import names from './countryNames.json';

/** By interface language and ISO code. A few countries have a name and cannot be chosen, and two the other way round. */
export const countryNames: Record<Language, Partial<Record<string, string>>> = names;
