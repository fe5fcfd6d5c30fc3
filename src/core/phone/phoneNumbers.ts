import type { PhoneNumber } from 'libphonenumber-js';
import { keepDigits } from '../text.ts';
import { memoizeByText } from './memoizeByText.ts';

export const DEFAULT_REGION = 'FR';
/** They have different calling codes, but call each other with a leading 0 instead. */
export const FRENCH_REGIONS = ['FR', 'GP', 'MQ', 'GF', 'RE', 'YT', 'BL', 'MF', 'PM'];

let library: typeof import('./library.ts') | undefined;

/** To be awaited before a number is parsed. The tables are large, and nobody needs them before signing in. */
export async function loadPhoneNumberTables(): Promise<void> {
  library ??= await import('./library.ts');
}

const getReader = memoizeByText((region) => {
  if (!library) throw new Error('The phone number tables are not loaded');
  const { readPhoneNumber } = library;
  return memoizeByText((text) => readPhoneNumber(text, region));
});

/**
 * Returns `undefined` for a text that holds no number. Without a region, only a number with "+" and a country code can
 * be parsed. Results are cached, because parsing is slow and lists ask for the same numbers again and again.
 */
export const parsePhoneNumber = (text: string, region = ''): PhoneNumber | undefined => getReader(region)(text);

/** The form in which the service and contacts keep a number: no spaces and no "+". */
export const normalizePhoneNumber = (phoneNumber = '') => phoneNumber.replace(/[\s+]/g, '');

/**
 * Whether a number is written as people dial each other in North America, like "(646) 228-5218". Its first digits are no
 * calling code: with a "+" in front it would be a number in New Zealand.
 */
export const isNorthAmericanStyle = (phoneNumber: string) => /^\s*\(?[2-9]\d\d\D+\d{3}\D*\d{4}(?!\d)/.test(phoneNumber);

/** Reads a number as it is dialled in this country. One in North American style must be valid there, not merely possible. */
export function parseLocalNumber(text: string, countryCode: string): PhoneNumber | undefined {
  const parsed = parsePhoneNumber(text, countryCode);
  return isNorthAmericanStyle(text) && !parsed?.isValid() ? undefined : parsed;
}

const isHiddenByNetwork = (phoneNumber: string) => /[*•]/.test(phoneNumber);

/** Formats a number for display. It is read as international, so a national one like 0612345678 stays as it is. */
export function formatPhoneNumber(phoneNumber = ''): string {
  if (!phoneNumber || isHiddenByNetwork(phoneNumber) || isNorthAmericanStyle(phoneNumber)) return phoneNumber;
  const parsed = parsePhoneNumber(`+${keepDigits(phoneNumber)}`);
  return parsed?.isPossible() ? parsed.formatInternational() : phoneNumber;
}

/** Reads a number without a calling code as one of that country. A number that is not valid stays as it is. */
export function formatPhoneNumberByCountry({
  phoneNumber,
  countryCode,
  isNational = false,
}: {
  phoneNumber: string;
  countryCode?: string;
  isNational?: boolean;
}): string {
  const parsed = parsePhoneNumber(phoneNumber, countryCode);
  if (!parsed?.isValid()) return phoneNumber;
  return isNational ? parsed.formatNational() : parsed.formatInternational();
}

/**
 * Reads a number of an address book or of a list. Many are kept as they are dialled at home, and with a "+" in front they
 * would be numbers abroad. Others have a calling code, and only lack the "+". Returns `undefined` for neither.
 */
export function parseStoredNumber(text: string, countryCode?: string): PhoneNumber | undefined {
  const withCode = parsePhoneNumber(`+${text}`);
  const length = keepDigits(withCode?.number).length;
  // Hardly any number without a calling code has more than ten digits.
  if (withCode?.isValid() && (length > 10 || withCode.country === countryCode)) return withCode;
  const atHome = parsePhoneNumber(text, countryCode);
  if (atHome?.isValid()) return atHome;
  // A number of up to eight digits may only lack its area code.
  return withCode?.isValid() && length > 8 && !isNorthAmericanStyle(text) ? withCode : undefined;
}

/** Whether both reach the same person, however they are written. */
export function arePhoneNumbersEqual(first = '', second = '', region = DEFAULT_REGION): boolean {
  if (!first || !second) return false;
  if (normalizePhoneNumber(first) === normalizePhoneNumber(second)) return true;
  const parsed = parsePhoneNumber(first, region);
  return parsed !== undefined && parsed.number === parsePhoneNumber(second, region)?.number;
}
