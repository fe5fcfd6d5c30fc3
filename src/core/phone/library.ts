import parse, { isSupportedCountry } from 'libphonenumber-js';

/** Loaded on demand, in place of the package, of which the build could then leave nothing out. */
export const readPhoneNumber = (text: string, region: string) =>
  parse(text, isSupportedCountry(region) ? region : undefined);
