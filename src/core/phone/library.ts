import parse, { isSupportedCountry } from 'libphonenumber-js';

/**
 * This file is loaded on demand in place of the package, which the build could not tree-shake if it were imported
 * dynamically.
 */
export const readPhoneNumber = (text: string, region: string) =>
  parse(text, isSupportedCountry(region) ? region : undefined);
